import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { Loader } from '#/components/Loader';
import { Tabs } from '#/components/tabs/Tabs';
import { buildTabStyle } from '#/components/tabs/tabStyles';
import type { ContentId, ContentItem, WatchContext } from '#/content/types';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import type { AdConfig, Chapter, RelatedVideoPayload, SessionVideo } from '../video/types';
import { getDetailTabs } from './getDetailTabs';
import { useSheetDrag } from './useSheetDrag';
import { VideoEventInfo } from './VideoEventInfo';

export interface VideoDetailsProps {
  /** Id of the player screen. */
  componentId: string;
  /** The session's video; undefined until it is known. */
  content?: Partial<SessionVideo>;
  isFetching?: boolean;
  isTrailer?: boolean;
  isFullScreen?: boolean;
  annotations?: Chapter[];
  /** Id of an external EPG. */
  epgId?: ContentId;
  relatedVideos: ContentItem[];
  adConfig?: AdConfig;
  contentContext?: WatchContext[];
  playlistId?: ContentId;
  relatedVideoPayload?: RelatedVideoPayload;
  seasonId?: ContentId;
  selectedDownloadGroup?: ContentId;
  shouldPlayOffline?: boolean;
  navigateToLiveVideo: (id: ContentId) => void;
  setFavourite: () => void;
  videoTitle?: string;
}

/** On a lower phone, the video and a keyboard leave room for little more than the chat's input. */
const TABS_MIN_HEIGHT = 700;

const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: '200ms',
} as object;

/** The video's title and description; an EPG channel uses its current programme. */
function describe({ content, videoTitle }: VideoDetailsProps) {
  const programme = content?.programmingInfo?.currentProgramme;
  return {
    videoTitle: [videoTitle, programme?.episode].filter(Boolean).join(' | '),
    videoDescription: programme?.description ?? content?.description,
  };
}

/** The panel below the player: the title, and a tab sheet that can be dragged up over it. */
export function VideoDetails(props: VideoDetailsProps) {
  // The tabs depend on feature flags and late imports, which aren't props.
  'use no memo';
  const { content, isFetching, isTrailer, setFavourite } = props;
  const theme = useRealm()?.theme;
  const isKeyboardOpen = useIsKeyboardOpen();
  const { createDrag, onPanelLayout, onTitleLayout, sheetStyle } = useSheetDrag();
  const tabs = content && !isTrailer ? getDetailTabs({ ...props, content }) : [];
  const backgroundColor = useSurfaceColor();

  return (
    <Animated.View onLayout={onPanelLayout} style={[styles.panel, appearing]}>
      <GestureDetector gesture={createDrag()} touchAction="pan-x">
        <View collapsable={false} onLayout={onTitleLayout} style={styles.title}>
          {content && (
            <VideoEventInfo
              {...describe(props)}
              content={content}
              isFetching={isFetching}
              isTrailer={isTrailer}
              setFavourite={setFavourite}
              shouldPlayOffline={props.shouldPlayOffline}
            />
          )}
        </View>
      </GestureDetector>
      {/* Another channel's event isn't stored yet, so its tabs come with the session. */}
      {isFetching && !isTrailer && !tabs.length && <Loader />}
      {tabs.length > 0 && theme && (
        <Animated.View style={[styles.sheet, { backgroundColor }, sheetStyle]}>
          <GestureDetector gesture={createDrag()} touchAction="pan-x">
            <View collapsable={false} style={styles.handle}>
              <View style={styles.handleBar} />
            </View>
          </GestureDetector>
          <Tabs
            defaultTabIndex={0}
            hideTabBar={isKeyboardOpen && Style.DEVICE_HEIGHT < TABS_MIN_HEIGHT}
            styles={buildTabStyle(theme)}
          >
            {tabs}
          </Tabs>
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  title: { paddingTop: Style.CONTENT_PADDING, paddingBottom: Style.GUTTER_SMALL },
  sheet: {
    flex: 1,
    zIndex: 1,
    overflow: 'hidden',
    borderTopStartRadius: Style.BORDER_RADIUS_XL,
    borderTopEndRadius: Style.BORDER_RADIUS_XL,
  },
  handle: {
    alignItems: 'center',
    paddingTop: Style.GUTTER_X_SMALL,
    paddingBottom: Style.GUTTER,
  },
  handleBar: {
    width: 42,
    height: 2,
    borderRadius: 1,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
