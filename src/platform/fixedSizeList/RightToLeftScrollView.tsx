import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

interface Scroller {
  scrollTo(target: { x?: number; animated?: boolean }): void;
  getScrollableNode(): unknown;
}

/** Browsers' RTL scroll offsets are negative; lists expect the distance from the first item. */
export function RightToLeftScrollView({
  onScroll,
  ref,
  ...props
}: ScrollViewProps & { ref?: Ref<Scroller> }) {
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => ({
    scrollTo: ({ x = 0, animated }) => scroller.current?.scrollTo({ x: -x, animated }),
    getScrollableNode: () => scroller.current?.getScrollableNode(),
  }));
  return (
    <ScrollView
      {...props}
      onScroll={event => {
        const { x, y } = event.nativeEvent.contentOffset;
        const nativeEvent = { ...event.nativeEvent, contentOffset: { x: Math.abs(x), y } };
        onScroll?.({ ...event, nativeEvent });
      }}
      ref={scroller}
    />
  );
}
