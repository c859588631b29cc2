import { useRealm } from './RealmContext';
import { Style } from './Style';

/** The realm's background; the first screen is drawn before there is one. */
export function useBackgroundColor(): string {
  return useRealm()?.theme.colors.background || Style.BLACK_COLOR;
}
