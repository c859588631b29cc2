import { act, renderHook } from '@testing-library/react-native';
import { flushPromises } from '#/testing/flushPromises';
import { getPostedWidgets } from '../engagement/api';
import { addProgramListener } from '../engagement/programListeners';
import { useTimeline } from './useTimeline';

jest.mock('../engagement/api');
jest.mock('../engagement/programListeners');

const widget = (id: string) => ({ id, kind: 'alert' });
const next = jest.fn();
const createPage = (...ids: string[]) => ({ widgets: ids.map(widget), done: false, next });
const announce = (id: string) =>
  act(() => jest.mocked(addProgramListener).mock.lastCall?.[1]({ event: '', message: widget(id) }));

it('lists each widget once, and recovers from a failed page', async () => {
  jest.mocked(getPostedWidgets).mockResolvedValue(createPage('b', 'c'));
  const { result } = renderHook(() => useTimeline('program', 'profile'));
  await act(flushPromises);
  for (const id of ['a', 'c', 'a']) announce(id);

  next.mockRejectedValueOnce(new Error('offline'));
  await act(() => result.current.fetchMore());
  expect(result.current).toMatchObject({ canFetchMore: false, hasPageFailed: true });

  next.mockResolvedValueOnce({ value: createPage('c', 'd'), done: true });
  await act(() => result.current.fetchMore());
  expect(result.current.widgets.map(({ id }) => id)).toEqual(['a', 'b', 'c', 'd']);
  expect(result.current).toMatchObject({ canFetchMore: false, hasPageFailed: false });
});

it('drops the page of a programme that is no longer current', async () => {
  let resolve = (_page: ReturnType<typeof createPage>) => {};
  jest
    .mocked(getPostedWidgets)
    .mockReturnValueOnce(
      new Promise(done => {
        resolve = done;
      }),
    )
    .mockRejectedValueOnce(new Error('offline'));
  const { rerender, result } = renderHook((id: string) => useTimeline(id, 'profile'), {
    initialProps: 'old',
  });
  rerender('new');
  await act(flushPromises);
  resolve(createPage('a'));
  await act(flushPromises);
  expect(result.current).toMatchObject({ widgets: [], hasFailed: true, canFetchMore: false });
});
