import { useEffect, useRef, useState } from 'react';
import { Dimensions, StyleSheet, View, type ViewInstance } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSelector } from 'react-redux';
import { isIos } from '#/base/deviceType';
import type { RootState } from '#/base/store';
import { ErrorBoundary } from '#/lib/ErrorBoundary';
import { useObservable } from '#/lib/useObservable';
import { TOP_BAR_HIDDEN } from '#/navigation/presets';
import { appState } from '#/platform/appState';
import { focus } from '#/platform/focus';
import { whenIdle } from '#/platform/idle/whenIdle';
import type { HostProps } from '#/platform/navigation/types';
import { playerPlatform } from '#/platform/player/view';
import { useSafeAreaInsets, windowInsets } from '#/platform/safeArea';
import { textDirection } from '#/platform/textDirection';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { PlayerDisplayType } from '../config/vocabulary';
import { Video } from '../screen/Video';
import { TAP_DISTANCE } from './gestures';
import { isFullScreenOnly, PlayerHost, type PlayerHostProps } from './PlayerHost';
import { useCurrentVideo } from './useCurrentVideo';

type VideoOverlayProps = HostProps & Omit<PlayerHostProps, 'isMinimised' | 'sessionId' | 'time'>;

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

/** Hosts the app's single player above every screen for as long as it runs. */
export function VideoOverlay({
  componentId,
  closeMiniPlayer,
  hideMiniBar,
  switchToMiniSize,
}: VideoOverlayProps) {
  // Layout direction and feature flags aren't props, so the compiler would freeze their
  // first-render values.
  'use no memo';
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const width = useSharedValue(Style.DEVICE_WIDTH);
  const height = useSharedValue(0);
  const [host] = useState(() => new PlayerHost(componentId, { x, y, width, height }));
  const { displayType, isDragged, isMiniBarHidden } = useObservable(host.state);
  const currentVideo = useCurrentVideo();
  const { interrupted, sessionId, time } = currentVideo ?? {};
  const isMinimised = interrupted?.isMinimised;
  const backgroundColor = useBackgroundColor();
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    const stop = host.start();
    const subscriptions = [
      appState.addListener(host.handleAppState),
      Dimensions.addEventListener('change', host.handleWindowSize),
    ];
    const unsubscribe = windowInsets.subscribe(host.handleWindowSize);
    return () => {
      unsubscribe();
      for (const subscription of subscriptions) subscription.remove();
      stop();
    };
  }, [host]);
  // Loads the streaming code ahead of the first video.
  useEffect(() => whenIdle(playerPlatform.prepare), []);
  // After `start`, which notes the page that a video already waiting will cover.
  useEffect(() => {
    host.update({ closeMiniPlayer, hideMiniBar, isMinimised, sessionId, switchToMiniSize, time });
  }, [host, closeMiniPlayer, hideMiniBar, isMinimised, sessionId, switchToMiniSize, time]);

  const isPipActive = useSelector((state: RootState) => state.data.app.isPipActive);
  useEffect(() => {
    if (isPipActive) host.handlePictureInPicture();
  }, [host, isPipActive]);

  const own = useRef<ViewInstance>(null);
  const isLarge = displayType === FULLSCREEN || displayType === EMBEDDED;
  useEffect(() => {
    if (isLarge) focus.moveTo(own.current);
  }, [isLarge]);

  const direction = textDirection.isRTL ? -1 : 1;
  const place = useAnimatedStyle(() => ({
    width: width.get(),
    height: height.get(),
    transform: [{ translateX: direction * x.get() }, { translateY: y.get() }],
  }));

  const isMiniPlayer = displayType === MINIPLAYER;
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  // Destructured because a worklet can't capture the host instance.
  const { startDrag, endDrag } = host;
  const drag = Gesture.Pan()
    .enabled(isMiniPlayer)
    .minDistance(TAP_DISTANCE)
    .onStart(() => {
      startX.set(x.get());
      startY.set(y.get());
      scheduleOnRN(startDrag);
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(startX.get() + direction * translationX);
      y.set(startY.get() + translationY);
    })
    .onEnd(({ absoluteX, absoluteY, translationX, translationY, velocityX, velocityY }) => {
      scheduleOnRN(endDrag, {
        dx: translationX,
        dy: translationY,
        vx: velocityX,
        vy: velocityY,
        moveX: absoluteX,
        moveY: absoluteY,
      });
    });

  const isHidden = displayType === CLOSED || (displayType === MINIBAR && isMiniBarHidden);
  const isTopVisible = isIos && displayType !== CLOSED && displayType !== FULLSCREEN;
  return (
    <View pointerEvents="box-none" style={styles.window}>
      {isTopVisible && <View style={[styles.top, { backgroundColor, height: top }]} />}
      <GestureDetector gesture={drag}>
        <Animated.View
          aria-hidden={isHidden}
          collapsable={false}
          ref={own}
          tabIndex={-1}
          pointerEvents={isHidden ? 'none' : 'auto'}
          style={[
            styles.frame,
            { backgroundColor: displayType === MINIBAR ? 'transparent' : backgroundColor },
            isMiniPlayer && styles.miniPlayer,
            isHidden && styles.hidden,
            place,
          ]}
        >
          <ErrorBoundary onError={host.handleRenderError} resetKey={sessionId}>
            <Video
              adConfig={currentVideo?.adConfig}
              componentId={componentId}
              displayType={displayType}
              eventInfo={currentVideo}
              fullScreenOnly={isFullScreenOnly()}
              isDisplayNaked={isDragged}
              isTrailer={currentVideo?.isTrailer}
              matchId={currentVideo?.matchId}
              onCastingChange={host.handleCastingChange}
              onMessageChange={host.handleMessageChange}
              onPlayerDisplayTypeChanged={host.show}
              relatedVideoPayload={currentVideo?.relatedVideoPayload}
              selectedDownloadGroup={currentVideo?.selectedDownloadGroup}
              sessionId={sessionId}
            />
          </ErrorBoundary>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

VideoOverlay.options = TOP_BAR_HIDDEN;

const styles = StyleSheet.create({
  /** Off-screen content must not make the browser page scroll. */
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  top: { position: 'absolute', top: 0, start: 0, end: 0 },
  // Until a video plays in full screen, Android's system bars take a part of the window.
  frame: { position: 'absolute', top: 0, start: 0, maxHeight: '100%', overflow: 'hidden' },
  miniPlayer: { borderRadius: 10, boxShadow: '0 4px 16px rgba(0, 0, 0, 0.5)' },
  hidden: { opacity: 0 },
});
