import type { TextStyle, ViewStyle } from 'react-native';
import type { RealmTheme } from '#/realm/types';
import { Style } from '#/theme/Style';

export interface TabStyles {
  header?: ViewStyle;
  headerScrollViewContainer?: ViewStyle;
  headerScrollViewContentContainer?: ViewStyle;
  centeredHeaderScrollView?: ViewStyle;
  headerItemContainer?: ViewStyle;
  headerItemContainerFirst?: ViewStyle;
  headerItem?: TextStyle;
  headerItemActive?: TextStyle;
  headerItemContainerActive?: ViewStyle;
  gradient?: ViewStyle;
}

type TabTheme = Pick<RealmTheme, 'colors' | 'fonts'>;

/** Styles for tabs with an underline on the selected one. */
export function buildTabStyle(theme: TabTheme): TabStyles {
  return {
    header: { borderBottomWidth: 1, borderBottomColor: Style.DARK_GREY_COLOR },
    headerScrollViewContentContainer: {
      flexDirection: 'row',
      justifyContent: 'flex-start',
      paddingHorizontal: Style.CONTENT_PADDING,
    },
    centeredHeaderScrollView: { flexGrow: 1, justifyContent: 'center' },
    headerItemContainer: { marginStart: Style.GUTTER_BIG, overflow: 'hidden' },
    headerItemContainerFirst: { marginStart: 0 },
    headerItem: {
      fontFamily: theme.fonts.secondaryName,
      fontSize: Style.FONT_SIZE_SMALL,
      color: Style.MEDIUM_GREY_COLOR,
      marginBottom: Style.GUTTER_SMALL,
      marginHorizontal: Style.GUTTER_XX_SMALL,
    },
    headerItemActive: { color: Style.WHITE_COLOR },
    headerItemContainerActive: {
      position: 'absolute',
      bottom: -2,
      width: '100%',
      height: 4,
      borderRadius: 2,
      backgroundColor: theme.colors.primary,
    },
    gradient: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      width: Style.CONTENT_PADDING,
      zIndex: 1,
    },
  };
}

/** Styles for pill tabs. */
export function buildTabPillStyle(theme: TabTheme): TabStyles {
  const styles = buildTabStyle(theme);
  return {
    ...styles,
    header: { width: '100%', alignSelf: 'flex-start' },
    headerScrollViewContainer: {
      width: '100%',
      maxWidth: Style.MAX_TABLET_CONTENT_WIDTH,
      alignSelf: 'center',
    },
    headerScrollViewContentContainer: {
      ...styles.headerScrollViewContentContainer,
      justifyContent: 'center',
    },
    headerItemContainer: { marginStart: Style.GUTTER_SMALL },
  };
}
