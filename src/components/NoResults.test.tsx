import { act, fireEvent, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { TestIDs } from '#/base/TestIDs';
import * as navigation from '#/navigation/navigate';
import { setupTestApp } from '#/testing/setupTestApp';
import { NoResults, type NoResultsProps } from './NoResults';

const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();

const DOWNLOAD = { id: 1, downloadState: 'DOWNLOADING' };

function render(props: NoResultsProps, { isOffline = false, hasDownloads = false } = {}) {
  const { store, render: renderInApp } = setupTestApp();
  if (hasDownloads) {
    Object.assign(store.getState().download, { ids: ['1'], data: { 1: DOWNLOAD } });
  }
  if (isOffline) {
    const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
    store.dispatch(ConnectionStateActions.updateNetwork(network));
  }
  renderInApp(<NoResults {...props} />);
}

it.each([
  ['a label', { title: 'noResults' }, 'No Results were found'],
  ['a key without a text', { title: 'nowhere' }, 'No content available'],
  ['a text of its own', { title: 'Nothing yet', ignoreTranslation: true }, 'Nothing yet'],
])('shows %s', (_, props, text) => {
  render(props);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});

it('updates its minimum height with the window', () => {
  const window = Dimensions.get('window');
  const screenSize = Dimensions.get('screen');
  const getHeight = () =>
    StyleSheet.flatten(screen.getByTestId(TestIDs.NO_RESULTS).props['style']).minHeight;
  render({});
  expect(getHeight()).toBeCloseTo(0.7 * window.height);
  // In split screen, the screen stays as it is.
  act(() => Dimensions.set({ window: { ...window, height: 400 }, screen: screenSize }));
  expect(getHeight()).toBeCloseTo(280);
  act(() => Dimensions.set({ window, screen: screenSize }));
});

it('replaces its text with the offline message and keeps its button', () => {
  const action = jest.fn();
  render({ title: 'Nothing yet', ignoreTranslation: true, action }, { isOffline: true });
  expect(screen.getByText('You are offline')).toBeTruthy();
  expect(screen.getByText('Please check your internet connection')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(action).toHaveBeenCalledTimes(1);
});

it.each([
  [{}, true],
  [{ showOffline: false }, true],
  [{ showDownloads: false }, false],
])('links to downloads while offline (%p)', (props, isOffered) => {
  render({ ...props, action: jest.fn() }, { isOffline: true, hasDownloads: true });
  const button = screen.queryByRole('button', { name: 'Go to Downloads' });
  expect(Boolean(button)).toBe(isOffered);
  if (!button) return;
  fireEvent.press(button);
  expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ screen: 'downloads' }));
});
