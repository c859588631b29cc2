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

/** Which row of a list is open; the rows below one provider are open one at a time. */
export const SwipeableRowContext = { Provider, Context, Consumer: Context.Consumer };
