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
 * The root while there is nothing else to show. What the viewer sees is the overlay that it raises:
 * that one stays until the next root stands below it, and only its end lets start-up go on. So
 * whatever this root has to say, the overlay says.
 */
function SplashRoot({ offline = false, showThemeSetup = false }: SplashOverlayProps) {
  const backgroundColor = useRealm()?.theme.colors.splashBackground;
  useEffect(() => {
    showSplashOverlay({ animateIn: false, animateSplashLogo: true });
    navigation
      .updateProps(ComponentIds.SPLASH_OVERLAY, { offline, showThemeSetup })
      .catch(error => LoggerService.logError({ message: 'Splash', payload: error }));
    hideNativeSplashScreen();
    // Also when it says nothing new: the next root is computed whenever the store changes.
    dispatch(AppActions.update({ showSplashRoot: false }));
  }, [offline, showThemeSetup]);
  return <View style={{ flex: 1, backgroundColor }} />;
}

/** A plain ground comes first, and what moves on it a moment later: start-up goes on in between. */
function CoveringSplash(inputs: SplashOverlayProps) {
  const backgroundColor = useRealm()?.theme.colors.splashBackground;
  const isMoving = useDeferredValue(true, inputs.animateIn !== false);
  return isMoving ? <SplashOverlay {...inputs} /> : <View style={{ flex: 1, backgroundColor }} />;
}

export function Splash({ navigationType, ...inputs }: SplashProps) {
  const isOverlay = navigationType === 'overlay';
  return isOverlay ? <CoveringSplash {...inputs} /> : <SplashRoot {...inputs} />;
}
