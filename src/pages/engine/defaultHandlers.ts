import { ActionType } from '#/uikit/elements/vocabulary';
import type { ActionHandler } from './types';

const doNothing: ActionHandler = () => undefined;

/** Any page may emit any action except download, which only a video page offers. */
export const DEFAULT_HANDLERS: Readonly<Record<string, ActionHandler>> = Object.fromEntries(
  Object.values(ActionType)
    .filter(type => type !== ActionType.DOWNLOAD)
    .map(type => [type, doNothing]),
);
