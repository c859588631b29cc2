import { StyleSheet } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { toReadable } from '#/lib/colors/toReadable';
import { Style } from '#/theme/Style';

export const FIELD_HEIGHT = 50;
export const CLEAR_BUTTON_WIDTH = 44;
/** The gap below a field. A one-line message fits into it, so that the form doesn't jump. */
export const FIELD_GAP = 26;
export const ERROR_TEXT_COLOR = toReadable(Style.LIGHT_ERROR_COLOR, Style.MEDIUM_DARK_GREY_COLOR);

/** The look that all fields share. */
export const fieldStyles = StyleSheet.create({
  box: {
    height: FIELD_HEIGHT,
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: hexToRGBA(Style.WHITE_COLOR, 0.55),
    borderTopStartRadius: Style.BORDER_RADIUS,
    borderTopEndRadius: Style.BORDER_RADIUS,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.14),
  },
  focusedBox: {
    borderBottomColor: Style.WHITE_COLOR,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.2),
  },
  invalidBox: { borderBottomColor: ERROR_TEXT_COLOR },
  /** Mobile browsers zoom in on an input with a smaller font. */
  text: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  messages: { minHeight: FIELD_GAP },
});
