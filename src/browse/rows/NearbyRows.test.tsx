import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text, View } from 'react-native';
import { PageScroll, PageScrollContext } from '#/components/lists/PageScroll';
import { NearbyRows } from './NearbyRows';

const HEIGHT = 200;
const COUNT = 150;
const names = Array.from({ length: COUNT }, (_, index) => `Row ${index}`);

const rowAt = (offset: number) => `Row ${Math.floor(offset / HEIGHT)}`;
const { height: window } = Dimensions.get('window');
const scroll = { page: new PageScroll(), isBehindTopBar: false };

const Page = ({ rows }: { rows: string[] }) => (
  <PageScrollContext value={scroll}>
    <NearbyRows top={0}>
      {rows.map(name => (
        <Text key={name}>{name}</Text>
      ))}
    </NearbyRows>
  </PageScrollContext>
);

const scrollTo = (offset: number) => act(() => scroll.page.offset.set(offset));
const getMounted = () => screen.queryAllByText(/^Row/).map(text => String(text.props.children));

/** The tops of the mounted rows, and the height of them all. */
function getPlaces() {
  const tops: Record<string, number> = {};
  let top = 0;
  for (const { props } of screen.UNSAFE_getAllByType(View).slice(1)) {
    const name = props.children?.props.children;
    if (name) tops[name] = top;
    top += name ? HEIGHT : props.style.height;
  }
  return { tops, height: top };
}

function open(height = HEIGHT) {
  scroll.page.offset.set(0);
  render(<Page rows={names} />);
  const layout = { x: 0, y: 0, width: 300, height };
  for (const name of names)
    fireEvent(screen.getByText(name), 'layout', { nativeEvent: { layout } });
}

it('mounts only the rows near the window, each in its place', () => {
  open();
  scrollTo(15_000);
  const mounted = getMounted();
  expect(mounted).toContain(rowAt(15_000 - window));
  expect(mounted).toContain(rowAt(15_000 + 2 * window));
  expect(mounted.length).toBeLessThan((8 * window) / HEIGHT);
  const { tops, height } = getPlaces();
  expect(tops).toEqual(
    Object.fromEntries(mounted.map(name => [name, names.indexOf(name) * HEIGHT])),
  );
  expect(height).toBe(COUNT * HEIGHT);
  scrollTo(0);
  expect(getMounted()[0]).toBe('Row 0');
});

it('keeps no space for a row that is removed while it is far away', () => {
  open();
  scrollTo(15_000);
  screen.rerender(<Page rows={names.filter(name => name !== 'Row 7' && name !== 'Row 140')} />);
  expect(getPlaces().height).toBe((COUNT - 2) * HEIGHT);
});

it('keeps the focused row and its neighbours, so that Tab goes on from there', () => {
  open();
  fireEvent(screen.getByText('Row 5'), 'focus');
  scrollTo(15_000);
  expect(getMounted().slice(0, 3)).toEqual(['Row 4', 'Row 5', 'Row 6']);
  expect(getPlaces().tops).toMatchObject({
    'Row 4': 4 * HEIGHT,
    'Row 5': 5 * HEIGHT,
    'Row 6': 6 * HEIGHT,
  });
});

it('unmounts no row whose height it does not know', () => {
  open(0);
  scrollTo(15_000);
  expect(getMounted()).toEqual(names);
});
