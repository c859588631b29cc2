import { act, fireEvent, screen } from '@testing-library/react-native';
import { TestIDs } from '#/base/TestIDs';
import { NewsItemActions } from '#/flows/newsItem/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { NewsItem } from './NewsItem';
import { prepareArticleBody } from './prepareArticleBody';

const isShown = (text: string) => screen.queryByText(text) !== null;
const isLoading = () => screen.queryByTestId(TestIDs.LOADER) !== null;

function open(itemId: string) {
  const { store, render } = setupTestApp();
  const bring = (id: string) =>
    act(() => {
      store.dispatch(NewsItemActions.fetchSuccess({ content: { id, title: `Story ${id}` } }));
    });
  bring('earlier');
  render(<NewsItem componentId="news" feedName="newsroom" itemId={itemId} />);
  const fail = () => act(() => void store.dispatch(NewsItemActions.fetchFailure()));
  return { bring, fail };
}

test('shows an error instead of another article when loading fails', () => {
  const { bring, fail } = open('a');
  expect(isLoading()).toBe(true);
  expect(isShown('Story earlier')).toBe(false);
  fail();
  expect(isShown('Sorry, something went wrong.')).toBe(true);
  fireEvent.press(screen.getByText('Retry'));
  expect(isLoading()).toBe(true);
  bring('a');
  expect(isShown('Story a')).toBe(true);
});

test('keeps its article when another one is opened on top', () => {
  const { bring } = open('a');
  bring('a');
  bring('b');
  expect(isShown('Story a')).toBe(true);
});

test('converts editorial markup to markdown', () => {
  expect(prepareArticleBody('one<BR >two<br>three<br/>')).toBe('one\r\n\ntwo\r\n\nthree<br/>');
  expect(prepareArticleBody('**![a]** and **![b]**')).toBe('[a] and [b]');
});
