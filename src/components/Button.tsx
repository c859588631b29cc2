import { isValidElement, type ReactElement, type ReactNode, type Ref, useState } from 'react';
import {
  type Insets,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import {
  type ButtonColors,
  getButtonColors,
  getDisabledButtonColors,
  getIconFillColor,
} from '#/theme/buttonColors';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { getSystemActions } from './accessibility/getSystemActions';
import { AccessibilityActions } from './accessibility/roles';
import { Icon } from './images/Icon';
import { Loader } from './Loader';

export interface ButtonProps {
  text?: string;
  /** Defaults to SECONDARY. */
  type?: ButtonType;
  onPress?: () => void;
  /** Fires on touch down; `onPress` is then ignored. */
  onPressIn?: () => void;
  disabled?: boolean;
  loading?: boolean;
  fullWidth?: boolean;
  /** An icon name or an element. */
  icon?: string | ReactElement;
  iconFill?: string;
  iconWidth?: number;
  iconHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  iconOnly?: boolean;
  /** Once submitted, its icon replaces the caption. */
  submitState?: { submitted: boolean; icon: string | ReactElement };
  allowTextTransform?: boolean;
  maxFontSizeMultiplier?: number;
  accessibilityLabel?: string;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  ref?: Ref<ViewInstance>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
const COLOR_FADE = 300;
const PRESSED_OPACITY = 0.6;
/** Button types that render an icon without a caption. */
const ICON_ONLY: ReadonlySet<ButtonType> = new Set([
  ButtonType.ICON_PRIMARY,
  ButtonType.ICON_SECONDARY,
]);

/** Falls back to the app's button colours when the realm has none. */
function toOwnType(type: ButtonType, hasRealmColors: boolean | undefined): ButtonType {
  if (hasRealmColors) return type;
  if (type === ButtonType.COLOR_MANAGEMENT_PRIMARY) return ButtonType.PRIMARY;
  if (type === ButtonType.COLOR_MANAGEMENT_SECONDARY) return ButtonType.SECONDARY;
  return type;
}

interface ButtonIconProps extends Pick<ButtonProps, 'iconStyle' | 'textStyle'> {
  icon: string | ReactElement | undefined;
  fill: string;
  width?: number;
  height?: number;
}

function ButtonIcon({
  icon,
  fill,
  width,
  height,
  iconStyle,
  textStyle,
}: ButtonIconProps): ReactNode {
  if (!icon || isValidElement(icon)) return icon;
  return (
    <Icon
      icon={icon as string}
      fill={fill}
      tintColor={fill}
      width={width ?? Style.FONT_SIZE}
      height={height ?? Style.FONT_SIZE}
      style={iconStyle}
      textStyle={textStyle}
    />
  );
}

/** The icon and text of a regular button. */
function Caption({
  button,
  colors,
  type,
}: {
  button: ButtonProps;
  colors: ButtonColors;
  type: ButtonType;
}) {
  const realm = useRealm();
  const { submitState, disabled, iconHeight } = button;
  const isSubmitted = submitState?.submitted === true;
  const isFlush = type === ButtonType.INLINE_FLUSH;
  const icon = (
    <ButtonIcon
      icon={isSubmitted ? submitState.icon : button.icon}
      fill={button.iconFill ?? (colors.caption || getIconFillColor(type, realm?.theme.colors))}
      width={button.iconWidth}
      height={iconHeight}
      iconStyle={button.iconStyle}
      textStyle={button.textStyle}
    />
  );
  const side = iconHeight ?? Style.FONT_SIZE;
  return (
    <View style={[styles.captionRow, isFlush && styles.flushRow, button.textContainerStyle]}>
      {isFlush && button.icon ? (
        <View style={[styles.flushIcon, { width: side, height: side }]}>{icon}</View>
      ) : (
        icon
      )}
      {!isSubmitted && (
        <QORText
          animated
          allowTextTransform={button.allowTextTransform ?? true}
          maxFontSizeMultiplier={button.maxFontSizeMultiplier}
          numberOfLines={2}
          style={[
            styles.caption,
            { fontFamily: realm?.theme.fonts.primaryName },
            button.fullWidth && styles.wideCaption,
            { color: colors.caption },
            // Disabling is instant; enabling fades in.
            !disabled && fade('color'),
            button.textStyle,
            disabled && { color: Style.MEDIUM_GREY_COLOR },
          ]}
        >
          {button.text ?? getLabel(LABELS.buttonText)}
        </QORText>
      )}
    </View>
  );
}

/** Adds a transition to the given style properties. */
function fade(...properties: string[]): object {
  return { transitionProperty: properties, transitionDuration: COLOR_FADE };
}

/** The app's standard button. */
export function Button(button: ButtonProps) {
  const realm = useRealm();
  // Animated components don't accept a style callback for the pressed state.
  const [isPressed, setPressed] = useState(false);
  const { onPress, onPressIn, disabled = false, loading = false, fullWidth = false } = button;
  const type = toOwnType(button.type ?? ButtonType.SECONDARY, realm?.settings.realmColorsEnabled);
  const isIconOnly = button.iconOnly || ICON_ONLY.has(type);
  const enabledColors = getButtonColors(type, realm?.theme.colors);
  const colors = disabled && !isIconOnly ? getDisabledButtonColors(type) : enabledColors;
  const box = [styles.box, type === ButtonType.INLINE_FLUSH && styles.flush];
  const spokenPress = disabled ? undefined : onPressIn;

  if (loading) {
    return (
      // The same component as below, and not disabled: browsers would drop the focus.
      <AnimatedPressable
        accessibilityLabel={button.accessibilityLabel ?? button.text}
        aria-busy
        aria-disabled
        ref={button.ref}
        role="button"
        testID={button.testID}
        style={[box, fullWidth && styles.wide, styles.clear, button.style, styles.clear]}
      >
        <Loader isImmediate />
      </AnimatedPressable>
    );
  }
  return (
    <AnimatedPressable
      accessibilityActions={spokenPress && getSystemActions(AccessibilityActions.ACTIVATE)}
      accessibilityLabel={button.accessibilityLabel ?? button.text}
      disabled={disabled}
      hitSlop={button.hitSlop}
      // A screen reader's double tap doesn't fire `onPressIn`, so it is handled separately.
      onAccessibilityAction={spokenPress && (() => spokenPress())}
      onPress={onPressIn ? undefined : onPress}
      onPressIn={() => {
        setPressed(true);
        onPressIn?.();
      }}
      onPressOut={() => setPressed(false)}
      ref={button.ref}
      role="button"
      testID={button.testID}
      unstable_pressDelay={0}
      style={[
        box,
        fullWidth && styles.wide,
        { backgroundColor: colors.background, borderColor: colors.border },
        !isIconOnly && fade('backgroundColor', 'borderColor'),
        isIconOnly && disabled && styles.disabledIconBox,
        button.style,
        isPressed && styles.pressed,
      ]}
    >
      {isIconOnly ? (
        <ButtonIcon
          icon={button.icon}
          fill={getIconFillColor(type, realm?.theme.colors)}
          width={button.iconWidth}
          height={button.iconHeight}
        />
      ) : (
        <Caption button={button} colors={colors} type={type} />
      )}
    </AnimatedPressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 3 * Style.FONT_SIZE,
    marginBottom: Style.GUTTER_SMALL,
    marginHorizontal: Style.PADDING / 2,
    paddingHorizontal: Style.PADDING,
    borderWidth: 1,
    borderRadius: Style.BORDER_RADIUS,
  },
  flush: { justifyContent: 'flex-start', marginHorizontal: 0, paddingHorizontal: 0 },
  wide: { width: '100%' },
  clear: { backgroundColor: 'transparent', borderColor: 'transparent' },
  pressed: { opacity: PRESSED_OPACITY },
  disabledIconBox: { backgroundColor: Style.DARK_GREY_COLOR },
  /** Shrinks to the button's width so that long text wraps. */
  captionRow: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Style.GUTTER_XX_SMALL,
  },
  flushRow: { gap: Style.GUTTER_SMALL },
  flushIcon: { alignItems: 'center', justifyContent: 'center' },
  caption: { flexShrink: 1, fontSize: Style.FONT_SIZE, textAlign: 'center' },
  wideCaption: { fontSize: Style.FONT_SIZE_TITLE, letterSpacing: 1 },
});
