import type { TextStyle, ViewStyle } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { createThemedStyles } from '../styling/createThemedStyles';
import { isLineHeightApplicable, isNativeTVArabicLineHeight } from '../styling/lineHeights';
import type { Theme } from '../theme/types';
import { ButtonType } from './ButtonType';
import { getTextColor } from './getTextColor';
import { getPillColors, getPillState, isOnTelevision } from './pillColors';

interface ButtonState {
  theme: Theme;
  focused: boolean;
  disabled: boolean;
  isSelected: boolean;
  isSmall: boolean;
  /** Scale factor set by the page. */
  size: number;
  iconPadding: number | undefined;
}

interface BoxStyle extends ViewStyle {
  height?: number;
}

/** Minimum touch target size. */
const TOUCH_AREA = 44;
const SMALL_HEIGHT_REDUCTION = 10;
const MIN_WIDTH = 180;
const SMALL_TEXT = 0.8;
const CALL_TO_ACTION = new Set<string>([
  ButtonType.PRIMARY,
  ButtonType.SECONDARY,
  ButtonType.TERTIARY,
  ButtonType.PILL,
]);

const heightOf = (height: number, { isSmall }: ButtonState) =>
  height - (isSmall ? SMALL_HEIGHT_REDUCTION : 0);
const minWidthOf = ({ theme, isSmall, size }: ButtonState) =>
  (isSmall ? 0 : MIN_WIDTH) * (theme.scaleMultiplier || 1) * size;
const borderOf = ({ disabled }: ButtonState, color: string | undefined) =>
  disabled ? Colors.GREY_DARKER : color;

function getPrimaryColor({ theme: { colors }, focused, disabled }: ButtonState) {
  if (disabled) return 'transparent';
  return focused ? colors.primaryCtaFocus : colors.primaryCtaDefault;
}

function getIconButtonStyle(state: ButtonState, backgroundColor: string | undefined): BoxStyle {
  const { isSmall, size, iconPadding } = state;
  const side = isSmall ? 30 : 40 * size;
  const padding = isSmall ? 8 : (iconPadding ?? 10 * size);
  return {
    backgroundColor,
    borderColor: borderOf(state, 'transparent'),
    width: side,
    height: side,
    paddingHorizontal: padding,
    paddingVertical: padding,
    borderRadius: 20 * size,
  };
}

const BOX_STYLES: Record<ButtonType, (state: ButtonState) => BoxStyle> = {
  [ButtonType.PRIMARY]: state => ({
    backgroundColor: getPrimaryColor(state),
    borderColor: borderOf(state, state.theme.colors.primaryCtaBorderColor),
    height: heightOf(state.theme.primaryCtaHeight, state) * state.size,
    minWidth: minWidthOf(state),
  }),
  [ButtonType.SECONDARY]: state => {
    const { colors, secondaryCtaHeight } = state.theme;
    return {
      backgroundColor: state.focused ? colors.secondaryCtaFocus : colors.secondaryCtaDefault,
      borderColor: borderOf(state, colors.secondaryCtaBorderColor),
      // The only button whose height ignores the page's scale.
      height: heightOf(secondaryCtaHeight, state),
      minWidth: minWidthOf(state),
    };
  },
  [ButtonType.TERTIARY]: state => ({
    backgroundColor: state.focused ? Colors.WHITE : 'transparent',
    borderColor: borderOf(state, 'transparent'),
    height: heightOf(state.theme.tertiaryCtaHeight, state) * state.size,
    minWidth: minWidthOf(state),
  }),
  [ButtonType.ICON_PRIMARY]: state => getIconButtonStyle(state, getPrimaryColor(state)),
  [ButtonType.ICON_SECONDARY]: state =>
    getIconButtonStyle(state, state.focused ? Colors.WHITE : 'transparent'),
  [ButtonType.ICON_TERTIARY]: state => getIconButtonStyle(state, undefined),
  [ButtonType.PILL]: state => {
    const { backgroundColor, borderColor } = getPillColors(state.theme)(getPillState(state));
    const height = heightOf(state.theme.pillCtaHeight, state) * state.size;
    return { backgroundColor, borderColor, height, borderRadius: 100 };
  },
};

const isButtonType = (type: string): type is ButtonType => Object.hasOwn(BOX_STYLES, type);

function getLineHeight(type: string, { direction }: Theme, fontSize: number): number | undefined {
  if (isLineHeightApplicable(direction)) return 1.1 * fontSize;
  const needsExtraHeight = type === ButtonType.TERTIARY && isNativeTVArabicLineHeight(direction);
  return needsExtraHeight ? 1.5 * fontSize : undefined;
}

/** Icon-only types have no font size. */
function getFont(type: string, state: ButtonState, fontSizeMultiplier: number): TextStyle {
  if (!CALL_TO_ACTION.has(type)) return {};
  const { theme, isSmall, size } = state;
  const key = `${type}CtaFontSize` as `${'primary' | 'secondary' | 'tertiary' | 'pill'}CtaFontSize`;
  const fontSize = fontSizeMultiplier * size * (isSmall ? SMALL_TEXT : 1) * theme[key];
  return { fontSize, lineHeight: getLineHeight(type, theme, fontSize) };
}

/** Pads the button to the minimum touch target; negative margins keep the layout unchanged. */
function getTouchArea({ width, height = TOUCH_AREA }: BoxStyle): ViewStyle {
  const vertical = Math.max(0, (TOUCH_AREA - height) / 2);
  const horizontal = typeof width === 'number' ? Math.max(0, (TOUCH_AREA - width) / 2) : 0;
  return {
    paddingVertical: vertical,
    marginVertical: -vertical,
    paddingHorizontal: horizontal,
    marginHorizontal: -horizontal,
  };
}

export const getButtonStyles = createThemedStyles(
  (
    theme,
    type: string,
    focused: boolean,
    disabled: boolean,
    isSelected: boolean,
    isSmall: boolean,
    size: number,
    iconPadding: number | undefined,
    fontSizeMultiplier: number,
  ) => {
    const state = { theme, focused, disabled, isSelected, isSmall, size, iconPadding };
    const isPill = type === ButtonType.PILL;
    const halved = (isSmall ? 0.5 : 1) * size;
    const box: BoxStyle = {
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 4,
      borderWidth: (theme.ctaBorderWidth || 1) * (isPill && isSelected ? 2 : 1),
      paddingVertical: (theme.ctaPaddingVertical ?? 10) * halved,
      paddingHorizontal: (theme.ctaPaddingHorizontal ?? 20) * halved,
      height: (isSmall ? 40 : 50) * (theme.scaleMultiplier || 1) * size,
      gap: isSmall ? 7 : 10,
      ...(isButtonType(type) && BOX_STYLES[type](state)),
    };
    const text: TextStyle = {
      flexShrink: 1,
      color: getTextColor({ ...state, type }),
      fontFamily: theme.fonts.secondaryName,
      textAlign: 'center',
      marginHorizontal: isOnTelevision(theme) ? theme.gap : undefined,
      ...getFont(type, state, fontSizeMultiplier),
      ...(isPill && { fontWeight: 500, marginHorizontal: 0 }),
    };
    return { box, text, touchArea: getTouchArea(box) };
  },
);
