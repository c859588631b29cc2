import {
  type ComponentType,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useRef,
} from 'react';
import {
  type FlexStyle,
  type Role,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { QORText } from '#/components/QORText';
import { useLabels } from '#/labels/useLabels';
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
  /** Spoken where there is neither a label of its own nor a text. */
  label?: string;
  type?: ButtonType | (string & {});
  focused?: boolean;
  /** Set by what stands around the button while a pointer rests there. */
  isActive?: boolean;
  isSelected?: boolean;
  isSmall?: boolean;
  fullWidth?: boolean;
  /** The content of a button that is only an icon. */
  icon?: ReactNode;
  activeIcon?: ReactNode;
  beforeElement?: ScalableElement;
  afterElement?: ScalableElement;
  fontSizeMultiplier?: number;
  textColor?: string;
  borderColor?: string;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** `size`, `iconPadding` and `justifyContent` shape the button, the rest what stands around it. */
  style?: ViewStyle | ElementStyle;
  accessibilityRole?: Role;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
  /** In a browser: the name by which the page's own focus handling finds the button. */
  focusableId?: string;
  language?: string;
}

const isIconType = (type: string): boolean => type.startsWith('icon-');

/** An icon's padding may be 0, which is why an unreadable one is told from it. */
function readPadding(padding: unknown): number | undefined {
  const isGiven = padding !== undefined && padding !== '' && !Number.isNaN(Number(padding));
  return isGiven ? Number(padding) : undefined;
}

/** In a browser nothing else says of a button that it is selected. */
function useSpokenLabel(plain: string, isSelected: boolean): string {
  const keys = isWebOnly && isSelected ? (['ttsInput'] as const) : [];
  const { ttsInput } = useLabels<string>(keys, { ttsInput: { inputValue: plain } });
  return ttsInput?.hasTranslation ? ttsInput.value : plain;
}

/** The themed button for calls to action, icons and filters. Everything that is pressed, focused and spoken is one element. */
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
  const containerRef = useRef<View>(null);
  useWebAttributes(containerRef, { 'data-focusable': focusableId });
  const plainLabel = accessibilityLabel || (typeof text === 'string' && text) || label || '';
  const spokenLabel = useSpokenLabel(plainLabel, isSelected);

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

  const drawText = () => {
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
  const content = isIconType(type) && icon ? (focused && activeIcon) || icon : drawText();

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
          { justifyContent: justifyContent as FlexStyle['justifyContent'] },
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
