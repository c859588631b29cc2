import {
  type ComponentType,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useRef,
} from 'react';
import {
  type Role,
  type StyleProp,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { QORText } from '#/text/QORText';
import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { getScale } from '../elements/getScale';
import type { ElementStyle } from '../elements/types';
import { useTheme } from '../theme/ThemeProvider';
import { ButtonType } from './ButtonType';
import { getButtonStyles } from './buttonStyles';
import { isWebOnly, useWebAttributes } from './useWebAttributes';

type ScalableElement = ReactElement<{ scaleMultiplier?: number }>;

export interface ButtonProps
  extends Omit<NavigationWrapperProps, 'children' | 'style' | 'accessibilityRole'> {
  text?: ReactNode;
  /** Accessibility label when there is neither `accessibilityLabel` nor text. */
  label?: string;
  type?: ButtonType | (string & {});
  focused?: boolean;
  /** Set by the wrapper while hovered. */
  isActive?: boolean;
  isSelected?: boolean;
  isSmall?: boolean;
  fullWidth?: boolean;
  /** The content of an icon-only button. */
  icon?: ReactNode;
  activeIcon?: ReactNode;
  beforeElement?: ScalableElement;
  afterElement?: ScalableElement;
  fontSizeMultiplier?: number;
  textColor?: string;
  borderColor?: string;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** `size`, `iconPadding` and `justifyContent` apply to the button, the rest to its wrapper. */
  style?: ViewStyle | ElementStyle;
  accessibilityRole?: Role;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
  /** Web only: the id that the page's focus management uses to find the button. */
  focusableId?: string;
  language?: string;
}

const isIconType = (type: string): boolean => type.startsWith('icon-');

/** 0 is a valid icon padding, so an invalid value gives undefined instead. */
function readPadding(padding: unknown): number | undefined {
  const isGiven = padding !== undefined && padding !== '' && !Number.isNaN(Number(padding));
  return isGiven ? Number(padding) : undefined;
}

/** On the web, only the label conveys the selected state. */
function useAccessibilityLabel(plain: string, isSelected: boolean): string {
  const keys = isWebOnly && isSelected ? (['ttsInput'] as const) : [];
  const { ttsInput } = useLabels<string>(keys, { ttsInput: { inputValue: plain } });
  return ttsInput?.hasTranslation ? ttsInput.value : plain;
}

/**
 * The themed button for CTAs, icons and filters. A single element handles press, focus and
 * accessibility.
 */
export function Button({
  text,
  label,
  type = ButtonType.PRIMARY,
  disabled: isDisabled,
  focused: hasFocus = false,
  isActive = false,
  isSelected = false,
  isSmall = false,
  fullWidth = false,
  icon,
  activeIcon,
  beforeElement,
  afterElement,
  fontSizeMultiplier = 1,
  textColor,
  borderColor,
  buttonContainerStyle,
  buttonTextStyle,
  style = {},
  accessibilityLabel,
  accessibilityRole = 'button',
  testID,
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  focusableId,
  language: _language,
  ...wrapperProps
}: ButtonProps) {
  const theme = useTheme();
  const containerRef = useRef<ViewInstance>(null);
  useWebAttributes(containerRef, { 'data-focusable': focusableId });
  const plainLabel = accessibilityLabel || (typeof text === 'string' && text) || label || '';
  const spokenLabel = useAccessibilityLabel(plainLabel, isSelected);

  const disabled = isDisabled === true;
  const focused = !disabled && (hasFocus || isActive);
  const { size, iconPadding, justifyContent = 'center' } = style as ElementStyle;
  const scaleMultiplier = getScale(size);
  const styles = getButtonStyles(
    theme,
    type,
    focused,
    disabled,
    isSelected,
    isSmall,
    scaleMultiplier,
    readPadding(iconPadding),
    fontSizeMultiplier,
  );

  const renderText = () => {
    if (!text || isValidElement(text)) return text || null;
    return (
      <QORText
        numberOfLines={2}
        style={[styles.text, !!textColor && { color: textColor }, buttonTextStyle]}
        testID={testID && `${testID}_text`}
      >
        {text}
      </QORText>
    );
  };
  const content = isIconType(type) && icon ? (focused && activeIcon) || icon : renderText();

  return (
    <Wrapper
      {...wrapperProps}
      accessibilityLabel={spokenLabel || undefined}
      accessibilityState={{ disabled, selected: isSelected || undefined }}
      accessible
      disabled={disabled}
      focusable={!disabled}
      role={accessibilityRole}
      style={[styles.touchArea, style as ViewStyle]}
      testID={testID}
    >
      <View
        ref={containerRef}
        style={[
          styles.box,
          { justifyContent: justifyContent as ViewStyle['justifyContent'] },
          fullWidth && { width: '100%' },
          !!borderColor && { borderColor },
          buttonContainerStyle,
        ]}
        testID={testID && `${testID}_container`}
      >
        {beforeElement && cloneElement(beforeElement, { scaleMultiplier })}
        {content}
        {afterElement && cloneElement(afterElement, { scaleMultiplier })}
      </View>
    </Wrapper>
  );
}
