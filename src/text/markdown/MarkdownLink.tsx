import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import { QORText } from '../QORText';

interface MarkdownLinkProps {
  label: string;
  onPress?: () => void;
  style?: TextStyle;
  children?: ReactNode;
}

/**
 * Browsers activate a link by keyboard only if it has an `href`, which this one must never have.
 */
const byKeyboard = (press: () => void): object => ({
  tabIndex: 0,
  onKeyDown: ({ key }: { key: string }) => {
    if (key === 'Enter') press();
  },
});

export function MarkdownLink({ label, onPress, style, children }: MarkdownLinkProps) {
  return (
    <QORText
      {...(onPress && byKeyboard(onPress))}
      accessibilityLabel={label}
      accessible
      onPress={onPress}
      role="link"
      style={style}
    >
      {children}
    </QORText>
  );
}
