export interface Action<Payload = unknown> {
  type: string;
  payload?: Payload;
}

type PlainAction<Creator> = Creator extends (...args: never[]) => infer Result
  ? Result extends { type: string }
    ? Result
    : never
  : never;

/** The union of the actions that a table of creators returns; thunks are left out. */
export type ActionOf<Creators> = Creators extends unknown
  ? PlainAction<Creators[keyof Creators]>
  : never;

/** An action without a payload has no `payload` property at all. */
export function createAction<Type extends string>(type: Type): { type: Type; payload?: undefined };
export function createAction<Type extends string, Payload>(
  type: Type,
  payload: Payload,
): { type: Type; payload: Payload };
export function createAction(type: string, payload?: unknown): Action {
  return payload === undefined ? { type } : { type, payload };
}
