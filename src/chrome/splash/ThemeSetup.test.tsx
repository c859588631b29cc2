import { act, fireEvent, screen } from '@testing-library/react-native';
import { eventBus } from '#/base/eventBus';
import { ThemeActions } from '#/base/state/theme/actions';
import { ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { ThemeSetup } from './ThemeSetup';

it('offers one retry, then continues without the new theme', () => {
  const setup = jest.spyOn(ThemeSetupManager, 'setup').mockResolvedValue();
  const state = jest.spyOn(ThemeSetupManager, 'errorState', 'get');
  const fail = (errorCount: number) => {
    state.mockReturnValue({ error: true, errorCount });
    act(() => eventBus.emit('failure'));
  };
  const { store, render } = setupTestApp();
  store.dispatch(ThemeActions.setupRequest());
  render(<ThemeSetup />);
  screen.getByText('Loading');

  fail(1);
  fireEvent.press(screen.getByTestId('RETRY_BUTTON'));
  expect(setup).toHaveBeenCalledTimes(1);
  screen.getByText('Loading');

  fail(2);
  screen.getByText('TS-001');
  fireEvent.press(screen.getByTestId('CONTINUE_BUTTON'));
  expect(setup).toHaveBeenCalledTimes(1);
  expect(store.getState().theme.setupInProgress).toBe(false);
});
