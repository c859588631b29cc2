import { createContext, type RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { Emitter } from '#/lib/Emitter';
import { Observable } from '#/lib/Observable';

/** A page's vertical scroll position, for a row so tall that it virtualises its own content. */
export class PageScroll {
  readonly offset = new Observable(0);
  /** The content changed size, so rows may have moved. */
  readonly resized = new Emitter();
  readonly scrollView: RefObject<ScrollViewInstance | null> = { current: null };

  readonly attach = (scrollView: ScrollViewInstance | null): void => {
    this.scrollView.current = scrollView;
  };

  readonly onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void =>
    this.offset.set(nativeEvent.contentOffset.y);
}

export const PageScrollContext = createContext({
  page: new PageScroll(),
  /** The page starts behind the transparent top bar. */
  isBehindTopBar: false,
});
