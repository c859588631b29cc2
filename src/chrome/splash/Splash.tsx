import { useDeferredValue, useEffect } from 'react';
import { View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { ComponentIds } from '#/navigation/ComponentIds';
import { hideNativeSplashScreen, showSplashOverlay } from '#/navigation/overlays';
import { navigation } from '#/platform/navigation';
import { useRealm } from '#/theme/RealmContext';
import { SplashOverlay, type SplashOverlayProps } from './SplashOverlay';

interface SplashProps extends SplashOverlayProps {
  navigationType?: string;
}

/**
 * The root while there is nothing else to show. The user only sees the overlay it opens, which
 * stays until the next root is mounted below it; start-up continues only after it is dismissed. So
 * this root forwards its props to the overlay.
 */
function SplashRoot({ offline = false, showThemeSetup = false }: SplashOverlayProps) {
  const backgroundColor = useRealm()?.theme.colors.splashBackground;
  useEffect(() => {
    showSplashOverlay({ animateIn: false, animateSplashLogo: true });
    navigation
      .updateProps(ComponentIds.SPLASH_OVERLAY, { offline, showThemeSetup })
      .catch(error => LoggerService.logError({ message: 'Splash', payload: error }));
    hideNativeSplashScreen();
    // Dispatched even if unchanged: the next root is computed on every store update.
    dispatch(AppActions.update({ showSplashRoot: false }));
  }, [offline, showThemeSetup]);
  return <View style={{ flex: 1, backgroundColor }} />;
}

/**
 * Renders a plain background first and defers the animated content, so start-up can continue in
 * between.
 */
function CoveringSplash(props: SplashOverlayProps) {
  const backgroundColor = useRealm()?.theme.colors.splashBackground;
  const isMoving = useDeferredValue(true, props.animateIn !== false);
  return isMoving ? <SplashOverlay {...props} /> : <View style={{ flex: 1, backgroundColor }} />;
}

export function Splash({ navigationType, ...props }: SplashProps) {
  const isOverlay = navigationType === 'overlay';
  return isOverlay ? <CoveringSplash {...props} /> : <SplashRoot {...props} />;
}
