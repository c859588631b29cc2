import { screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

it.each([
  [undefined, 1],
  [false, 0],
])('with the separator %s, puts %d dots between two tags', (separator, count) => {
  const tag = pageElement('tag');
  renderKitElement(pageElement('tagList', { tags: [null, tag, '', tag], separator }));
  expect(screen.getAllByTestId(/tag-index/)).toHaveLength(2);
  expect(screen.queryAllByTestId(/tag_separator/, { includeHiddenElements: true })).toHaveLength(
    count,
  );
});
