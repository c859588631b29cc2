import { createContext, type ReactNode } from 'react';
import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';

const Context = createContext<ScaledSize>(Dimensions.get('window'));

/** Follows the window's size, so that a screen draws anew when the device is turned. */
export function DimensionProvider({ children }: { children: ReactNode }) {
  return <Context value={useWindowDimensions()}>{children}</Context>;
}

export const DimensionContext = {
  Context,
  Provider: DimensionProvider,
  Consumer: Context.Consumer,
};
