import { DialogLine } from './DialogLine';

export const line = new DialogLine();
