import { useRealm } from './RealmContext';
import { Style } from './Style';

/** The realm's background colour, or black before the realm has loaded. */
export function useBackgroundColor(): string {
  return useRealm()?.theme.colors.background || Style.BLACK_COLOR;
}
