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

/** Without a scroll event for so long, in milliseconds, it stands still. */
const STILL = 120;
/** A finger that rests between two pages has not turned to one. */
const TOLERANCE = 2;

/** As a class: a drag with the mouse lays a style of its own over it, and takes that away again. */
const styles = StyleSheet.create({
  pages: { scrollSnapType: 'x mandatory' } as object,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as object,
});

/** The browser keeps to the pages, and tells only of scrolling: where that ends is the page. */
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

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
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
        onScroll={follow}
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
