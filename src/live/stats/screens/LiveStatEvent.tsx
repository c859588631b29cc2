import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FightText } from '#/athletes/components/FightText';
import { CONTENT_COLUMN } from '#/athletes/components/metrics';
import { TabBar } from '#/athletes/components/TabBar';
import { isTablet } from '#/base/deviceType';
import type { AppDispatch, RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { useOwnRecord } from '#/browse/useOwnRecord';
import { ErrorState } from '#/components/ErrorState';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { LiveStatActions } from '../actions';
import { getCardTabs, getFightsOnCard, LiveStatSelectors } from '../selectors';
import type { LiveStatFight } from '../types';
import type { LiveStatEventCard } from '../vocabulary';
import { LiveEventCard } from './LiveEventCard';
import { LiveEventFeatured } from './LiveEventFeatured';
import { NO_LIVE_STATS } from './noLiveStats';

interface EventProps {
  componentId: string;
  eventId: ContentId;
}

function FightCardTabs({ fights, ...event }: EventProps & { fights: LiveStatFight[] }) {
  const slots = getCardTabs(fights);
  const tabs = slots.filter(tab => tab !== undefined);
  const [chosen, setChosen] = useState<LiveStatEventCard>();
  const [slotCount, setSlotCount] = useState(0);
  if (slotCount !== slots.length) {
    setSlotCount(slots.length);
    setChosen(tabs.find(({ isLive }) => isLive)?.card ?? chosen);
  }
  const selected = (tabs.find(({ card }) => card === chosen) ?? tabs[0])?.card;
  if (!selected) return null;

  return (
    <View style={[CONTENT_COLUMN, styles.card]}>
      <FightText
        align="center"
        role="heading"
        size={Style.FONT_SIZE_TITLE * (isTablet ? 1.2 : 1)}
        variant="title"
      >
        {getLabel(LABELS.fightCardHeading)}
      </FightText>
      <View style={styles.tabs}>
        <TabBar
          onSelect={setChosen}
          selected={selected}
          tabs={tabs.map(({ card, label }) => ({ value: card, text: getLabel(label) }))}
        />
      </View>
      {getFightsOnCard(fights, selected).map(fight => (
        <LiveEventCard {...event} fight={fight} key={fight.fightId} />
      ))}
    </View>
  );
}

function LiveStatEventPage({ componentId, eventId }: EventProps) {
  const dispatch = useDispatch<AppDispatch>();
  const stored = useSelector((state: RootState) => LiveStatSelectors.getEventById(state, eventId));
  const topBar = useTopBarOffset();
  const { error, isFetching = true } = stored;
  const isOther = stored.fights?.length && !stored.featuredFight;
  const [event, fetch] = useOwnRecord({
    componentId,
    name: 'liveStatEvent',
    request: String(eventId),
    stored: isFetching || error || isOther ? undefined : stored,
    fetch: () => dispatch(LiveStatActions.fetchEventRequest(eventId)),
  });
  const hasRequested = useFirstFetch(fetch);

  if (!event) return isFetching || !hasRequested ? <Loader /> : <ErrorState onRetry={fetch} />;
  const { featuredFight, fights = [], venue } = event;
  if (!featuredFight) return <NoResults {...NO_LIVE_STATS} />;
  return (
    <>
      <ScrollView
        onScroll={topBar.onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
      >
        <LiveEventFeatured
          componentId={componentId}
          eventId={eventId}
          fight={featuredFight}
          venue={venue}
        />
        <FightCardTabs componentId={componentId} eventId={eventId} fights={fights} />
      </ScrollView>
      <TopBarBackdrop offset={topBar.offset} />
    </>
  );
}

/** An event's featured fight and its fight card. */
export const LiveStatEvent = withScreenWrapper(LiveStatEventPage, { testID: TestIDs.EVENT_SCREEN });

const styles = StyleSheet.create({
  card: { gap: 10, paddingTop: 28, paddingBottom: Style.GUTTER_BIG },
  tabs: { width: '100%', maxWidth: 480, alignSelf: 'center', marginBottom: Style.GUTTER_X_SMALL },
});
