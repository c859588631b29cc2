import { DialogQueue } from './DialogQueue';

export const dialogQueue = new DialogQueue();
