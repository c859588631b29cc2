import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';

/** Tells the sheet how far its list is scrolled: it can be pulled down only from the top. */
export const SheetScrollContext = createContext<((offset: number) => void) | undefined>(undefined);

/** The scrolling part of a filter or sort sheet; it shrinks to fit the sheet. */
export function OptionScroll({ children }: { children: ReactNode }) {
  const onScrollY = useContext(SheetScrollContext);
  return (
    <PullScrollView
      onScroll={({ nativeEvent }) => onScrollY?.(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
    >
      {children}
    </PullScrollView>
  );
}

const styles = StyleSheet.create({ scroll: { flexGrow: 0, flexShrink: 1 } });
