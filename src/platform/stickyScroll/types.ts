import type { ReactNode, RefObject } from 'react';
import type { ScrollViewInstance, StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Connects views to a scroll view's position without a round trip through JavaScript. */
export interface ScrollLink {
  scrollView: RefObject<ScrollViewInstance | null>;
  /** Phones only. */
  offset?: SharedValue<number>;
}

interface LinkedProps {
  link: ScrollLink;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export interface StickyProps extends LinkedProps {
  /** The distance from the scroll view's edge at which the view sticks. */
  inset: number;
  /** The view's position in the scroll content. */
  position: number;
  /** How far it can move before it reaches the end of its parent. */
  travel: number;
}

export interface StickyLeftProps extends StickyProps {
  /** A style sheet entry. */
  style: ViewStyle;
  /** It is far from the edge, so it needs no worklet per frame, or in the browser no layer. */
  isIdle?: boolean;
}

export interface ScrollFollowerProps extends LinkedProps {
  /** The scroll view's largest offset. */
  range: number;
}
