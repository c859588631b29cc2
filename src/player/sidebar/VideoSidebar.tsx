import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { LanguageSelectors } from '#/labels/language/selectors';
import type { VideoRequest } from '#/navigation/navigateToVideo';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useIsPanelBelow } from '../controls/useIsPanelBelow';
import { SidebarType } from './SidebarType';
import { VideoSidebarContent, type VideoSidebarContentProps } from './VideoSidebarContent';

interface VideoSidebarProps extends Omit<VideoSidebarContentProps, 'navigateToLiveVideo'> {
  title?: string;
  /** The params the current video was opened with; reused for videos opened from here. */
  navigationProps?: Partial<VideoRequest>;
}

const LINE_HEIGHT = 1.3;

/** The panel that the player opens next to the video. */
export function VideoSidebar({ title, navigationProps, ...content }: VideoSidebarProps) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const isKeyboardOpen = useIsKeyboardOpen();
  const isPanelBelow = useIsPanelBelow();
  const isLow = useIsLowWindow();
  const { bottom } = useSafeAreaInsets();
  // Lists scroll under the home indicator; a chat ends with its input.
  const isFixed = content.sidebarType === SidebarType.PLUGIN && !isKeyboardOpen;
  const language = useSelector(LanguageSelectors.getLanguagePrefix);
  const lineHeight =
    Style.FONT_SIZE_TITLE * getLineHeightMultiplierByLanguage(language, LINE_HEIGHT);

  const navigateToLiveVideo = (id: ContentId) =>
    void navigateToVideoIfHasAccess(
      content.componentId,
      { ...navigationProps, id, type: EContentType.LIVE },
      { trackingPayload: {} },
    );

  return (
    <View style={[styles.panel, isFixed && { paddingBottom: bottom }]}>
      {/* A keyboard in landscape, or a split screen, leaves little more than the chat's input. */}
      {!isKeyboardOpen && !(isPanelBelow && isLow) && (
        <View style={styles.header}>
          <QORText
            numberOfLines={2}
            role="heading"
            style={[styles.title, { fontFamily, lineHeight }]}
          >
            {title}
          </QORText>
        </View>
      )}
      <VideoSidebarContent {...content} navigateToLiveVideo={navigateToLiveVideo} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, height: '100%', backgroundColor: 'rgba(1, 1, 1, 0.5)' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: Style.GUTTER_X_SMALL,
    paddingHorizontal: Style.GUTTER_X_SMALL,
  },
  title: {
    flexShrink: 1,
    paddingTop: Style.GUTTER_X_SMALL,
    paddingHorizontal: Style.GUTTER_BIG,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
  },
});
