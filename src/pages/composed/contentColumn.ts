import type { ViewStyle } from 'react-native';
import { Style } from '#/theme/Style';

/** A centred column for a parent that already has the page's side padding. */
export const contentColumn: ViewStyle = {
  width: '100%',
  maxWidth: Style.MAX_TABLET_CONTENT_WIDTH - 2 * Style.CONTENT_PADDING,
  alignSelf: 'center',
};

/** The same column for a parent that spans the screen. */
export const paddedContentColumn: ViewStyle = {
  ...contentColumn,
  maxWidth: Style.MAX_TABLET_CONTENT_WIDTH,
  paddingHorizontal: Style.CONTENT_PADDING,
};
