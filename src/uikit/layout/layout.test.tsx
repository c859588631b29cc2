import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

const text = pageElement('textBlock', { text: 'One' });

it.each([
  [{}, {}, { flexDirection: 'row', flexWrap: 'wrap', gap: 12.5, justifyContent: 'flex-start' }],
  [
    { type: 'vertical', align: 'start' },
    { align: 'end' },
    { flexDirection: 'column', gap: 0, alignItems: 'flex-end' },
  ],
  [
    {},
    { borderInlineEnd: '2px solid rgb(1, 2, 3)' },
    { borderEndWidth: 2, borderEndColor: 'rgb(1, 2, 3)' },
  ],
] as const)('lays out a grid block with %j and the style %j', (attributes, style, expected) => {
  renderKitElement(pageElement('gridBlock', { ...attributes, elements: [text] }, style));
  expect(screen.root).toHaveStyle(expected);
});

it('requests more groups at the end of a group list', () => {
  const next = { type: 'GROUP_PAGE_NEXT' };
  const { onAction } = renderKitElement(
    pageElement('groupList', { groups: [text], actions: { next } }),
  );
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  expect(onAction).toHaveBeenCalledWith(next);
});
