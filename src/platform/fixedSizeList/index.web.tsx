import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { FlatList } from '#/platform/flatList';
import { textDirection } from '#/platform/textDirection';
import { RightToLeftScrollView } from './RightToLeftScrollView';
import type { FixedSizeListProps } from './types';

/**
 * FlashList reads the direction from `I18nManager`, which is always LTR on web, and positions its
 * cells from the left. A horizontal RTL list is therefore a `FlatList`, whose cells are in flow.
 */
export function FixedSizeList<Item>({ itemWidth, ref, ...props }: FixedSizeListProps<Item>) {
  'use no memo';
  if (!props.horizontal || !textDirection.isRTL) {
    return <FlashList {...props} ref={ref as Ref<FlashListRef<Item>>} />;
  }
  const { drawDistance, maintainVisibleContentPosition, style, ...listProps } = props;
  return (
    <FlatList
      {...listProps}
      getItemLayout={(_, index) => ({ index, length: itemWidth, offset: index * itemWidth })}
      keyExtractor={(_, index) => String(index)}
      ref={ref as Ref<FlatList<Item>>}
      renderScrollComponent={scrollProps => <RightToLeftScrollView {...scrollProps} />}
      style={[{ flexGrow: 0 }, style]}
      windowSize={3}
    />
  );
}
