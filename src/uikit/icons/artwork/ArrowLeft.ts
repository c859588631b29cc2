import { Arrow } from './Arrow';

/** An arrow points to the left unless its name says otherwise. */
export const ArrowLeft = Arrow;
