import 'react-native-gesture-handler/jestSetup';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { setupTestApp } from '#/testing/setupTestApp';
import { DetailedCard } from './DetailedCard';

jest.mock('../../contentSheet/showContentSheet');
jest.mock('#/lists/sheets/showWatchlistSheet');

const onPress = jest.fn();
let isGuest = false;

function render(card: Partial<ComponentProps<typeof DetailedCard>> = {}) {
  setupTestApp().render(
    <DetailedCard id={5} onPress={onPress} title="Final" type="VOD" {...card} />,
  );
}

const getButtons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

beforeEach(() => {
  jest.clearAllMocks();
  isGuest = false;
  jest.spyOn(AuthenticationSelectors, 'getIsGuest').mockImplementation(() => isGuest);
  SupportedFeatures.updateConfig({ enableWatchlist: true, enableMyList: false });
});

it.each<[Partial<ComponentProps<typeof DetailedCard>>, string]>([
  [
    {
      title: '3. The weigh-in',
      subtitle: 'Camp',
      duration: 754,
      footerInfo: '12:34',
      description: 'All',
      accessLevel: 'DENIED',
    },
    'Episode 3, The weigh-in, Camp, Content locked, 12 minutes 34 seconds, All',
  ],
  [{ title: '1999 final', footerInfo: '3 videos' }, '1999 final, 3 videos'],
  [{ accessibilityLabelPrefix: 'Group', upcomingReleaseTag: 'Soon' }, 'Group, Final, Soon'],
])('builds the accessibility label for %j', (card, label) => {
  render(card);
  expect(getButtons()[0]).toBe(label);
});

it('shows a guest no action button except the one that opens a group', () => {
  render();
  expect(getButtons()).toEqual(['Final', 'Add to watchlist, Final']);
  fireEvent.press(screen.getByLabelText('Add to watchlist, Final'));
  expect(showWatchlistSheet).toHaveBeenCalledWith({ id: 5, type: 'VOD' });

  isGuest = true;
  render();
  expect(getButtons()).toEqual(['Final']);
  render({ isGroupHeader: true });
  expect(getButtons()).toEqual(['Final', 'Final']);
});

it('acts as a single checkbox in selection mode', () => {
  render({ isSelectionMode: true, isSelected: true });
  expect(screen.queryAllByRole('button')).toEqual([]);
  const box = screen.getByRole('checkbox', { name: 'Final', checked: true });
  fireEvent.press(box);
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('can be removed only when onDelete is provided', () => {
  const onDelete = jest.fn();
  render({ onDelete });
  fireEvent.press(screen.getByLabelText('Remove', { exact: true }));
  expect(onDelete).toHaveBeenCalledWith(5, 'VOD');
  render();
  expect(screen.queryByLabelText('Remove')).toBeNull();
});
