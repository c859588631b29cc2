import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import * as overlays from '#/navigation/overlays';
import { setupTestApp } from '#/testing/setupTestApp';
import { ActionSheetMenu } from './ActionSheetMenu';
import { ActionSheetSelection, type ActionSheetSelectionOptions } from './ActionSheetSelection';
import { askForSelection } from './questions';

const options = [
  { label: 'English', value: 1, description: 'Spoken in many places' },
  { label: 'German', value: 2 },
  { label: 'Greek', value: 3 },
];

function openSelection(props: ActionSheetSelectionOptions) {
  const dismiss = jest.fn((_after?: () => void) => undefined);
  const sheet = { dismiss, focusTargetRef: null, onScrollY: jest.fn() };
  setupTestApp().render(<ActionSheetSelection {...props} {...sheet} />);
  return {
    dismiss,
    getLabels: () => screen.queryAllByRole('radio').map(row => row.props['accessibilityLabel']),
  };
}

it('resolves immediately, and calls onChange after the sheet has closed', async () => {
  const show = jest.spyOn(overlays, 'showActionSheet').mockReturnValue();
  const answer = askForSelection({ title: 'Language', options });
  const props = show.mock.lastCall?.[1] as ActionSheetSelectionOptions;
  const onChange = jest.fn();
  const { dismiss } = openSelection({ ...props, onChange });
  fireEvent.press(screen.getByText('German'));
  await expect(answer).resolves.toBe(options[1]);
  expect(onChange).not.toHaveBeenCalled();
  dismiss.mock.lastCall?.[0]?.();
  expect(onChange).toHaveBeenCalledWith(options[1]);
});

it('checks the option whose value strictly equals the current one', () => {
  openSelection({ options, value: 2 });
  expect(screen.getByRole('radio', { checked: true }).props['accessibilityLabel']).toBe('German');
  openSelection({ options, value: '2' });
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
});

it('filters options by case-insensitive substring', () => {
  const { getLabels } = openSelection({ options, enableSearchBar: true });
  const field = screen.getByLabelText('Search');
  expect(field.props['maxLength']).toBe(64);
  fireEvent.changeText(field, 'GRE');
  expect(getLabels()).toEqual(['Greek']);
  fireEvent.changeText(field, 'x');
  expect(screen.getByTestId(TestIDs.NO_RESULTS)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(getLabels()).toEqual(['English', 'German', 'Greek']);
});

it('shows no results rather than the offline message when a search has no matches', () => {
  openSelection({ options, enableSearchBar: true });
  const network = { type: 'none', isConnected: false, isInternetReachable: false } as const;
  act(() => void dispatch(ConnectionStateActions.updateNetwork(network)));
  fireEvent.changeText(screen.getByLabelText('Search'), 'x');
  expect(screen.getByText('No Results were found')).toBeTruthy();
});

it('a menu calls onSelect before it closes', () => {
  const order: unknown[] = [];
  setupTestApp().render(
    <ActionSheetMenu
      dismiss={() => order.push('closed')}
      onScrollY={jest.fn()}
      onSelect={index => order.push(index)}
      options={['Rename', 'Delete']}
    />,
  );
  fireEvent.press(screen.getByText('Delete'));
  expect(order).toEqual([1, 'closed']);
});
