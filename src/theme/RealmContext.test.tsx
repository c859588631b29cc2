import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppActions } from '#/base/state/app/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { ProviderPure, useRealm } from './RealmContext';

const Name = () => <Text>{useRealm()?.name ?? 'no realm'}</Text>;

it('updates components that rendered before the realm loaded', () => {
  const { store, render } = setupTestApp();
  const services = DependencyManager.instance;
  DependencyManager.instance = undefined;
  render(<Name />);
  screen.getByText('no realm');

  DependencyManager.instance = services;
  act(() => void store.dispatch(AppActions.update({ dependencyManagerIsLoading: false })));
  screen.getByText('qor.vantor');
});

it('loads the fonts of each newly selected language once', () => {
  const updateFonts = jest.spyOn(DependencyManager, 'updateRealmFonts').mockReturnValue();
  const { rerender } = setupTestApp().render(<ProviderPure languageKey="en_US" />);
  updateFonts.mockClear();
  rerender(<ProviderPure languageKey="ar_AE" />);
  rerender(<ProviderPure languageKey="ar_AE" />);
  expect(updateFonts.mock.calls).toEqual([['ar', 'AE']]);
});
