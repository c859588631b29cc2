import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

export type FixedSizeListRef = Pick<FlashListRef<unknown>, 'scrollToOffset'>;

type ListProp =
  | 'data'
  | 'drawDistance'
  | 'extraData'
  | 'initialScrollIndex'
  | 'ListFooterComponent'
  | 'maintainVisibleContentPosition'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'style';

export interface FixedSizeListProps<Item>
  extends Omit<ScrollViewProps, ListProp>,
    Pick<FlashListProps<Item>, ListProp> {
  itemWidth: number;
  renderItem: (info: { item: Item; index: number }) => ReactElement;
  ref?: Ref<FixedSizeListRef>;
}
