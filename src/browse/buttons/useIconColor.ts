import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/** A colour of its own wins; else a selected button stands out in the realm's. */
export function useIconColor(fill: string | undefined, selected: boolean): string {
  const primary = useRealm()?.theme.colors.primary;
  return fill ?? (selected && primary ? primary : Style.GREY_COLOR);
}
