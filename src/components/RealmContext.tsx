import { createContext, memo, type ReactNode, useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { LanguageSelectors } from '#/labels/language/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import type { RealmData } from '#/realm/types';

const Context = createContext<RealmData | undefined>(DependencyManager.getRealmData());

interface ProviderProps {
  /** The selected locale, such as "en_US". */
  languageKey: string;
  children?: ReactNode;
}

/** Hands down the realm, whose fonts follow the selected language. */
export const ProviderPure = memo(function RealmProviderPure({
  languageKey,
  children,
}: ProviderProps) {
  // The realm is no input, so the compiler would keep the one of the first drawing.
  'use no memo';
  useEffect(() => {
    const [code = '', region = ''] = languageKey.split('_');
    DependencyManager.updateRealmFonts(code, region);
  }, [languageKey]);
  return <Context.Provider value={DependencyManager.getRealmData()}>{children}</Context.Provider>;
});

/** Stands around every registered screen, so a screen never brings its own. */
export function RealmProvider({ children }: { children?: ReactNode }) {
  const languageKey = useSelector(LanguageSelectors.getLanguage);
  return <ProviderPure languageKey={languageKey}>{children}</ProviderPure>;
}

export const RealmContext = { Provider: RealmProvider, Context, Consumer: Context.Consumer };

export function useRealm(): RealmData | undefined {
  return useContext(Context);
}
