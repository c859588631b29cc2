import { Alert } from 'react-native';
import { appState, type DeviceAppState } from '#/platform/appState';
import { dialog } from './index';

jest.mock('#/platform/appState', () => ({
  appState: { current: 'background', addListener: jest.fn() },
}));

function changeState(current: DeviceAppState): void {
  Object.assign(appState, { current });
  for (const [listener] of jest.mocked(appState.addListener).mock.calls) listener(current);
}

it('opens dialogs only in the foreground, because Android loses the others', () => {
  const open = jest.spyOn(Alert, 'alert').mockReturnValue();
  const getTitles = () => open.mock.calls.map(([title]) => title);
  dialog.alert({ title: 'Download failed' });
  dialog.alert({ title: 'Sign out?' });
  expect(getTitles()).toEqual([]);
  changeState('active');
  changeState('background');
  changeState('active');
  expect(getTitles()).toEqual(['Download failed']);
  open.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(getTitles()).toEqual(['Download failed', 'Sign out?']);
});
