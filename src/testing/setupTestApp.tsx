import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { rootReducer } from '#/app/store/rootReducer';
import { type AppStore, setStore } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { builtInRealm } from '#/realm/documents/builtInRealm';
import { clientTheme } from '#/realm/theme/clientTheme';
import { transform } from '#/realm/transformRealm';
import { RealmContext } from '#/theme/RealmContext';

/** Test helper: renders with the real store and the built-in realm, without sagas. */
export function setupTestApp() {
  const realm = transform(builtInRealm, clientTheme, 'en_US');
  DependencyManager.instance = {
    appSettings: realm.appSettings.android,
    realmService: { data: realm, updateFonts: async () => {} },
  } as unknown as DependencyManager;
  const store = legacy_createStore(rootReducer, applyMiddleware(thunk)) as AppStore;
  setStore(store);
  return {
    store,
    render: (element: ReactElement) =>
      render(
        <Provider store={store}>
          <RealmContext.Provider>{element}</RealmContext.Provider>
        </Provider>,
      ),
  };
}
