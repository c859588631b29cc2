import { createContext, type ReactNode } from 'react';

export interface CardState {
  /** Whether a pointer or the focus rests on the card. */
  isActive?: boolean;
  id?: string | number;
}

/** What a card tells everything that is drawn inside it. */
export const CardContext = createContext<CardState>({});

export function CardContextProvider({
  value,
  children,
}: {
  value: CardState;
  children?: ReactNode;
}) {
  return <CardContext.Provider value={value}>{children}</CardContext.Provider>;
}
