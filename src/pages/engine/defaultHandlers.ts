import { ActionType } from '#/uikit/elements/vocabulary';
import type { ActionHandler } from './types';

const doNothing: ActionHandler = () => undefined;

/** Every action but a download, which only a video's page offers, may be reported anywhere. */
export const DEFAULT_HANDLERS: Readonly<Record<string, ActionHandler>> = Object.fromEntries(
  Object.values(ActionType)
    .filter(type => type !== ActionType.DOWNLOAD)
    .map(type => [type, doNothing]),
);
