import { useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform, type TextLayoutEvent } from 'react-native';

const isWeb = Platform.OS === 'web';
const FALLBACK_LINE_HEIGHT = 14;

export const shouldClipText = (lines: readonly unknown[], count: number): boolean =>
  lines.length > count;

/** Removes zero-width characters and direction marks. */
export const sanitizeText = (text: string): string =>
  text.replace(/[\u200B-\u200F\u202A-\u202E]/g, '');

const countCharacters = (text: string) => sanitizeText(text).replace(/\s/g, '').length;
const joinLines = (lines: readonly { text: string }[]) => lines.map(line => line.text).join('');

interface ExpandedTextOptions {
  text: string;
  /** 0 turns collapsing off. */
  expandNumberOfLines: number;
}

/** The state of one collapsable text. Native clips it at a measured line; the web clamps it. */
export function useExpandedText({ text, expandNumberOfLines }: ExpandedTextOptions) {
  const [isExpanded, setExpanded] = useState(false);
  const [shouldTruncate, setShouldTruncate] = useState(false);
  const [clippedText, setClippedText] = useState<string>();
  const measuredWidth = useRef<number>(undefined);

  const handleTextLayout = ({ nativeEvent: { lines } }: TextLayoutEvent) => {
    // A layout of the clipped text says nothing about the full text.
    const isFullText = countCharacters(joinLines(lines)) >= countCharacters(text);
    if (isWeb || !expandNumberOfLines || !isFullText) return;
    const overflows = shouldClipText(lines, expandNumberOfLines);
    setShouldTruncate(overflows);
    // Trimmed, because a trailing line break would add an empty line.
    const visible = joinLines(lines.slice(0, expandNumberOfLines))
      .replace(/^\u200F/, '')
      .trimEnd();
    setClippedText(overflows ? visible : undefined);
  };

  const handleLayout = ({
    nativeEvent,
    lineHeight,
  }: LayoutChangeEvent & { lineHeight?: number }) => {
    const { width, height } = nativeEvent.layout;
    if (!isWeb) {
      const previousWidth = measuredWidth.current ?? width;
      measuredWidth.current = width;
      if (Math.abs(width - previousWidth) >= 1) setClippedText(undefined);
    } else if (expandNumberOfLines && !isExpanded) {
      const { target } = nativeEvent as { target?: { scrollHeight?: number } };
      const hiddenHeight = (target?.scrollHeight ?? 0) - height;
      setShouldTruncate(hiddenHeight > (lineHeight ?? FALLBACK_LINE_HEIGHT) / 2);
    }
  };

  return {
    isExpanded,
    shouldTruncate,
    text: isExpanded ? text : (clippedText ?? text),
    numberOfLines: isWeb && !isExpanded ? expandNumberOfLines : undefined,
    toggleExpanded: () => setExpanded(wasExpanded => !wasExpanded),
    handleTextLayout,
    handleLayout,
  };
}
