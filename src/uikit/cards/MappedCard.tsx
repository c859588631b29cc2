import { isRecord } from '#/lib/isRecord';
import { toElements } from '../elements/builtElements';
import { isElements, isNumber, isString } from '../elements/guards';
import { omitUnsafeValues, pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { HoverWrapper } from '../hover/HoverWrapper';
import { CardSizeType } from '../theme/vocabulary';
import { Card, type CardProps } from './Card';

type CardAttributes = ElementProps<
  Omit<CardProps, 'style'> & { action?: CMSAction<{ id?: string | number; title?: string }> }
>;

const GUARDS = {
  type: isString,
  sizeType: isString,
  variant: isString,
  startDecorator: isElements,
  headerHorizontalWidthPercentage: isNumber,
  scale: isNumber,
  scaleDuration: isNumber,
  contentStyle: isRecord,
  containerStyle: isRecord,
};

/** Renders a page's card element. */
export function MappedCard(props: CardAttributes) {
  const {
    context,
    data: _data,
    action,
    onAction,
    style = {},
    ...attributes
  } = pickProps(props, GUARDS);
  const { header, content, startDecorator, sizeType, variant } = attributes;
  const title = action?.data?.title;
  const hasContent = Array.isArray(content) && content.length > 0;
  // Screen readers read the text content; an image-only card needs a label.
  const spoken = hasContent
    ? { accessibilityLabel: undefined, accessibilityRole: undefined }
    : {
        accessibilityLabel: isString(title) ? title : undefined,
        accessibilityRole: 'button' as const,
      };
  return (
    <HoverWrapper key={context.key}>
      <Card
        {...attributes}
        {...(omitUnsafeValues(style, GUARDS) as Partial<CardProps>)}
        {...spoken}
        content={toElements(content)}
        hasContent={hasContent}
        header={toElements(header)}
        id={action?.data?.id}
        onPress={action && (() => onAction?.(action))}
        startDecorator={startDecorator}
        sizeType={sizeType ?? CardSizeType.DEFAULT}
        style={style}
        variant={variant || 'default'}
      />
    </HoverWrapper>
  );
}
