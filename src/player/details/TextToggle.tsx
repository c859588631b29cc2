import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, type TextStyle } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { device } from '#/platform/device';
import { READING_FONT_SCALE } from '#/text/FontScaleContext';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { estimateFirstLines, foldText, getReserve } from './foldText';

interface TextToggleProps {
  /** Number of lines shown while collapsed. */
  numberOfLines: number;
  /** `lineHeight` is used to count the lines. */
  style: TextStyle & { lineHeight: number };
  children: string;
}

/** A long text that stays collapsed until pressed. */
export function TextToggle({ numberOfLines, style, children: text }: TextToggleProps) {
  const [folded, setFolded] = useState<string>();
  const [isExpanded, setIsExpanded] = useState(false);
  const reserve = getReserve(getLabel(LABELS.showMore));
  const measure = (firstLines: string) => setFolded(foldText(text, firstLines, reserve));

  if (!folded) {
    // Web has no `onTextLayout`, so the lines are estimated from the height.
    const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
      const lineCount = Math.round(nativeEvent.layout.height / style.lineHeight);
      measure(estimateFirstLines(text, lineCount, numberOfLines));
    };
    return (
      <QORText
        onLayout={device.isBrowser ? onLayout : undefined}
        onTextLayout={({ nativeEvent: { lines } }) =>
          measure(
            lines
              .slice(0, numberOfLines)
              .map(line => line.text)
              .join(''),
          )
        }
        maxFontSizeMultiplier={READING_FONT_SCALE}
        style={style}
      >
        {text}
      </QORText>
    );
  }
  return (
    <Touchable
      activeOpacity={1}
      aria-expanded={isExpanded}
      onPress={() => setIsExpanded(!isExpanded)}
    >
      <QORText maxFontSizeMultiplier={READING_FONT_SCALE} style={style}>
        {isExpanded ? `${text} ` : `${folded.trim()}... `}
        <QORText maxFontSizeMultiplier={READING_FONT_SCALE} style={styles.switch}>
          {getLabel(isExpanded ? LABELS.showLess : LABELS.showMore)}
        </QORText>
      </QORText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ switch: { color: Style.WHITE_COLOR } });
