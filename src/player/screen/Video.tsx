import { useDeferredValue, useEffect, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isIos, isTablet } from '#/base/deviceType';
import { isContentEPGLive, isContentTypeLive, isContentVod } from '#/content/vocabulary';
import type { DownloadRecord } from '#/downloads/types';
import { useObservable } from '#/lib/useObservable';
import { OrientationManager } from '#/navigation/OrientationManager';
import { backPress } from '#/platform/backPress';
import { device } from '#/platform/device';
import { keyboard } from '#/platform/keyboard';
import { Layer } from '#/platform/navigation/view/Layer';
import { usePageTitle } from '#/platform/pageTitle';
import { SafeAreaView, useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { transformPlayerConfig } from '../config/transformPlayerConfig';
import { transformViewConfig } from '../config/transformViewConfig';
import { PlayerDisplayType } from '../config/vocabulary';
import { VideoDetails } from '../details/VideoDetails';
import { getPageHeight } from '../host/geometry';
import type { SessionVideo } from '../video/types';
import { VideoPlayer } from '../view/VideoPlayer';
import { VideoPlayerCountdown } from '../view/VideoPlayerCountdown';
import { VideoPlayerThumbnail } from '../view/VideoPlayerThumbnail';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { getPlayerDimensions } from './getPlayerDimensions';
import { isStartAwaited } from './LateStartPoller';
import { StateMessage } from './StateMessage';
import { VideoScreenState } from './screenState';
import { toggleFavourite } from './toggleFavourite';
import type { VideoProps } from './types';
import { usePluginCommands } from './usePluginCommands';
import { useVideoProps, type VideoControllerProps } from './useVideoProps';
import { VideoController, type VideoControllerState } from './VideoController';

const { CLOSED, EMBEDDED, FULLSCREEN, MINIBAR, MINIPLAYER } = PlayerDisplayType;

const PLAYER_DISPLAY_TYPES: Record<PlayerDisplayType, RNPlayerViewDisplayType> = {
  [FULLSCREEN]: RNPlayerViewDisplayType.MAX,
  [EMBEDDED]: RNPlayerViewDisplayType.REGULAR,
  [MINIPLAYER]: RNPlayerViewDisplayType.MINI_PLAYER,
  [MINIBAR]: RNPlayerViewDisplayType.MINI_BAR,
  [CLOSED]: RNPlayerViewDisplayType.NAKED,
};

interface PartProps {
  controller: VideoController;
  controllerProps: VideoControllerProps;
  held: VideoControllerState;
  isFullScreen: boolean;
  screenState: VideoScreenState;
}

const isMini = ({ displayType }: VideoControllerProps) =>
  displayType === MINIPLAYER || displayType === MINIBAR;

/**
 * An embedded player relies on its display type, since another player may have rotated the screen.
 */
function getIsFullScreen({ displayType, embed, fullScreenOnly }: VideoControllerProps): boolean {
  if (embed) return displayType === FULLSCREEN;
  const isTurnedTablet = isTablet && OrientationManager.isLandscape();
  return fullScreenOnly || OrientationManager.isFullScreen || isTurnedTablet;
}

/** Replaces the player while playback isn't possible. */
function PlayerPlaceholder({
  controller,
  controllerProps,
  held,
  isFullScreen,
  screenState,
}: PartProps) {
  // The output depends on the clock and the window size, which aren't props.
  'use no memo';
  const { componentId, embed = false, videoSession } = controllerProps;
  const { top } = useSafeAreaInsets();
  const video = videoSession?.video ?? {};
  const isLate = held.hasCountedDown && isStartAwaited(videoSession);
  const isExpected =
    screenState === VideoScreenState.LIVE_UPCOMING ||
    (screenState === VideoScreenState.LIVE_ENDED && isLate);
  return (
    <VideoPlayerThumbnail
      {...getPlayerDimensions(isFullScreen)}
      fadeDuration={embed ? 0 : undefined}
      onBackPress={controller.goBack}
      showCloseButton={!embed}
      style={isFullScreen ? styles.filling : styles.wide}
      topInset={isFullScreen ? top : 0}
      uri={controllerProps.thumbnailUrl ?? video.thumbnailUrl}
    >
      {isExpected ? (
        <VideoPlayerCountdown
          componentId={componentId}
          eventInfo={video}
          onExpiry={controller.handleUpcomingExpiry}
          onPlay={controller.playUpcoming}
        />
      ) : (
        <StateMessage error={videoSession?.error} onRetry={controller.retry} state={screenState} />
      )}
    </VideoPlayerThumbnail>
  );
}

function getViewConfig({ controller, controllerProps, held }: PartProps) {
  const { adConfig, eventInfo, fullScreenOnly, relatedVideoPayload, videoSession } =
    controllerProps;
  const { playlistId, seasonId, shouldPlayOffline } = eventInfo;
  const { video } = controller;
  // In an upright window too, such a player covers the screen.
  const isCovering = fullScreenOnly && controllerProps.displayType === EMBEDDED;
  const displayType = isCovering ? FULLSCREEN : controllerProps.displayType;
  const isWhole = displayType === FULLSCREEN || displayType === EMBEDDED;
  return transformViewConfig({
    fullScreenOnly,
    isDownloadedContent: controller.isDownloadPlayed,
    isTrailer: controllerProps.isTrailer,
    isFavorite: isContentVod(video)
      ? video?.favourite
      : isContentEPGLive(video) && video?.favouriteChannel,
    isAccessibilityFocusPreferred: !isWhole,
    isWatchFromStartMarkerEnabled: held.isWatchFromStartMarkerEnabled,
    isSettingsButtonEnabled: controllerProps.isSettingsButtonEnabled,
    isCloseButtonEnabled: controllerProps.isBackButtonEnabled,
    isCloseButtonIconChevron: controller.getIsMinimising(controllerProps),
    displayType: controllerProps.isDisplayNaked
      ? RNPlayerViewDisplayType.NAKED
      : displayType && PLAYER_DISPLAY_TYPES[displayType],
    nowPlaying: held.nowPlaying,
    videoSession,
    navigationProps: { adConfig, playlistId, relatedVideoPayload, seasonId, shouldPlayOffline },
  });
}

/** Stays mounted as long as the screen: a video that is removed from the page restarts. */
function PlayerArea(props: PartProps) {
  // The configs depend on values that aren't props, such as feature flags, preferences and headers.
  'use no memo';
  const { controller, controllerProps, isFullScreen } = props;
  const { displayType, embed = false, eventInfo, videoSession } = controllerProps;
  const isShown = props.screenState === VideoScreenState.PLAYER;
  const isFilling = isFullScreen || isMini(controllerProps) || embed;
  const video = videoSession?.video;
  return (
    <View
      pointerEvents={isShown ? 'auto' : 'none'}
      style={isShown ? isFilling && styles.filling : styles.hidden}
    >
      <VideoPlayer
        {...controller.handlers}
        embed={embed}
        id={video?.id ?? eventInfo.id}
        isFullScreen={isFullScreen && !isMini(controllerProps)}
        isLive={isContentTypeLive(video?.type ?? eventInfo.type)}
        isMiniBar={displayType === MINIBAR}
        liveAnnotation={controllerProps.liveAnnotation}
        playerConfig={transformPlayerConfig({
          bandwidthPolicyMode: controllerProps.bandwidthPolicyMode,
          // A player in a page starts by itself, and would replace what the TV is showing.
          isChromecastEnabled: embed ? false : undefined,
        })}
        plugins={video?.plugins}
        ref={player => {
          controller.player = player;
        }}
        type={video?.type}
        viewConfig={getViewConfig(props)}
      />
    </View>
  );
}

/** Offline, the session's video is a stub, so the download's record fills in for it. */
function withDownload(video: Partial<SessionVideo> | undefined, download: DownloadRecord | null) {
  if (!download || video?.title) return video;
  const { description, title, type } = download;
  return { ...video, id: Number(download.id), description, title, type };
}

/** Keeps its position and size while hidden, so that its lists aren't laid out again. */
function Panel({ controller, controllerProps, isFullScreen }: PartProps) {
  'use no memo';
  const { downloadedContent, eventInfo, request, sessionId, videoSession } = controllerProps;
  const { playlistId, seasonId, shouldPlayOffline } = eventInfo;
  const isHidden = isFullScreen || isMini(controllerProps);
  const video = videoSession?.video;
  const title = shouldPlayOffline ? downloadedContent?.title : video?.title;
  usePageTitle(isMini(controllerProps) ? undefined : title);
  // Renders again when the window changes, which the sizes below depend on.
  useWindowDimensions();
  // A phone that is turned while the user types in the chat would keep the keyboard over the video.
  useEffect(() => {
    if (isFullScreen && !device.isBrowser) keyboard.dismiss();
  }, [isFullScreen]);
  const { width, height } = getPlayerDimensions(false);
  const barsHeight = Style.DEVICE_HEIGHT - getPageHeight();
  const panelHeight = Math.max(Style.DEVICE_WIDTH, Style.DEVICE_HEIGHT) - barsHeight - height;
  // On iOS the keyboard shrinks the panel.
  const minHeight = isIos ? undefined : panelHeight;
  return (
    <View
      pointerEvents={isHidden ? 'none' : 'box-none'}
      style={
        isHidden
          ? [styles.hiddenPanel, { top: height, width, height: panelHeight }]
          : [styles.panel, { maxWidth: Style.DEVICE_WIDTH, minHeight }]
      }
    >
      <Layer isActive={!isHidden} isVisible={!isHidden}>
        <SafeAreaView edges={['bottom']} style={styles.filling}>
          <VideoDetails
            adConfig={controllerProps.adConfig}
            annotations={videoSession?.annotations}
            componentId={controllerProps.componentId}
            content={shouldPlayOffline ? withDownload(video, downloadedContent) : video}
            contentContext={request?.contentContext}
            epgId={video?.epgId}
            isFetching={videoSession?.isFetching}
            isFullScreen={isFullScreen}
            isTrailer={controllerProps.isTrailer}
            key={sessionId}
            navigateToLiveVideo={controller.navigateToLiveVideo}
            playlistId={playlistId}
            relatedVideoPayload={controllerProps.relatedVideoPayload}
            relatedVideos={controllerProps.relatedVideos}
            seasonId={seasonId}
            selectedDownloadGroup={controllerProps.selectedDownloadGroup}
            setFavourite={() => toggleFavourite(controller)}
            shouldPlayOffline={shouldPlayOffline}
            videoTitle={title}
          />
        </SafeAreaView>
      </Layer>
    </View>
  );
}

const Screen = isIos ? KeyboardAvoidingView : View;

/** The player screen: the video (or why it can't play), with the video details below. */
export function Video(props: VideoProps) {
  // Device orientation isn't a prop, so the compiler would freeze the first render's layout.
  'use no memo';
  const controllerProps = useVideoProps(props);
  const [controller] = useState(() => new VideoController(controllerProps));
  const held = useObservable(controller.held);

  usePluginCommands(controller);
  useEffect(() => controller.update(controllerProps));
  useEffect(() => () => controller.dispose(), [controller]);

  const { displayType, sessionId, withVideoDetails = true } = controllerProps;
  const isCovering = displayType === FULLSCREEN || displayType === EMBEDDED;
  // Only then, so that it comes before the handlers of the page that it covers.
  useEffect(() => {
    if (!isCovering) return;
    const subscription = backPress.addListener(controller.handleBackPress);
    return () => subscription.remove();
  }, [controller, isCovering]);

  const part = {
    controller,
    controllerProps,
    held,
    isFullScreen: getIsFullScreen(controllerProps),
    screenState: controller.getScreenState(controllerProps),
  };
  const isPlayer = part.screenState === VideoScreenState.PLAYER;
  const isStill = displayType !== CLOSED && !isPlayer;
  // The details panel is expensive to render and must not delay the video.
  const described = useDeferredValue(held.isSettled || isStill ? sessionId : undefined);
  return (
    <Screen
      behavior="padding"
      enabled={!controllerProps.embed}
      // It knows its place only within its parent, which begins below the status bar. The keyboard
      // covers the space that the panel leaves at the bottom.
      keyboardVerticalOffset={
        part.isFullScreen ? 0 : Style.STATUS_BAR_HEIGHT - Style.BOTTOM_SPACE_HEIGHT
      }
      style={styles.filling}
    >
      {isStill && <PlayerPlaceholder {...part} />}
      <PlayerArea {...part} />
      {withVideoDetails && sessionId && described === sessionId && <Panel {...part} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1, width: '100%' },
  wide: { width: '100%', height: undefined, aspectRatio: 16 / 9 },
  hidden: { height: 0, opacity: 0, overflow: 'hidden' },
  panel: { flex: 1, width: '100%' },
  hiddenPanel: { position: 'absolute', start: 0 },
});
