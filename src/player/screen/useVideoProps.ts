import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AppSelectors } from '#/base/state/app/selectors';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { SettingsSelectors } from '#/base/state/settings/selectors';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { DownloadSelectors } from '#/downloads/selectors';
import { LanguageSelectors } from '#/labels/language/selectors';
import { LiveAnnotationSelectors } from '../liveAnnotation/selectors';
import { getPlaybackKind } from '../video/getPlaybackKind';
import { VideoSelectors } from '../video/selectors';
import type { VideoProps } from './types';

/** Each screen instance gets its own memoised selectors. */
const makeSelectors = () => ({
  getContentsByEventId: ContentSelectors.makeGetContentsByEventId(),
  getDownload: DownloadSelectors.makeGetItemById(),
  getLiveAnnotation: LiveAnnotationSelectors.makeGetData(),
  getRelatedVideos: VideoSelectors.makeGetRelatedVideos(),
  getSession: VideoSelectors.makeGetVideoSession(),
  getSettings: SettingsSelectors.makeGetState(),
});

/** Combines the host's props with the store's data about their video. */
export function useVideoProps(props: VideoProps) {
  const [selectors] = useState(makeSelectors);
  const { sessionId, eventInfo = {}, relatedVideoPayload } = props;
  const { id } = eventInfo;

  const videoSession = useSelector((state: RootState) =>
    sessionId ? selectors.getSession(state, sessionId) : undefined,
  );
  const request = useSelector((state: RootState) => {
    const { currentVideo } = VideoSelectors.getVideoState(state);
    return currentVideo?.sessionId === sessionId ? currentVideo : undefined;
  });
  const playedId = videoSession?.video.id ?? id;
  const network = useSelector(ConnectionStateSelector.getState);
  const settings = useSelector(selectors.getSettings);

  return {
    ...props,
    eventInfo: { ...eventInfo, type: getPlaybackKind(eventInfo.type) },
    videoSession,
    /** The user's request for this playback; undefined for an embedded player. */
    request,
    downloadedContent: useSelector((state: RootState) =>
      id ? selectors.getDownload(state, id) : null,
    ),
    contentByEventId: useSelector((state: RootState) =>
      id ? selectors.getContentsByEventId(state, id) : undefined,
    ),
    relatedVideos: useSelector((state: RootState) =>
      selectors.getRelatedVideos(
        state,
        relatedVideoPayload?.type,
        relatedVideoPayload?.id,
        playedId,
      ),
    ),
    liveAnnotation: useSelector((state: RootState) =>
      sessionId ? selectors.getLiveAnnotation(state, sessionId) : undefined,
    ),
    isPipActive: useSelector(AppSelectors.getState).isPipActive,
    isOffline: network.isOffline,
    isConnectedToWifi: network.network?.type !== 'cellular',
    useMobileData: settings.useMobileDataForVideos,
    bandwidthPolicyMode: settings.bandwidthPolicyMode,
    selectedLanguage: useSelector(LanguageSelectors.getLanguage),
  };
}

export type VideoControllerProps = ReturnType<typeof useVideoProps>;
