import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { useOwnRecord } from '#/browse/useOwnRecord';
import { ContentLoader } from '#/components/ContentLoader';
import { ErrorState } from '#/components/ErrorState';
import { ScreenWrapper } from '#/components/frame/ScreenWrapper';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { backPress } from '#/platform/backPress';
import { VisibilityContext } from '#/platform/navigation/view/VisibilityContext';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { useTopInset } from '../components/metrics';
import { FighterProfileActions } from '../fighterProfile/actions';
import { FighterProfileSelectors } from '../fighterProfile/selectors';
import { Comparison } from './Comparison';

interface FighterStatsProps {
  /** The fighter on the left. */
  id1?: ContentId;
  id2?: ContentId;
  withExternalIds?: boolean;
  /** Renders in place of a fight card's list, with its own back button. */
  displayInline?: boolean;
  show?: boolean;
  onClose?: () => void;
  componentId?: string;
}

const FADE_IN = 400;
const FADE_OUT = 200;

const fade = (isShown: boolean) =>
  withTiming(isShown ? 1 : 0, { duration: isShown ? FADE_IN : FADE_OUT, easing: Easing.linear });

/** Handles back presses too, which would otherwise close the video above the comparison. */
function InlineBackButton({ onPress }: { onPress: () => void }) {
  const isOnScreen = useContext(VisibilityContext);
  const handleBackPress = useEffectEvent(() => {
    if (isOnScreen) onPress();
    return isOnScreen;
  });
  useEffect(() => {
    const subscription = backPress.addListener(() => handleBackPress());
    return () => subscription.remove();
  }, []);
  return (
    <Touchable
      accessibilityLabel={getLabel(LABELS.goBack)}
      hitSlop={Style.hitSlop()}
      onPress={onPress}
      style={styles.back}
      testID="FIGHTER_STATS_BACK"
    >
      <Icon icon="ArrowLeft" />
    </Touchable>
  );
}

function Content({
  id1,
  id2,
  withExternalIds,
  displayInline = false,
  show = true,
  onClose,
  componentId,
}: FighterStatsProps) {
  const dispatch = useDispatch<AppDispatch>();
  const profiles = useSelector(FighterProfileSelectors.getData);
  const backgroundColor = useBackgroundColor();
  const topBar = useTopBarOffset();
  const topInset = useTopInset();
  const request = { withExternalIds, fighterId1: id1, fighterId2: id2 };
  const [comparison, fetch] = useOwnRecord({
    componentId,
    name: 'fighterProfile',
    request: JSON.stringify(request),
    stored: profiles.isFetching || profiles.error ? undefined : profiles,
    fetch: () => dispatch(FighterProfileActions.fetch(request)),
  });
  const hasRequested = useFirstFetch(fetch);
  const isLoading = !comparison && (profiles.isFetching || !hasRequested);

  const opacity = useSharedValue(0);
  const fadeStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => opacity.set(fade(show)), [opacity, show]);

  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closeTimer.current), []);
  function close() {
    if (!onClose || closeTimer.current) return;
    opacity.set(fade(false));
    closeTimer.current = setTimeout(onClose, FADE_OUT);
  }

  return (
    <Animated.View style={[styles.fill, { backgroundColor }, fadeStyle]} testID="FIGHTER_STATS">
      <ScrollView
        onScroll={topBar.onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        {!comparison && !isLoading ? (
          <ErrorState isFullScreen={false} onRetry={fetch} />
        ) : (
          <ContentLoader
            data={comparison?.data}
            isLoading={isLoading}
            noResults={{
              description: LABELS.noStatsDescription,
              icon: 'Stats',
              isFullScreen: false,
              title: LABELS.noStats,
            }}
          >
            <Comparison
              fighters={comparison?.data}
              id1={id1}
              id2={id2}
              isCompact={displayInline}
              top={displayInline ? Style.GUTTER : topInset}
              withExternalIds={withExternalIds}
            />
          </ContentLoader>
        )}
      </ScrollView>
      {!displayInline && <TopBarBackdrop offset={topBar.offset} />}
      {displayInline && <InlineBackButton onPress={close} />}
    </Animated.View>
  );
}

/** Two fighters side by side, as a screen or inline. */
export function FighterStats(props: FighterStatsProps) {
  if (props.displayInline) return <Content {...props} />;
  return (
    <ScreenWrapper componentId={props.componentId}>
      <Content {...props} />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  back: {
    position: 'absolute',
    top: Style.GUTTER_X_SMALL,
    start: Style.GUTTER_X_SMALL,
    borderRadius: Style.GUTTER,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
});
