import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import type { FixedSizeListProps } from './types';

export function FixedSizeList<Item>({ itemWidth: _, ref, ...props }: FixedSizeListProps<Item>) {
  return <FlashList {...props} ref={ref as Ref<FlashListRef<Item>>} />;
}
