import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FightText } from '#/athletes/components/FightText';
import { CONTENT_COLUMN, MUTED_COLOR } from '#/athletes/components/metrics';
import type { AppDispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { ErrorState } from '#/components/ErrorState';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { LiveStatActions } from '../actions';
import { LiveStatSelectors } from '../selectors';
import type { LiveStatEventSummary } from '../types';
import { LiveNow } from './LiveNow';
import { NO_LIVE_STATS } from './noLiveStats';

function getHeading(event: LiveStatEventSummary, previous?: LiveStatEventSummary) {
  if (event.past) return previous?.past ? undefined : LABELS.pastFights;
  return previous ? undefined : LABELS.upNext;
}

function EventRow({ componentId, event }: { componentId: string; event: LiveStatEventSummary }) {
  const { description, eventId, live, title } = event;
  const backgroundColor = useSurfaceColor();
  return (
    <Touchable
      onPress={() =>
        navigate({ componentId, screen: Screens.LIVE_STAT_EVENT, passProps: { eventId } })
      }
      style={[styles.card, { backgroundColor }, !!live && styles.liveCard]}
      testID={`LIVE_STAT_EVENT_${eventId}`}
    >
      <View style={styles.texts}>
        <FightText size={Style.FONT_SIZE} variant="title">
          {title}
        </FightText>
        {!!description && <FightText color={MUTED_COLOR}>{description}</FightText>}
      </View>
      {!!live && <LiveNow />}
    </Touchable>
  );
}

function LiveStatEventsPage({ componentId }: { componentId: string }) {
  const dispatch = useDispatch<AppDispatch>();
  const events = useSelector(LiveStatSelectors.getAllEvents);
  const { error, isFetching } = useSelector(LiveStatSelectors.getState);
  const fetch = () => dispatch(LiveStatActions.fetchEventsRequest());
  const hasRequested = useFirstFetch(fetch);

  return (
    <EnhancedFlatList
      contentContainerStyle={[CONTENT_COLUMN, styles.content]}
      data={events}
      EmptyListComponent={error ? <ErrorState onRetry={fetch} /> : undefined}
      isFetching={isFetching || !hasRequested}
      // An event may be listed as both upcoming and past.
      keyExtractor={({ eventId }, index) => `${eventId}.${index}`}
      noResults={NO_LIVE_STATS}
      onRefresh={fetch}
      renderItem={({ item, index }) => {
        const heading = getHeading(item, events[index - 1]);
        return (
          <>
            {heading && (
              <FightText role="heading" style={styles.heading} variant="title">
                {getLabel(heading)}
              </FightText>
            )}
            <EventRow componentId={componentId} event={item} />
          </>
        );
      }}
    />
  );
}

/** The events that have statistics: live, next and past. */
export const LiveStatEvents = withScreenWrapper(LiveStatEventsPage, {
  testID: TestIDs.LIVE_STAT_EVENTS_SCREEN,
  topbarOpaque: true,
});

const styles = StyleSheet.create({
  content: {
    paddingTop: Style.SCREEN_PADDING_TOP - Style.GUTTER_SMALL,
    paddingBottom: Style.GUTTER_BIG,
  },
  heading: { alignSelf: 'flex-start', marginTop: Style.GUTTER, marginBottom: Style.GUTTER_SMALL },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Style.GUTTER_SMALL,
    marginBottom: 10,
    padding: 16,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Style.BORDER_RADIUS_XL,
  },
  liveCard: { borderColor: Style.ERROR_COLOR },
  texts: { flex: 1, alignItems: 'flex-start', gap: Style.GUTTER_XX_SMALL },
});
