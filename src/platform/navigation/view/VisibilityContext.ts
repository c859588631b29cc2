import { createContext } from 'react';

/** False inside whatever is out of sight. */
export const VisibilityContext = createContext(true);
