import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ContentActions } from '#/content/actions';
import { appState } from '#/platform/appState';
import { setupTestApp } from '#/testing/setupTestApp';
import { SectionWithBuckets } from './SectionWithBuckets';

const MockRow = ({ banner }: { banner: { title?: string } }) => <Text>{banner.title}</Text>;
jest.mock('../rows/Bucket', () => ({
  Bucket: (props: { banner: { title?: string } }) => <MockRow {...props} />,
}));

it('keeps its rows while it requests as many again after a long absence', () => {
  jest.useFakeTimers();
  const addListener = jest.spyOn(appState, 'addListener');
  const { render, store } = setupTestApp();
  const dispatch = jest.spyOn(store, 'dispatch');
  render(<SectionWithBuckets componentId="home" componentName="home" section="home" />);
  const row = (exid: number) => ({
    exid,
    name: `Row ${exid}`,
    type: 'VOD',
    contentList: [{ id: exid, type: 'VOD' }],
  });
  // A service may send anchors without a list.
  const page = { section: 'home', buckets: [row(0), row(1)], bucketShortcuts: {} as never };
  act(() => void store.dispatch(ContentActions.fetchContentSuccess(page)));

  const change = (state: 'active' | 'background') =>
    act(() => {
      for (const [listener] of addListener.mock.calls) listener(state);
    });
  change('background');
  jest.setSystemTime(Date.now() + 31 * 60_000);
  change('active');
  act(() => jest.advanceTimersByTime(2000));
  const payload = expect.objectContaining({ isUpdate: true });
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload }));
  expect(screen.getByText('Row 0')).toBeTruthy();
  jest.useRealTimers();
});
