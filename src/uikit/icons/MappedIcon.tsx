import type { ElementInputs } from '../elements/types';
import { Icon, type IconProps } from './Icon';

/** Draws the icon of a page element. */
export function MappedIcon(inputs: Partial<ElementInputs<IconProps>>) {
  return <Icon {...(inputs as IconProps)} />;
}
