import type { compose } from 'redux';

interface Hooks {
  __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: typeof compose;
}

/** The Redux DevTools `compose`; development only, since it exposes the whole store. */
export const composeWithDevTools: typeof compose | undefined = __DEV__
  ? (globalThis as Hooks).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__
  : undefined;
