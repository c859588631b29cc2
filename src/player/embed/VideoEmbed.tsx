import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import { PlayerStateSelectors } from '#/base/state/player/selectors';
import { Loader } from '#/components/Loader';
import type { ContentId } from '#/content/types';
import { getSideMenuPosition } from '#/navigation/getSideMenuPosition';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { type OrientationEvent, OrientationManager } from '#/navigation/OrientationManager';
import { appState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { PlayerDisplayType } from '../config/vocabulary';
import { getPlayerDimensions } from '../screen/getPlayerDimensions';
import { LazyVideo } from '../screen/LazyVideo';
import type { AdConfig } from '../video/types';
import { VideoPlayerThumbnail } from '../view/VideoPlayerThumbnail';

/** The content to play inline, and its placeholder image. */
interface EmbeddedContent {
  id?: ContentId;
  type: string;
  adConfig?: AdConfig;
  thumbnailUrl?: string;
}

export interface VideoEmbedRef {
  /** Switches to other content. */
  play(content: EmbeddedContent): void;
}

interface VideoEmbedProps extends EmbeddedContent {
  componentId: string;
  ref?: Ref<VideoEmbedRef>;
}

/** Whether the page is visible; stays true while the app is in the background. */
function useIsPageShown(componentId: string): boolean {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => setIsShown(true),
      componentDidDisappear: () => setIsShown(appState.current === 'background'),
    });
    return () => subscription.remove();
  }, [componentId]);
  return isShown;
}

/** Hides the page's bars in full screen. Only the root page of a tab has bottom tabs. */
function showPageBars(componentId: string, isVisible: boolean): void {
  const hasTabs = NavigationState.isBottomTabComponentId(componentId);
  NavigationWrapper.mergeOptions(componentId, {
    topBar: { visible: isVisible },
    bottomTabs: { visible: isVisible && hasTabs, drawBehind: !isVisible },
    sideMenu: { [getSideMenuPosition()]: { enabled: isVisible } },
  });
}

/** Tracks device rotation while the inline player is playing. */
function useIsFullScreen(componentId: string, isPlaying: boolean): boolean {
  const [isFullScreen, setIsFullScreen] = useState(false);
  const onTurn = useEffectEvent((event: OrientationEvent) => {
    // Starting the player emits an event too, which must not show the tabs on a pushed page.
    if (!isPlaying || event.isFullScreen === isFullScreen) return;
    setIsFullScreen(event.isFullScreen);
    showPageBars(componentId, !event.isFullScreen);
  });
  useEffect(() => {
    const subscription = OrientationManager.startListener(event => onTurn(event));
    return () => subscription.remove();
  }, []);
  return isFullScreen;
}

/** The inline player: plays one item at a time, switched through its ref. */
export function VideoEmbed({ componentId, ref, ...initial }: VideoEmbedProps) {
  // The window size isn't a prop, so the compiler would freeze it at the first render.
  'use no memo';
  const [content, setContent] = useState<EmbeddedContent>(initial);
  const [sessionId, setSessionId] = useState<number>();
  const isPageShown = useIsPageShown(componentId);
  const marginTop = useSafeAreaInsets().top + Style.NAVI_BAR_HEIGHT;
  const isOtherPlaying = useSelector(PlayerStateSelectors.getState).isPlayerActive;
  const isPlaying = isPageShown && !isOtherPlaying && sessionId !== undefined;
  const isFullScreen = useIsFullScreen(componentId, isPlaying);
  const borderColor = useRealm()?.theme.colors.primary;

  const play = (next: EmbeddedContent) => {
    const isOther = next.id !== undefined && (next.id !== content.id || sessionId === undefined);
    if (isOther) setSessionId(NavigationState.generateSessionId());
    setContent(isOther ? next : { ...content, thumbnailUrl: next.thumbnailUrl });
  };
  useImperativeHandle(ref, () => ({ play }));
  const start = useEffectEvent(() => play(initial));
  useEffect(() => start(), []);

  const { id, type, adConfig, thumbnailUrl } = content;
  const width = isTablet ? Style.DEVICE_WIDTH / 2 : Style.DEVICE_WIDTH;
  const size = isFullScreen ? getPlayerDimensions(true) : { width, height: (width / 16) * 9 };
  return (
    <View style={!isFullScreen && [styles.page, { borderColor, marginTop }]}>
      <View style={size}>
        {isPlaying ? (
          <LazyVideo
            adConfig={adConfig}
            componentId={componentId}
            displayType={isFullScreen ? PlayerDisplayType.FULLSCREEN : PlayerDisplayType.EMBEDDED}
            embed
            eventInfo={{ id, type }}
            isBackButtonEnabled={false}
            isSettingsButtonEnabled={isFullScreen}
            sessionId={sessionId}
            thumbnailUrl={thumbnailUrl}
            withVideoDetails={false}
          />
        ) : (
          <VideoPlayerThumbnail
            {...size}
            showCloseButton={false}
            style={StyleSheet.absoluteFill}
            uri={thumbnailUrl}
          >
            {!isOtherPlaying && <Loader />}
          </VideoPlayerThumbnail>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', borderBottomWidth: 2 },
});
