import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { navigateWithContentContext } from '#/components/access/navigateWithContentContext';
import type { ContentItem } from '#/content/types';
import {
  navigateToCustomSection,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from '#/navigation/collections';
import { Image } from '#/platform/image';
import { setupTestApp } from '#/testing/setupTestApp';
import { cardPositions } from '#/theme/images/cardPositions';
import { Bucket } from './Bucket';
import { getBucketStyles } from './bucketStyles';

jest.mock('#/components/access/navigateWithContentContext');
jest.mock('#/navigation/collections');

const makeItems = (count: number, item: Partial<ContentItem> = {}): ContentItem[] =>
  Array.from({ length: count }, (_, index) => ({
    id: index,
    type: 'VOD',
    title: `Card ${index}`,
    ...item,
  }));

function render(row: Partial<ComponentProps<typeof Bucket>> = {}) {
  setupTestApp().render(
    <Bucket
      adConfig={{ iuLevelFour: 'home', row: 'New' }}
      banner={{ title: 'New' }}
      bucketId="row"
      componentId="home"
      contentList={makeItems(12)}
      listIndex={3}
      styles={getBucketStyles()}
      type="VOD"
      {...row}
    />,
  );
}

const getCards = () => screen.getAllByRole('button');
const getNumbers = () =>
  screen.UNSAFE_getAllByType(Image).flatMap(({ props }) => {
    const place = Object.entries(cardPositions).find(([, image]) => image === props.source);
    return place ? [place[0]] : [];
  });
const scrollTo = (x: number) => {
  const size = { contentSize: { width: 9000 }, layoutMeasurement: { width: 390 } };
  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'scroll', { nativeEvent: { contentOffset: { x }, ...size } });
};

beforeEach(() => jest.clearAllMocks());

const place = { bucketId: 'row', bucketIndex: 3, bucketTitle: 'New', itemIndex: 1 };
const all = { ...place, accessLevel: 'GRANTED', title: 'Card' };

it.each([
  ['VOD_PLAYLIST', {}, navigateToPlaylist, { playlistInfo: { id: 1 } }, place],
  ['VOD_PLAYLIST', { playlistType: 'SEASON' }, navigateToSeason, { seasonId: 1 }, all],
  [
    'SEASONS',
    { series: { seriesId: 8 } },
    navigateToSeason,
    { seasonId: 1, selectedSeriesId: 8 },
    all,
  ],
  ['SERIES', {}, navigateToSeries, { seriesId: 1 }, all],
  ['WATCHLIST', { type: 'VOD_SERIES' }, navigateToSeries, { seriesId: 1 }, all],
  [
    'SECTION_LINK',
    { sectionName: 'school' },
    navigateToCustomSection,
    { sectionName: 'school' },
    { ...place, title: 'Card' },
  ],
])('a card in a %s row navigates and tracks its position (%j)', (type, item, open, ...request) => {
  const contentList = makeItems(2, { ...item, accessLevel: 'GRANTED', title: 'Card' });
  render({ type, contentList: contentList.map((one, id) => ({ ...one, id })) });
  fireEvent.press(getCards()[1] as never);
  expect(jest.mocked(open).mock.lastCall).toMatchObject(['home', ...request]);
});

it.each(['LIVE', 'VOD', 'HOLOGRAM'])('a card in a %s row opens its video', type => {
  render({ type });
  fireEvent.press(getCards()[1] as never);
  expect(navigateWithContentContext).toHaveBeenCalledWith(
    'home',
    expect.objectContaining({
      id: 1,
      bucketTitle: 'New',
      relatedVideoPayload: { id: 'row', type: 'BUCKET' },
    }),
    {
      skipInterstitial: false,
      trackingPayload: { bucketId: 'row', bucketIndex: 3, itemIndex: 1 },
    },
  );
});

it('numbers the first ten cards of a ranked row, matching the card shape', () => {
  const contentList = makeItems(11);
  const ranked = { contentList, originalBucketType: 'VOD_PLAYLIST', showItemPosition: 'ENABLED' };
  render(ranked);
  expect(getNumbers()[0]).toBe('CardPosition_1_DefaultCard');
  scrollTo(9000);
  expect(getNumbers()).toEqual(['CardPosition_10_DefaultCard']);
  expect(getCards().at(-1)?.props.accessibilityLabel).toBe('Card 10');

  render({ ...ranked, bucketId: 'posters', isPoster: true });
  expect(getNumbers()[0]).toBe('CardPosition_1_PosterCard');
  render({ ...ranked, showItemPosition: 'DISABLED' });
  expect(getNumbers()).toEqual([]);
  render({ ...ranked, originalBucketType: 'PLAYLISTS' });
  expect(getNumbers()).toEqual([]);
});

it('fills a double row column by column', () => {
  render({ rowCount: 2, contentList: makeItems(3) });
  const labels = getCards().map(card => card.props.accessibilityLabel);
  expect(labels).toEqual(['Card 0', 'Card 1', 'Card 2']);
  fireEvent.press(getCards()[2] as never);
  const options = jest.mocked(navigateWithContentContext).mock.lastCall?.[2];
  expect(options?.trackingPayload?.itemIndex).toBe(2);
});

it('shows the description and button above a featured row only, and omits empty content', () => {
  const cta = { ctaText: 'All', link: { type: 'SectionNameLink', name: 'school' } };
  const banner = { title: 'New', description: 'Fresh fights', primaryCta: cta };
  render({ banner, rowType: 'FEATURED' });
  screen.getByText('Fresh fights');
  screen.getByText('All');

  render({ banner, rowType: 'BASIC' });
  expect(screen.queryByText('Fresh fights')).toBeNull();
  screen.getByRole('heading', { name: 'New' });

  render({ banner: { title: '' } });
  expect(screen.queryByRole('heading')).toBeNull();
  render({ contentList: [] });
  expect(screen.toJSON()).toBeNull();
});
