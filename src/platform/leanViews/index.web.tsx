/**
 * Plain elements. The views of react-native-web resolve their styles on every render, register with
 * the responder system and each get a paint layer, which together cost more than the element.
 */
import { type CSSProperties, type Ref, useState } from 'react';
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { truncateText } from './truncateText';
import type { LeanButtonProps, LeanTextProps, LeanViewProps } from './types';

type Resolved = [className: string, inline: CSSProperties | null];

/** In react-native-web, `StyleSheet` is also the function that resolves styles. */
const resolve = weakMapMemoize((...styles: unknown[]) =>
  (StyleSheet as unknown as (styles: unknown[]) => Resolved)(styles),
);

const base = StyleSheet.create({
  view: {
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    boxSizing: 'border-box',
    minWidth: 0,
    borderStyle: 'solid',
    borderWidth: 0,
  },
  button: { padding: 0, backgroundColor: 'transparent', cursor: 'pointer', userSelect: 'none' },
  text: {
    flexShrink: 0,
    minWidth: 0,
    maxWidth: '100%',
    boxSizing: 'border-box',
    fontFamily: 'System',
    whiteSpace: 'nowrap',
  } as object,
  // Unlike `hidden`, `clip` needs no paint layer.
  truncated: { overflowX: 'clip', textOverflow: 'ellipsis' } as object,
  contained: { contain: 'strict' } as object,
});

/**
 * For a view whose size doesn't depend on its content, which it clips. The browser then reuses its
 * layout and paint when a sibling mounts.
 */
export const containedBox: ViewStyle = base.contained;

export function LeanView({ styles, frame, testID, children }: LeanViewProps) {
  const [className, inline] = resolve(base.view, ...styles);
  return (
    <div className={className} data-testid={testID} style={{ ...inline, ...frame }}>
      {children}
    </div>
  );
}

const getFont = weakMapMemoize((...styles: (TextStyle | false | undefined)[]) =>
  StyleSheet.flatten(styles),
);

export function renderLeanText({ styles, isRTL, room, children = '' }: LeanTextProps) {
  const text =
    room === undefined ? undefined : truncateText(children, getFont(...styles) ?? {}, room);
  const isClipped = text === undefined && base.truncated;
  const [className, inline] = resolve(base.text, isClipped, ...styles);
  return (
    <div className={className} dir={isRTL ? 'rtl' : undefined} style={inline ?? undefined}>
      {text ?? children}
    </div>
  );
}

export function LeanButton(props: LeanButtonProps) {
  const { styles, frame, label, pressedStyle, tabIndex, testID, ref, children } = props;
  const [isPressed, setPressed] = useState(false);
  const [className, inline] = resolve(base.view, base.button, ...styles, isPressed && pressedStyle);
  const release = () => setPressed(false);
  return (
    <button
      aria-label={label}
      className={className}
      data-testid={testID}
      onBlur={props.onBlur}
      onClick={props.onPress}
      onFocus={props.onFocus}
      onPointerDown={() => setPressed(true)}
      onPointerLeave={release}
      onPointerUp={release}
      ref={ref as Ref<HTMLButtonElement>}
      style={{ ...inline, ...frame }}
      tabIndex={tabIndex}
      type="button"
    >
      {children}
    </button>
  );
}
