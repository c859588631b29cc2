import { cloneElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CardTouchable, unspoken } from '#/browse/cards/CardTouchable';
import { getLockLabel } from '#/browse/cards/pieces/PadLock';
import { extractTextBlocks } from '#/components/accessibility/extractTextBlocks';
import {
  getSeasonEpisodeAccessibilityLabel,
  normalizeTime,
} from '#/components/accessibility/spokenText';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ElementType } from '#/uikit/elements/vocabulary';
import { findElement, getAttributes } from '../../engine/elements';
import type { BuiltElement } from '../builtElements';

interface CardCellProps {
  card: BuiltElement<{ animated: boolean }>;
  style?: StyleProp<ViewStyle>;
}

/** What a card shows beside its texts. */
function getStates(card: unknown): (string | undefined)[] {
  const find = (type: ElementType) => findElement(card, ({ $type }) => $type === type);
  const live = find(ElementType.LIVE_INDICATOR);
  const { duration } = getAttributes<{ duration: string }>(live);
  const { accessLevel } = getAttributes<{ accessLevel: string }>(find(ElementType.IMAGE_OVERLAY));
  return [live && getLabel(LABELS.live), duration, getLockLabel(accessLevel)];
}

/** Makes a card one touch target with one accessibility label. */
export function CardCell({ card, style }: CardCellProps) {
  const { action, data, onAction } = card.props;
  const texts = extractTextBlocks(data?.attributes?.['content']).join(', ');
  const title = texts || String(action?.data?.['title'] ?? '');
  const label = [title, ...getStates(data)].filter(Boolean).join(', ');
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
