import { type RefObject, useEffect, useMemo, useRef } from 'react';
import {
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { LeanView } from '../leanViews';
import type { ScrollFollowerProps, ScrollLink, StickyLeftProps, StickyProps } from './types';

type ScrollTimelineClass = new (options: { source: Element; axis: 'x' }) => AnimationTimeline;

const styles = StyleSheet.create({
  // `hidden` would make the view a scroll container, to which sticky children would then stick.
  // On one axis only, because a rounded clip around a sticky child is slow to composite.
  clip: { overflowX: 'clip' } as object,
  sticky: { position: 'sticky' } as object,
});

export const clipStyle: ViewStyle = styles.clip;

export const useScrollLink = (
  scrollView: RefObject<ScrollViewInstance | null>,
  _initialOffset: number,
): ScrollLink => useMemo(() => ({ scrollView }), [scrollView]);

export const StickyTop = ({ inset, style, children }: StickyProps) => (
  <View style={[style, styles.sticky, { top: inset }]}>{children}</View>
);

export const StickyLeft = ({ inset, isIdle, style, children }: StickyLeftProps) => (
  <LeanView frame={isIdle ? undefined : { left: inset }} styles={[style, !isIdle && styles.sticky]}>
    {children}
  </LeanView>
);

/** A scroll timeline runs on the compositor; the scroll listener that replaces it lags a frame. */
export function ScrollFollower({ link, range, style, children }: ScrollFollowerProps) {
  const own = useRef<ViewInstance & HTMLElement>(null);
  useEffect(() => {
    const view = own.current;
    const source = link.scrollView.current as HTMLElement | null;
    if (!view || !source) return undefined;
    const { ScrollTimeline } = globalThis as { ScrollTimeline?: ScrollTimelineClass };
    if (ScrollTimeline) {
      const animation = view.animate(
        { transform: ['translateX(0)', `translateX(${-range}px)`] },
        { timeline: new ScrollTimeline({ source, axis: 'x' }), fill: 'both' },
      );
      return () => animation.cancel();
    }
    const update = () => view.style.setProperty('transform', `translateX(${-source.scrollLeft}px)`);
    update();
    source.addEventListener('scroll', update, { passive: true });
    return () => source.removeEventListener('scroll', update);
  }, [link, range]);
  return (
    <View ref={own} style={style}>
      {children}
    </View>
  );
}
