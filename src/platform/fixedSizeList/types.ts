import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

export type FixedSizeListRef = Pick<FlashListRef<unknown>, 'scrollToOffset'>;

type ListProp =
  'drawDistance' | 'extraData' | 'initialScrollIndex' | 'maintainVisibleContentPosition' | 'style';

export interface FixedSizeListProps<Item>
  extends Omit<ScrollViewProps, ListProp>,
    Pick<FlashListProps<Item>, ListProp> {
  data: readonly Item[];
  initialScrollIndex?: number;
  itemWidth: number;
  ListFooterComponent?: ReactElement;
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  renderItem: (info: { item: Item; index: number }) => ReactElement;
  ref?: Ref<FixedSizeListRef>;
}
