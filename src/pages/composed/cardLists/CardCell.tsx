import { cloneElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CardTouchable, unspoken } from '#/browse/cards/CardTouchable';
import { extractTextBlocks } from '#/components/accessibility/extractTextBlocks';
import {
  getSeasonEpisodeAccessibilityLabel,
  normalizeTime,
} from '#/components/accessibility/spokenText';
import type { BuiltElement } from '../builtElements';

interface CardCellProps {
  card: BuiltElement<{ animated: boolean }>;
  style?: StyleProp<ViewStyle>;
}

/** Makes a card one touch target with one accessibility label. */
export function CardCell({ card, style }: CardCellProps) {
  const { action, data, onAction } = card.props;
  const texts = extractTextBlocks(data?.attributes?.['content']).join(', ');
  const label = texts || String(action?.data?.['title'] ?? '');
  return (
    <CardTouchable
      label={getSeasonEpisodeAccessibilityLabel(normalizeTime(label))}
      onPress={() => onAction?.(action)}
      style={style}
    >
      <View {...unspoken} style={styles.card}>
        {cloneElement(card, { action: undefined, animated: false })}
      </View>
    </CardTouchable>
  );
}

const styles = StyleSheet.create({ card: { pointerEvents: 'none' } });
