import { createContext, type ReactNode } from 'react';

export interface CardState {
  /** Whether the card is hovered or focused. */
  isActive?: boolean;
  id?: string | number;
}

/** Provides the card's state to its descendants. */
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
