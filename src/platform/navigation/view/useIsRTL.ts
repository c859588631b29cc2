import { useObservable } from '#/lib/useObservable';
import { host } from '../index';

/** The chrome follows the direction that the options of the screens name. */
export const useIsRTL = (): boolean =>
  useObservable(host.tree.front, ({ layout }) => layout?.direction === 'rtl');
