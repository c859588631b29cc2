import { omitUnsafeValues, pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { HoverWrapper } from '../hover/HoverWrapper';
import { CardSizeType } from '../theme/vocabulary';
import { Card, type CardProps } from './Card';

type CardAttributes = ElementProps<
  Omit<CardProps, 'style'> & { action?: CMSAction<{ id?: string | number; title?: string }> }
>;

/** Renders a page's card element. */
export function MappedCard(props: CardAttributes) {
  const { context, data: _data, action, onAction, style = {}, ...attributes } = pickProps(props);
  const { header, content, startDecorator, sizeType, variant } = attributes;
  const hasContent = Array.isArray(content) && content.length > 0;
  // Screen readers read the text content; an image-only card needs a label.
  const spoken = hasContent
    ? { accessibilityLabel: undefined, accessibilityRole: undefined }
    : { accessibilityLabel: action?.data?.title, accessibilityRole: 'button' as const };
  return (
    <HoverWrapper key={context.key}>
      <Card
        {...attributes}
        {...(omitUnsafeValues(style) as Partial<CardProps>)}
        {...spoken}
        content={content}
        hasContent={hasContent}
        header={header}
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
