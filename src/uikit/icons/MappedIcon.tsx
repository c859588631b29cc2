import { isNumber, isString } from '../elements/guards';
import { omitUnsafeValues } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { Icon, type IconProps } from './Icon';

const GUARDS = { icon: isString, color: isString, size: isNumber, scaleMultiplier: isNumber };

/** Renders a page's icon element. */
export function MappedIcon(props: Partial<ElementProps<IconProps>>) {
  return <Icon {...(omitUnsafeValues(props, GUARDS) as IconProps)} />;
}
