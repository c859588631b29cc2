import { Arrow } from './Arrow';

/** The base arrow already points left. */
export const ArrowLeft = Arrow;
