import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import { Direction } from '../theme/vocabulary';
import { artwork } from './artwork/artwork';
import { GlobalIconNames } from './GlobalIconNames';
import { Icon, type IconProps } from './Icon';
import { IconBase } from './IconBase';

const setup = (props: IconProps, direction: Direction = Direction.LTR) =>
  render(
    <ThemeProvider theme={{ ...theme, direction }}>
      <Icon {...props} />
    </ThemeProvider>,
  );
const getSurface = () => screen.UNSAFE_getByType(IconBase).props;

it.each([
  ['Restart', 'PlayFromBeginning'],
  ['arrowleft', 'ArrowLeft'],
  ['added_to_watchlist', 'WatchlistAdded'],
  ['VOD', 'Episode'],
  ['ClosedCaptions', 'ClosedCaption'],
] as const)('resolves the name %s', (icon, name) => {
  setup({ icon });
  expect(screen.UNSAFE_getByType(artwork[name])).toBeTruthy();
});

it.each(['Arrow_Left', 'AddedToWatchlist', 'CLOSEDCAPTIONS', 'constructor'])(
  'renders the unknown name %s as text',
  icon => {
    setup({ icon, color: '', accessibilityLabel: 'Name' });
    expect(screen.getByText(icon).props.style.color).toBe('#ffffff');
    expect(screen.getByRole('image', { name: 'Name' })).toBeTruthy();
  },
);

it.each([
  [{}, 25, 25],
  [{ size: 20, style: { width: 40 } }, 40, 20],
  [{ size: 20, style: { width: 40 }, scaleMultiplier: 1.5 }, 60, 30],
])('is sized by %j', (props, width, height) => {
  setup({ icon: 'Close', ...props });
  expect(getSurface()).toMatchObject({ width, height });
});

it.each([
  ['ArrowLeft', Direction.LTR, undefined, false],
  ['ArrowLeft', Direction.RTL, undefined, true],
  ['ArrowLeft', Direction.LTR, Direction.RTL, true],
  ['ArrowUp', Direction.RTL, undefined, false],
])(
  'decides whether to mirror %s for theme direction %s and prop %s',
  (icon, themeDirection, direction, isMirrored) => {
    setup({ icon, direction }, themeDirection);
    expect(Boolean(StyleSheet.flatten(getSurface().style)?.transform)).toBe(isMirrored);
  },
);

it('is accessible only with a label, and keeps a fixed viewBox', () => {
  const { DotsMenu, Episode } = artwork;
  render(<DotsMenu accessible viewBox="0 0 1 1" />);
  expect(getSurface().viewBox).toBe('0 0 512 512');
  expect(screen.queryByLabelText(/./)).toBeNull();
  render(<Episode accessibilityLabel="Episode" viewBox="0 0 1 1" />);
  expect(getSurface().viewBox).toBe('0 0 1 1');
  expect(screen.getByLabelText('Episode').props.accessible).toBe(true);
});

it('has 184 unique icon names', () => {
  const names = Object.values(GlobalIconNames);
  expect([names.length, new Set(names).size]).toEqual([184, 184]);
  const { CHEVRONDOWN, TV_LOGIN, PLAYLIST_V2, EPG } = GlobalIconNames;
  expect([CHEVRONDOWN, TV_LOGIN, PLAYLIST_V2, EPG]).toEqual([
    'ChevronDown',
    'TvLogin',
    'PlaylistV2',
    'EPG',
  ]);
});
