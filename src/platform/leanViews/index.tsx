/** Views with few features, for grids that mount hundreds of them a second while scrolling. */
import { Pressable, Text, View, type ViewStyle } from 'react-native';
import type { LeanButtonProps, LeanTextProps, LeanViewProps } from './types';

const RIGHT_TO_LEFT = { writingDirection: 'rtl' } as const;

/** Native views are laid out and painted independently of one another already. */
export const containedBox: ViewStyle = {};

/** It doesn't anchor absolutely positioned children unless its style has a `position`. */
export const LeanView = ({ styles, frame, ...view }: LeanViewProps) => (
  <View {...view} style={[...styles, frame]} />
);

/** A single line, truncated with an ellipsis. Not a component, to spare React one for each text. */
export const renderLeanText = ({ styles, isRTL, room: _, ...text }: LeanTextProps) => (
  <Text {...text} numberOfLines={1} style={[...styles, isRTL && RIGHT_TO_LEFT]} />
);

export const LeanButton = ({ styles, frame, label, pressedStyle, ...button }: LeanButtonProps) => (
  <Pressable
    {...button}
    aria-label={label}
    role="button"
    style={({ pressed }) => [...styles, frame, pressed && pressedStyle]}
  />
);
