import { createContext, type ReactNode } from 'react';
import { Dimensions, type DisplayMetrics, useWindowDimensions } from 'react-native';

const Context = createContext<DisplayMetrics>(Dimensions.get('window'));

/** Provides the window size, so that screens re-render on rotation. */
export function DimensionProvider({ children }: { children: ReactNode }) {
  return <Context value={useWindowDimensions()}>{children}</Context>;
}

export const DimensionContext = {
  Context,
  Provider: DimensionProvider,
  Consumer: Context.Consumer,
};
