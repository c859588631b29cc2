/*
 * Checks the metadata built for a sparse, a missing and a titled item. Each test picks the realm's
 * title setting through a spy, so no real realm is needed.
 */
import { DependencyManager } from '#/realm/DependencyManager';
import type { RealmData } from '#/realm/types';
import { buildContentMetadata } from './buildContentMetadata';

/**
 * The cast allows realm data with just the one setting that is read; without an argument the
 * setting is undefined, which shows titles.
 */
const useTitles = (contentTitles?: 'SHOW' | 'HIDE') =>
  jest
    .spyOn(DependencyManager, 'getRealmData')
    .mockReturnValue({ settings: { contentTitles } } as RealmData);

test('describes a video with the fields that are available', () => {
  useTitles();
  // The empty title must survive as it is, the missing season number must become -1, and the show
  // must fall back to the season title.
  const item = {
    id: 7,
    title: '',
    episodeInformation: { episodeNumber: 3, seasonTitle: 'Season 1', seriesInformation: {} },
  };
  expect(buildContentMetadata(item)).toEqual({
    content_episode: 3,
    content_season: -1,
    content_id: 7,
    content_external_id: 'none',
    content_network_of_record_id: 'vantor',
    content_show: 'Season 1',
    content_title: '',
  });
  expect(buildContentMetadata(null)).toMatchObject({ content_id: 'none', content_show: 'none' });
});

test('omits titles when the realm hides them', () => {
  useTitles('HIDE');
  const metadata = buildContentMetadata({ id: 7, title: 'Final' });
  // Passes only if no key at all matches, so a title key with a placeholder value would fail too.
  expect(Object.keys(metadata)).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/show|title/)]),
  );
});
