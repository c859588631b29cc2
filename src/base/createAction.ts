export interface Action<Payload = unknown> {
  type: string;
  payload?: Payload;
}

/** Every domain makes its actions here, so that an absent payload is an absent member everywhere. */
export function createAction(type: string): Action<undefined>;
export function createAction<Payload>(type: string, payload: Payload): Action<Payload>;
export function createAction(type: string, payload?: unknown): Action {
  return payload === undefined ? { type } : { type, payload };
}
