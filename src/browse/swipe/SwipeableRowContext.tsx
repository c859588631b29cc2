import { createContext, type ReactNode, useState } from 'react';

interface OpenedRow {
  openedIndex?: number;
  setOpenedIndex: (index?: number) => void;
}

const Context = createContext<OpenedRow>({ setOpenedIndex: () => {} });

function Provider({ children }: { children?: ReactNode }) {
  const [openedIndex, setOpenedIndex] = useState<number>();
  return <Context.Provider value={{ openedIndex, setOpenedIndex }}>{children}</Context.Provider>;
}

/** Tracks the open row of a list; only one row per provider is open at a time. */
export const SwipeableRowContext = { Provider, Context, Consumer: Context.Consumer };
