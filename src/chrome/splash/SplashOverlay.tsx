import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { retryEvent } from '#/base/retryEvent';
import { AppSelectors } from '#/base/state/app/selectors';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import { Button } from '#/components/Button';
import { Logo } from '#/components/images/Logo';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ComponentIds } from '#/navigation/ComponentIds';
import { NavigationState, NavigationStateListeners } from '#/navigation/NavigationState';
import { useAnnouncement } from '#/platform/announcement';
import { navigation } from '#/platform/navigation';
import { getSplashAnimation } from '#/realm/getSplashAnimation';
import type { RealmData } from '#/realm/types';
import { AvailabilityState, SponsorshipDisplayMode } from '#/realm/vocabulary';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { LottieAnimation } from './LottieAnimation';
import { SplashPanel } from './SplashPanel';
import { hasSponsorLogo, SponsorFooter, SponsorScreen } from './sponsor';
import { ThemeSetup } from './ThemeSetup';
import { SPLASH_FADE_OUT_DURATION } from './timing';

export interface SplashOverlayProps {
  /** Fades in over the running app. */
  animateIn?: boolean;
  /** When false, the logo is static even if the realm has an animation. */
  animateSplashLogo?: boolean;
  offline?: boolean;
  showThemeSetup?: boolean;
}

const isWanted = (state: RootState): boolean => AppSelectors.getState(state).showSplashOverlay;

const hasAnimation = (realm: RealmData | undefined): boolean =>
  realm?.settings.animatedSplashScreenStatus === AvailabilityState.ENABLED &&
  Boolean(getSplashAnimation().fr);

function leave(): void {
  // It may already be dismissed; start-up continues either way.
  navigation.dismissOverlay(ComponentIds.SPLASH_OVERLAY).catch(() => {});
  NavigationState.triggerEventListeners(NavigationStateListeners.APP_READY);
}

/** Fades out when finished, which lets start-up continue. */
function useFades(isOver: boolean, animateIn: boolean) {
  const opacity = useSharedValue(animateIn ? 0 : 1);
  useEffect(() => {
    opacity.set(withTiming(isOver ? 0 : 1, { duration: SPLASH_FADE_OUT_DURATION }));
    if (!isOver) return undefined;
    // A timer rather than the animation callback: browsers don't animate hidden pages.
    const timer = setTimeout(leave, SPLASH_FADE_OUT_DURATION);
    return () => clearTimeout(timer);
  }, [isOver, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}

/** Start-up can also fail on a working connection. */
function StartFailure() {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const text = getLabel(isOffline ? LABELS.offlineDescription : LABELS.anErrorOccured);
  useAnnouncement(text);
  return (
    <FadeAnimation style={styles.note}>
      <SplashPanel>
        <QORText role="alert" style={[styles.noteText, { fontFamily }]}>
          {text}
        </QORText>
        <Button
          onPress={retryEvent.emit}
          style={styles.retry}
          testID={TestIDs.RETRY_BUTTON}
          text={getLabel(LABELS.retryButton)}
          type={ButtonType.PRIMARY}
        />
      </SplashPanel>
    </FadeAnimation>
  );
}

/** Covers the app during start-up, a reload or a user switch. */
export function SplashOverlay({
  animateIn = true,
  animateSplashLogo = true,
  offline = false,
  showThemeSetup = false,
}: SplashOverlayProps) {
  const realm = useRealm();
  const isAnimated = animateSplashLogo && hasAnimation(realm);
  const [isPlayed, setPlayed] = useState(false);
  const isCleared = !useSelector(isWanted);
  // On a slow connection the app is not ready yet when the animation ends.
  const fade = useFades(isCleared && (isPlayed || !isAnimated), animateIn);

  // The panel would cover the lower half of a centred logo.
  const isRaised = useIsLowWindow() && (offline || showThemeSetup);
  const sponsorMode = hasSponsorLogo() && realm?.settings.sponsorshipLogoDisplayMode;
  return (
    <Animated.View
      style={[
        styles.splash,
        isRaised && styles.raised,
        { backgroundColor: realm?.theme.colors.splashBackground },
        fade,
      ]}
      testID={TestIDs.SPLASH_SCREEN}
    >
      {isAnimated ? (
        <LottieAnimation onComplete={() => setPlayed(true)} />
      ) : (
        <Logo large style={styles.logo} />
      )}
      {sponsorMode === SponsorshipDisplayMode.FULL_SCREEN && <SponsorScreen />}
      <View style={styles.footer}>
        {showThemeSetup ? (
          <ThemeSetup />
        ) : (
          <>
            {sponsorMode === SponsorshipDisplayMode.BOTTOM_LOGO && <SponsorFooter />}
            {offline && <StartFailure />}
          </>
        )}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  raised: { justifyContent: 'flex-start' },
  logo: { width: Style.SPLASH_LOGO_WIDTH, height: Style.SPLASH_LOGO_WIDTH },
  footer: {
    position: 'absolute',
    bottom: Style.GUTTER_BIGGER,
    width: '70%',
    alignItems: 'center',
    gap: Style.PADDING,
  },
  note: { alignSelf: 'stretch' },
  retry: { marginTop: Style.PADDING },
  noteText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, textAlign: 'center' },
});
