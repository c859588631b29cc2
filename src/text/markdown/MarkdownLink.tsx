import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import { getLinkProps } from '#/platform/form';
import { QORText } from '../QORText';

interface MarkdownLinkProps {
  label: string;
  onPress?: () => void;
  style?: TextStyle;
  children?: ReactNode;
}

export function MarkdownLink({ label, onPress, style, children }: MarkdownLinkProps) {
  return (
    <QORText
      {...(onPress ? getLinkProps(onPress) : { role: 'link' })}
      accessibilityLabel={label}
      accessible
      style={style}
    >
      {children}
    </QORText>
  );
}
