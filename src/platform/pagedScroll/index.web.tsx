import { Children, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { MouseScroll } from '#/platform/mouseScroll';
import { getScrolled } from '#/platform/sideScroll/getScrolled';
import type { PagedScrollProps } from './types';

/** Milliseconds without a scroll event after which scrolling counts as ended. */
const STILL = 120;
/** A touch held between two pages doesn't count as a page change. */
const TOLERANCE = 2;

/** Must be a class: a mouse drag overrides it with an inline style and then clears that. */
const styles = StyleSheet.create({
  pages: { scrollSnapType: 'x mandatory' } as object,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as object,
});

/**
 * CSS scroll snap does the paging. Only scroll events fire, so the page is derived from where they
 * stop.
 */
export function PagedScroll({
  pageWidth,
  pageCount,
  inset = 0,
  offset,
  onRest,
  contentContainerStyle,
  style,
  children,
  ...viewProps
}: PagedScrollProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const distance = getScrolled(nativeEvent);
    offset.set(distance);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const page = Math.min(Math.round(distance / pageWidth), pageCount - 1);
      if (Math.abs(distance - page * pageWidth) <= TOLERANCE) onRest(page);
    }, STILL);
  };

  return (
    <MouseScroll pageWidth={pageWidth}>
      <ScrollView
        {...viewProps}
        contentContainerStyle={[{ paddingHorizontal: inset }, contentContainerStyle]}
        horizontal
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={[styles.pages, style]}
      >
        {Children.map(children, page => (
          <View role={viewProps.role === 'list' ? 'listitem' : undefined} style={styles.page}>
            {page}
          </View>
        ))}
      </ScrollView>
    </MouseScroll>
  );
}
