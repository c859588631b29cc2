import type { compose } from 'redux';

interface Hooks {
  __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof compose;
}

/** How a tool that watches the store joins its making; in development only, since it sees all of it. */
export const composeWithTool: typeof compose | undefined = __DEV__
  ? (globalThis as Hooks).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__
  : undefined;
