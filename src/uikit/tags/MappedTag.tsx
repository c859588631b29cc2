import { isElements, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { Tag, type TagProps } from './Tag';

const GUARDS = { text: isElements, icon: isElements };
const STYLE_GUARDS = { color: isString, borderColor: isString };

/** Renders a page's tag element. */
export function MappedTag(props: ElementProps<Pick<TagProps, 'text' | 'icon' | 'type'>>) {
  const { text, icon, type, style } = pickProps(props, GUARDS);
  const { color, borderColor } = pickValid<Record<string, string>>(style, STYLE_GUARDS);
  return <Tag color={color} icon={icon} outlineColor={borderColor} text={text} type={type} />;
}
