import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import type { ContentId } from '#/content/types';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { floorToMinutes, getMidnight } from '../calendarDays';
import { getProgrammeId } from '../epg/EPGTransformers';
import { EPGPlayerActions } from '../epgPlayer/actions';
import { EPGPlayerSelectors } from '../epgPlayer/selectors';
import { ProgrammeCardList } from '../external/ProgrammeCardList';
import { withSectionTitles } from '../external/withSectionTitles';
import { type EPGChannelRecord, EPGComponentType } from '../types';
import { useNow } from '../useNow';
import { EPGChannelSelector } from './EPGChannelSelector';

interface EPGVerticalProps {
  /** The channel shown until the user picks another. */
  initialChannelId?: ContentId | null;
  navigateToLiveVideo?: (eventId: ContentId) => void;
  type?: EPGComponentType;
}

const PAGE_SIZE = 25;
const DAYS = 3;
const NO_RESULTS = {
  title: LABELS.noResultsEPGProgrammeList,
  description: LABELS.noResultsEPGProgrammeListDescription,
};

/** The channel's programmes that haven't ended. Only the running one can be pressed. */
function getCards(channel: EPGChannelRecord | undefined, now: number, onPlay: () => void) {
  const rows = (channel?.programmes ?? [])
    .filter(({ endDate }) => endDate > now)
    .map(programme => ({
      id: getProgrammeId(programme),
      isLive: programme.startDate <= now,
      onPress: programme.startDate <= now ? onPlay : undefined,
      showDate: getMidnight(programme.startDate) !== getMidnight(now),
      startTime: programme.startDate,
      thumbnailImage: programme.thumbnailUrl,
      title: programme.episode,
    }));
  return withSectionTitles(rows, ({ showDate }) => !showDate);
}

/** The guide beside the player: a strip of channels above one channel's programmes. */
export function EPGVertical({ initialChannelId, navigateToLiveVideo, type }: EPGVerticalProps) {
  const dispatch = useDispatch<AppDispatch>();
  const epg = useSelector(EPGPlayerSelectors.getState);
  const channels = useSelector(EPGPlayerSelectors.getChannelArray);
  const [activeId, setActiveId] = useState(initialChannelId);
  const now = useNow();
  const channel =
    channels.find(({ channelId }) => String(channelId) === String(activeId)) ?? channels[0];

  const fetch = () => {
    const time = Date.now();
    const query = { from: floorToMinutes(time, 30), to: getMidnight(time, DAYS), rpp: PAGE_SIZE };
    dispatch(EPGPlayerActions.fetchRequest(query));
  };
  const fetchNext = () => {
    if (!epg.isFetchingNextChannels)
      dispatch(EPGPlayerActions.fetchNextChannels({ rpp: PAGE_SIZE }));
  };
  const fetchOnMount = useEffectEvent(fetch);
  useLayoutEffect(() => fetchOnMount(), []);

  const play = () => {
    if (channel?.eventId) navigateToLiveVideo?.(channel.eventId);
  };
  const cards = getCards(channel, now, play);
  return (
    <View style={styles.panel}>
      {channel && (
        <EPGChannelSelector
          activeChannel={channel}
          channels={channels}
          fetchNext={fetchNext}
          isFetchingNextChannels={epg.isFetchingNextChannels}
          moreDataAvailable={epg.channelMetadata.canFetchMore}
          onChannelPress={({ channelId }) => setActiveId(channelId)}
          type={type}
        />
      )}
      <ProgrammeCardList
        cards={cards}
        inset={type === EPGComponentType.COMPACT ? Style.GUTTER : Style.CONTENT_PADDING}
        // Opening another channel mounts this again, and what is stored is still good to show.
        isFetching={epg.isFetching && !cards.length}
        key={channel?.channelId}
        noResults={NO_RESULTS}
        onRetry={epg.error ? fetch : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flex: 1 } });
