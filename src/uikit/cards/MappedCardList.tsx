import type { ViewStyle } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { isRecord } from '#/lib/isRecord';
import { Button } from '../buttons/Button';
import { toElements } from '../elements/builtElements';
import { isNumber, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, type ElementText, useElementText } from '../elements/useElementText';
import { HoverWrapper } from '../hover/HoverWrapper';
import { CardList, type CardListProps } from './CardList';
import { CardListType } from './CardListType';

/** `emptyTitle` and `emptyDescription` are label keys here. */
type CardListAttributes = ElementProps<
  Omit<CardListProps, 'style' | 'button'> & {
    actions?: { next?: ElementText & { action?: CMSAction } };
  }
>;

const GUARDS = {
  actions: isRecord,
  emptyTitle: isString,
  emptyDescription: isString,
  query: isString,
  gap: isNumber,
};

/** Renders a page's card list element. */
export function MappedCardList(props: CardListAttributes) {
  const { actions, onAction, emptyTitle, emptyDescription, ...listProps } = pickProps(
    props,
    GUARDS,
  );
  const next = actions?.next;
  const titleKey = emptyTitle || 'noContentAvailable';
  const labels = useLabels([titleKey, emptyDescription, 'loadMoreButtonAnnouncement']);
  const buttonText = useElementText(pickValid(next, ELEMENT_TEXT_GUARDS));
  const button = listProps.type === CardListType.GRID && next && (
    <HoverWrapper>
      <Button
        accessibilityLabel={labels['loadMoreButtonAnnouncement']?.value}
        onPress={() => onAction?.(next.action)}
        text={buttonText}
      />
    </HoverWrapper>
  );
  return (
    <CardList
      testID="card-list"
      {...listProps}
      button={button}
      cards={toElements(listProps.cards)}
      emptyDescription={emptyDescription && labels[emptyDescription]?.value}
      emptyTitle={labels[titleKey]?.value}
      fallbackCards={toElements(listProps.fallbackCards)}
      style={listProps.style as ViewStyle}
    />
  );
}
