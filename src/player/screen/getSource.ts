import { DeviceInfo } from '#/base/DeviceInfo';
import { store } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { EContentType } from '#/content/vocabulary';
import { DownloadStates } from '#/downloads/types';
import { getSupportedLocale } from '#/labels/realmLanguages';
import { AccountSelectors } from '#/profiles/account/selectors';
import { getSmartSubtitleConfig } from '../config/smartSubtitles';
import {
  transformVideoResolvableSource,
  type VideoSourceParams,
} from '../config/transformVideoResolvableSource';
import type { VideoResolvableSource } from '../config/types';
import { getAudioTrackLanguage, getSubtitleTrackLanguage } from '../video/selectors';
import type { PlayedVideo } from '../view/events';
import type { VideoControllerProps } from './useVideoProps';

/** Languages picked in the player take precedence over the user's preferences. */
function getLanguages(): VideoSourceParams {
  const state = store.getState();
  const preferences = AccountSelectors.getUserOrProfilePreferences(state);
  return {
    preferredAudioTrack:
      getAudioTrackLanguage(state) ||
      preferences.audioLanguage ||
      getSupportedLocale(DeviceInfo.deviceLocale),
    preferredSubtitleTrack:
      getSubtitleTrackLanguage(state) || preferences.subTitleLanguage || undefined,
    ...getSmartSubtitleConfig(preferences),
  };
}

/** The video that the user requested, with its EPG programme. */
function getRequestedVideo(props: VideoControllerProps): VideoSourceParams {
  const { downloadedContent, eventInfo, relatedVideoPayload, request } = props;
  const { id, resumePosition, shouldPlayOffline, type } = eventInfo;
  const { id: listId, type: listType } = relatedVideoPayload ?? {};
  const state = store.getState();
  return {
    id,
    videoType: type,
    resumePosition,
    channel: listId ? ContentSelectors.getContent(state, listId, listType) : undefined,
    content: id ? ContentSelectors.getContent(state, String(id), type) : undefined,
    programmeId: request?.programmeId,
    time: request?.time,
    preferDownloaded:
      shouldPlayOffline && downloadedContent?.downloadState === DownloadStates.DOWNLOADED,
  };
}

/** The source to load: the requested video, or the one the player has since switched to. */
export function getSource(
  props: VideoControllerProps,
  played: PlayedVideo,
): VideoResolvableSource | undefined {
  const { eventInfo, request } = props;
  const video =
    played.id === String(eventInfo.id)
      ? getRequestedVideo(props)
      : { id: played.id, videoType: played.isLive ? EContentType.LIVE : EContentType.VOD };
  return transformVideoResolvableSource({
    ...video,
    ...getLanguages(),
    eventInfo,
    contentContext: request?.contentContext,
    allowClientSideAds: true,
  });
}
