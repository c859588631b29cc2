import { type RefObject, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { isE2E } from '#/base/environment';
import { type AppDispatch, store } from '#/base/store';
import { ContentActions } from '#/content/actions';
import type { ContentId, ContentItem, GuideCategory } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { joinGuideChannel } from '#/live/joinGuideChannel';
import { showToast } from '#/navigation/overlays';
import type { VideoEmbedRef } from '#/player/embed/VideoEmbed';
import type { AdConfig } from '#/player/video/types';
import { Style } from '#/theme/Style';
import { openProgramme } from '../openProgramme';
import type { EPGChannelRecord } from '../types';
import { EPGGrid } from './EPGGrid';

export interface EPGPlayerProps {
  adConfig?: AdConfig;
  bucketId: string;
  bucketTitle?: string;
  /** EPG or EPG_NOW_NEXT. */
  bucketType: string;
  categories?: readonly GuideCategory[];
  channels: readonly ContentItem[];
  componentId: string;
  /** Loads more channels. */
  fetchNext: () => void;
  /** The EPG is the only row on the page. */
  isBucketListEPGOnly: boolean;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  isSectionFetching: boolean;
  /** Time span covered by programmes, in milliseconds. */
  maxProgrammeWindow?: number;
  moreDataAvailable?: boolean;
  /** The page's embedded player, in which a channel can be played. */
  playerRef: RefObject<VideoEmbedRef | null>;
}

const isChannel = (item: ContentItem): item is ContentItem & EPGChannelRecord =>
  item.channelId !== undefined;

/** A content page's guide row: connects its grid to the store, the player and live messages. */
export function EPGPlayer({ adConfig, bucketId, channels, playerRef, ...grid }: EPGPlayerProps) {
  const dispatch = useDispatch<AppDispatch>();

  useEffect(() => {
    if (isE2E()) return undefined;
    const getContext = () => ({ preferredLocale: LanguageSelectors.getLanguage(store.getState()) });
    return joinGuideChannel(getContext).leave;
  }, []);

  const handleChannelPress = (eventId?: ContentId, categoryTitle?: string) => {
    if (!eventId) return;
    const channelAds = { neighbourhood: categoryTitle };
    playerRef.current?.play({ adConfig: channelAds, id: eventId, type: EContentType.LIVE });
  };
  const handleChannelLongPress = (channelId: ContentId, shouldFavourite: boolean) => {
    const onFailure = () => showToast({ message: getLabel(LABELS.sorrySomethingWentWrong) });
    const request = { channelIds: [channelId], shouldFavourite, onFailure };
    dispatch(ContentActions.favouriteEPGChannelRequest(request));
    const message = shouldFavourite ? LABELS.addedToFavourites : LABELS.removedFromFavourites;
    showToast({ message: getLabel(message) });
  };

  return (
    <View style={styles.row}>
      <EPGGrid
        {...grid}
        channels={channels.filter(isChannel)}
        fetch={(from, to) =>
          dispatch(ContentActions.fetchEPGNextProgrammesRequest({ bucketId, from, to }))
        }
        onChannelLongPress={handleChannelLongPress}
        onChannelPress={handleChannelPress}
        onProgrammePress={programme => openProgramme(grid.componentId, programme, adConfig)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { paddingBottom: Style.PADDING } });
