import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { RemoteConfigProvider } from '#/analytics/RemoteConfigContext';
import { isIos } from '#/base/deviceType';
import type { AppStore } from '#/base/store';
import { ErrorState } from '#/components/ErrorState';
import { LabelsContext } from '#/labels/LabelsContext';
import { LanguageSelectors } from '#/labels/language/selectors';
import { getCMSTheme } from '#/pages/getCMSTheme';
import { navigation } from '#/platform/navigation';
import type { HostProps, ScreenComponent, ScreenProps } from '#/platform/navigation/types';
import { SafeArea } from '#/platform/safeArea';
import { DimensionProvider } from '#/theme/DimensionContext';
import { RealmProvider, useRealm } from '#/theme/RealmContext';
import { ThemeProvider } from '#/uikit/theme/ThemeProvider';
import { getFeatureScreens } from './getFeatureScreens';
import { screenTable } from './screenTable';

type WrapperProps = ScreenProps & HostProps;

/** On Android the window already excludes the system bars. */
function SafeAreaProviderWrapper({ children }: { children: ReactNode }) {
  return isIos ? <SafeArea>{children}</SafeArea> : children;
}

function ThemedScreen({ Screen, props }: { Screen: ScreenComponent; props: WrapperProps }) {
  const realm = useRealm();
  if (!realm) return null;
  return (
    <ThemeProvider theme={getCMSTheme(realm)}>
      <Screen {...props} />
    </ThemeProvider>
  );
}

/** Wraps every root component (screen, overlay or top-bar button) in the same providers. */
export function withProviders(Screen: ScreenComponent, store: AppStore): ScreenComponent {
  return function ProvidedScreen(props: WrapperProps) {
    const { translations } = LanguageSelectors.getState(store.getState());
    return (
      <SafeAreaProviderWrapper>
        <RemoteConfigProvider>
          <DimensionProvider>
            <Provider store={store}>
              <LabelsContext.Provider value={{ activeLocale: '', labels: translations }}>
                <RealmProvider>
                  <ThemedScreen Screen={Screen} props={props} />
                </RealmProvider>
              </LabelsContext.Provider>
            </Provider>
          </DimensionProvider>
        </RemoteConfigProvider>
      </SafeAreaProviderWrapper>
    );
  };
}

/** Registers all screens with the navigation host. Call it once, before showing any. */
export function registerScreens(store: AppStore): void {
  navigation.registerErrorView(withProviders(ErrorState, store));
  for (const [name, load] of Object.entries({ ...getFeatureScreens(), ...screenTable })) {
    navigation.registerScreen(name, () => withProviders(load(), store), load);
  }
}
