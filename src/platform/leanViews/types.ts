import type { ReactNode, Ref } from 'react';
import type { PressableProps, TextStyle, ViewInstance, ViewStyle } from 'react-native';

/** Cached by identity, so pass the same objects on every render; what varies goes in `frame`. */
export type StableStyles<Style> = readonly (Style | false | undefined)[];

export type Frame = Partial<Record<'left' | 'top' | 'width' | 'height', number>>;

export interface LeanViewProps {
  styles: StableStyles<ViewStyle>;
  frame?: Frame;
  testID?: string;
  children?: ReactNode;
}

export interface LeanTextProps {
  styles: StableStyles<TextStyle>;
  isRTL: boolean;
  /**
   * The width that the text can take. It lets a browser truncate without a clip, which costs more to
   * paint than the text.
   */
  room?: number;
  /** Phones only. */
  maxFontSizeMultiplier?: number;
  children?: string;
}

export interface LeanButtonProps
  extends LeanViewProps,
    Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction' | 'tabIndex'> {
  label: string;
  pressedStyle?: ViewStyle;
  onPress(): void;
  onFocus?: () => void;
  onBlur?: () => void;
  ref?: Ref<ViewInstance>;
}
