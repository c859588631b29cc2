import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
} from '#/uikit/DefaultNavigationWrapper';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import type { Theme } from '#/uikit/theme/types';

interface StyledButtonProps extends Omit<NavigationWrapperProps, 'children'> {
  text?: string;
  /** Defaults to PRIMARY. */
  type?: ButtonType;
  /** The content of an icon-only button. */
  icon?: ReactNode;
  beforeElement?: ReactNode;
  afterElement?: ReactNode;
  isSmall?: boolean;
  /** Leaves less space around the content, so that more buttons fit in a row. */
  isCompact?: boolean;
  isSelected?: boolean;
  fullWidth?: boolean;
  fontSizeMultiplier?: number;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
  /** Passed by some page elements; ignored. */
  isActive?: boolean;
}

interface ButtonState {
  theme: Theme;
  isSmall: boolean;
  isSelected: boolean;
  disabled: boolean;
}

interface Look {
  box?: ViewStyle & { height: number };
  text?: TextStyle;
}

const SMALLER = 10;
const MIN_WIDTH = 180;
const SMALL_TEXT = 0.8;
const ICON_SIZE = 40;

const heightOf = (height: number, isSmall: boolean): number => height - (isSmall ? SMALLER : 0);

function getPrimaryLook({ theme, isSmall, disabled }: ButtonState): Look {
  const { colors } = theme;
  return {
    box: {
      backgroundColor: disabled ? 'transparent' : colors.primaryCtaDefault || colors.primary,
      borderColor: disabled ? Colors.GREY_DARKER : 'transparent',
      height: heightOf(theme.primaryCtaHeight, isSmall),
      minWidth: isSmall ? 0 : MIN_WIDTH * (theme.scaleMultiplier || 1),
    },
    text: {
      color: colors.primaryCtaDefaultText || Style.WHITE_COLOR,
      fontSize: theme.primaryCtaFontSize,
    },
  };
}

function getSecondaryLook({ theme, isSmall, disabled }: ButtonState): Look {
  const { secondaryCtaDefault, secondaryCtaDefaultText } = theme.colors;
  const border = secondaryCtaDefault === 'transparent' ? Colors.WHITE : secondaryCtaDefault;
  return {
    box: {
      backgroundColor: secondaryCtaDefault,
      borderColor: disabled ? Colors.GREY_DARKER : border,
      height: heightOf(theme.secondaryCtaHeight, isSmall),
      minWidth: isSmall ? 0 : MIN_WIDTH * (theme.scaleMultiplier || 1),
    },
    text: {
      color: secondaryCtaDefaultText || Style.WHITE_COLOR,
      fontSize: theme.secondaryCtaFontSize,
    },
  };
}

function getTertiaryLook({ theme, isSmall }: ButtonState): Look {
  return {
    box: {
      backgroundColor: theme.colors.tertiaryCta,
      borderColor: 'transparent',
      height: heightOf(theme.tertiaryCtaHeight, isSmall),
    },
    text: { color: Style.WHITE_COLOR, fontSize: theme.tertiaryCtaFontSize },
  };
}

function getIconButtonStyle({ disabled }: ButtonState): Look {
  return {
    box: {
      backgroundColor: 'transparent',
      borderColor: disabled ? Colors.GREY_DARKER : 'transparent',
      width: ICON_SIZE,
      height: ICON_SIZE,
      borderRadius: ICON_SIZE / 2,
      paddingHorizontal: 0,
      padding: 10,
    },
  };
}

function getPillLook({ theme, isSmall, isSelected }: ButtonState): Look {
  const selected = Style.MEDIUM_DARK_GREY_COLOR;
  return {
    box: {
      backgroundColor: isSelected ? selected : 'transparent',
      borderColor: isSelected ? selected : Style.LIGHT_MEDIUM_GREY_COLOR,
      height: heightOf(theme.pillCtaHeight, isSmall),
      borderRadius: 100,
    },
    text: {
      color: isSelected ? Style.WHITE_COLOR : Style.LIGHT_MEDIUM_GREY_COLOR,
      fontSize: theme.pillCtaFontSize,
    },
  };
}

const LOOKS: Record<ButtonType, (state: ButtonState) => Look> = {
  [ButtonType.PRIMARY]: getPrimaryLook,
  [ButtonType.SECONDARY]: getSecondaryLook,
  [ButtonType.TERTIARY]: getTertiaryLook,
  [ButtonType.ICON_PRIMARY]: getIconButtonStyle,
  [ButtonType.ICON_SECONDARY]: getIconButtonStyle,
  [ButtonType.ICON_TERTIARY]: () => ({}),
  [ButtonType.PILL]: getPillLook,
};

export const isIconButton = (type: ButtonType): boolean =>
  type === ButtonType.ICON_PRIMARY || type === ButtonType.ICON_SECONDARY;

/** A button styled by the UI kit's theme. For the app's standard button, see `Button`. */
export function StyledButton({
  text,
  type = ButtonType.PRIMARY,
  icon,
  beforeElement,
  afterElement,
  disabled,
  isSmall = false,
  isCompact = false,
  isSelected = false,
  fullWidth = false,
  fontSizeMultiplier = 1,
  accessible = true,
  accessibilityLabel = text ?? '',
  accessibilityHint,
  testID = '',
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  isActive: _isActive,
  ...wrapperProps
}: StyledButtonProps) {
  const theme = useTheme();
  const look = LOOKS[type]({ theme, isSmall, isSelected, disabled: disabled === true });
  const isIcon = isIconButton(type);
  const height = look.box?.height ?? (isSmall ? 40 : 50) * (theme.scaleMultiplier || 1);
  const fontSize = look.text?.fontSize;
  const scale = fontSizeMultiplier * (isSmall ? SMALL_TEXT : 1);
  return (
    <Wrapper
      hitSlop={Style.touchSlop(height)}
      {...wrapperProps}
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      // Browsers support `aria-pressed` on buttons, but not `aria-selected`.
      {...{ 'aria-pressed': type === ButtonType.PILL ? isSelected : undefined }}
      accessibilityState={{ selected: isSelected, disabled: disabled === true }}
      accessible={accessible}
      disabled={disabled}
      role="button"
      testID={testID}
    >
      <View
        testID={`${testID}_container`}
        style={[
          styles.box,
          { height },
          isSmall && styles.smallBox,
          isCompact && styles.compactBox,
          fullWidth && styles.wide,
          look.box,
        ]}
      >
        {!isIcon && beforeElement}
        {isIcon && icon
          ? icon
          : !!text && (
              <Text
                maxFontSizeMultiplier={MAX_FONT_SCALE}
                testID={`${testID}_text`}
                style={[
                  styles.text,
                  { fontFamily: theme.fonts.secondaryName },
                  look.text,
                  fontSize !== undefined && { fontSize: fontSize * scale },
                ]}
              >
                {text}
              </Text>
            )}
        {!isIcon && afterElement}
      </View>
    </Wrapper>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 4,
  },
  smallBox: { gap: 7, paddingHorizontal: 10 },
  compactBox: { gap: 5, paddingHorizontal: 10 },
  wide: { width: '100%' },
  text: { textAlign: 'center' },
});
