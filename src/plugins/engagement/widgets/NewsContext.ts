import { createContext } from 'react';

/**
 * Whether a widget's notes are news for a screen reader. What a widget in a list shows from the
 * start is read when it is reached.
 */
export const NewsContext = createContext(true);
