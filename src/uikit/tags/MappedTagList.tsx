import { isRecord } from '#/lib/isRecord';
import { toElements } from '../elements/builtElements';
import { isElements } from '../elements/guards';
import { parseToNumber } from '../elements/parseToNumber';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { TagList, type TagListProps } from './TagList';

type TagListAttributes = ElementProps<Pick<TagListProps, 'tags' | 'separator' | 'containerStyles'>>;

const GUARDS = {
  separator: (value: unknown) => !value || isElements(value),
  containerStyles: isRecord,
};

/** Renders a page's tag list element. */
export function MappedTagList(props: TagListAttributes) {
  const { context, style = {}, tags, separator, containerStyles } = pickProps(props, GUARDS);
  return (
    <TagList
      containerStyles={containerStyles}
      gap={parseToNumber(style['gap'])}
      marginTop={Number(style['marginTop']) || undefined}
      separator={separator}
      tags={toElements(tags)}
      testID={`${context.key}-mapped-tag-list`}
    />
  );
}
