import { DialogQueue } from './DialogQueue';

export const line = new DialogQueue();
