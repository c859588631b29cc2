import { createContext, memo, type ReactNode, useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { AppSelectors } from '#/base/state/app/selectors';
import type { RootState } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import type { RealmData } from '#/realm/types';

const Context = createContext<RealmData | undefined>(DependencyManager.getRealmData());

interface ProviderProps {
  /** The selected locale, such as "en_US". */
  languageKey: string;
  /** The first screen renders before the realm has loaded, and re-renders once it has. */
  isRealmLoading?: boolean;
  children?: ReactNode;
}

/** Provides the realm and updates its fonts for the selected language. */
export const ProviderPure = memo(function RealmProviderPure({
  languageKey,
  isRealmLoading = false,
  children,
}: ProviderProps) {
  // The realm isn't a prop, so the React Compiler would cache it from the first render.
  'use no memo';
  useEffect(() => {
    if (isRealmLoading) return;
    const [code = '', region = ''] = languageKey.split('_');
    DependencyManager.updateRealmFonts(code, region);
  }, [languageKey, isRealmLoading]);
  return <Context.Provider value={DependencyManager.getRealmData()}>{children}</Context.Provider>;
});

const getIsRealmLoading = (state: RootState): boolean =>
  AppSelectors.getState(state).dependencyManagerIsLoading;

/** Wraps every registered screen, so screens don't need their own provider. */
export function RealmProvider({ children }: { children?: ReactNode }) {
  const languageKey = useSelector(LanguageSelectors.getLanguage);
  const isRealmLoading = useSelector(getIsRealmLoading);
  return (
    <ProviderPure isRealmLoading={isRealmLoading} languageKey={languageKey}>
      {children}
    </ProviderPure>
  );
}

export const RealmContext = { Provider: RealmProvider, Context, Consumer: Context.Consumer };

export function useRealm(): RealmData | undefined {
  return useContext(Context);
}
