import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isIos, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { AnimatedHeroEntityType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { NavigationState } from '#/navigation/NavigationState';
import { RNPlayerState } from '#/player/view/vocabulary';
import { Style } from '#/theme/Style';
import { AnimatedHero } from './AnimatedHero';
import { AnimatedHeroState } from './AnimatedHeroState';
import { LazyLiteVideo } from './LazyLiteVideo';

const { PLAYBACK_DELAY, PLAYBACK_LIMIT, FADE_DURATION } = AnimatedHero;

export interface AnimatedBackgroundProps {
  /** The content to preview. */
  entityId: ContentId;
  entityType: string;
  /** The hero's height. */
  height: number;
  isMuted?: boolean;
  /** At its time limit, the preview continues in the full-screen player. */
  isFullScreenAllowed: boolean;
  fireFullScreen?: () => void;
  renderGradients: () => ReactNode;
  /** The hero's image. */
  children?: ReactNode;
}

type Timer = ReturnType<typeof setTimeout>;

/** Sizes the video to cover the hero at any screen width. The overflow is clipped. */
function getVideoSize(height: number, windowWidth: number) {
  const phoneHeight = isIos ? height + Style.NAVI_BAR_HEIGHT : height;
  const usualHeight = isTablet ? 1.5 * height : phoneHeight;
  const videoHeight = Math.max(usualHeight, Math.ceil((windowWidth * 9) / 16));
  return { width: (videoHeight * 16) / 9, height: videoHeight };
}

/**
 * Plays a video preview in a hero after a short delay. Falls back to the image when the preview
 * ends or fails.
 */
export function AnimatedBackground({
  entityId,
  entityType,
  height,
  isMuted,
  isFullScreenAllowed,
  fireFullScreen,
  renderGradients,
  children,
}: AnimatedBackgroundProps) {
  const { width: windowWidth } = useWindowDimensions();
  const [isPlaying, setPlaying] = useState(false);
  const [sessionId] = useState(() => NavigationState.generateSessionId());
  const delay = useRef<Timer>(undefined);
  const limit = useRef<Timer>(undefined);
  const opacity = useSharedValue(1);
  const imageAnimatedStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const stop = () => {
    clearTimeout(delay.current);
    clearTimeout(limit.current);
    AnimatedHeroState.setPlaying(entityId, false);
  };
  const removePlayer = () => setPlaying(false);
  const showImage = () => {
    stop();
    opacity.set(
      withTiming(1, { duration: FADE_DURATION }, isFinished => {
        'worklet';
        if (isFinished) scheduleOnRN(removePlayer);
      }),
    );
  };

  const leave = useEffectEvent(() => {
    stop();
    NavigationState.removeSessionId(sessionId);
  });
  useEffect(() => {
    delay.current = setTimeout(() => setPlaying(true), PLAYBACK_DELAY);
    return () => leave();
  }, []);

  const reachLimit = () => {
    if (isFullScreenAllowed) fireFullScreen?.();
    else showImage();
  };
  const start = () => {
    opacity.set(withTiming(0, { duration: FADE_DURATION }));
    clearTimeout(limit.current);
    if (entityType !== AnimatedHeroEntityType.LIVE) {
      limit.current = setTimeout(reachLimit, PLAYBACK_LIMIT);
    }
    AnimatedHeroState.setAnimatedHero({ entityId, entityType });
    AnimatedHeroState.setPlaying(entityId, true);
  };

  return (
    <>
      <View style={[styles.frame, { height }]}>
        {isPlaying && (
          <View
            style={[getVideoSize(height, windowWidth), isIos && { top: -Style.NAVI_BAR_HEIGHT }]}
          >
            <LazyLiteVideo
              eventInfo={{ id: entityId, type: entityType }}
              isMuted={isMuted}
              onBeaconError={payload => {
                showImage();
                const message = 'AnimatedBackground:LiteVideo:BeaconError';
                LoggerService.logError({ message, payload });
              }}
              onPlaybackPositionChanged={({ currentPosition }) =>
                AnimatedHeroState.setProgress(entityId, currentPosition)
              }
              onPlayerStateChanged={({ state }) => {
                if (state === RNPlayerState.LOADED) start();
                if (state !== RNPlayerState.ENDED) return;
                showImage();
                AnimatedHeroState.setProgress(entityId, 0);
              }}
              onVideoChanged={({ id }) => {
                if (String(id) !== String(entityId)) showImage();
              }}
              onVideoError={showImage}
              sessionId={sessionId}
            />
          </View>
        )}
      </View>
      <Animated.View style={[styles.image, imageAnimatedStyle]}>{children}</Animated.View>
      {renderGradients()}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { position: 'absolute', top: 0, start: 0 },
});
