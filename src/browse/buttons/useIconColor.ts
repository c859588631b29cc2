import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/** An explicit `fill` wins; otherwise a selected button uses the realm's primary colour. */
export function useIconColor(fill: string | undefined, selected: boolean): string {
  const primary = useRealm()?.theme.colors.primary;
  return fill ?? (selected && primary ? primary : Style.GREY_COLOR);
}
