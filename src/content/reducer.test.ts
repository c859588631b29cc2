/*
 * Runs the content reducer over lists of actions and inspects the resulting state. Items are
 * stored once in `contents` under keys such as `VOD.1`, rows in `buckets` list those keys, and
 * sections list row ids, so many tests check all three levels. Assertions with `toBe` require the
 * very same object back, which is how the tests pin down that an action changed nothing. The later
 * blocks send actions of other domains as plain type strings.
 */
import { ContentActions } from './actions';
import { contentInitialState, sectionInitialState } from './initialState';
import { contentReducer } from './reducer';
import type { SectionPage } from './requests';
import type { ContentBucket, ContentItem, ContentState, ServiceBucket } from './types';

type AnyAction = { type: string; payload?: unknown };

/**
 * Applies the actions from left to right. `Array.prototype.reduce` also passes an index and the
 * array, so the reducer must not give a meaning to a third parameter.
 */
const reduce = (state: ContentState, ...actions: AnyAction[]) =>
  actions.reduce(contentReducer, state);

/**
 * `fields` is spread last, so a test can override the type or even the id, as the live event and
 * channel fixtures do.
 */
const vod = (id: number, fields: Partial<ContentItem> = {}): ContentItem => ({
  id,
  type: 'VOD',
  ...fields,
});

/**
 * A row as the service sends it, with whole items. In the state the same row lists keys such as
 * `VOD.1`.
 */
const serviceRow = (exid: string, ...contentList: ContentItem[]): ServiceBucket => ({
  exid,
  type: 'VOD_VIDEO',
  contentList,
  paging: { lastSeen: null, moreDataAvailable: false },
});

/**
 * A null cursor also means that no more data is available; any non-empty cursor means that there
 * is more.
 */
const paging = (lastSeen: string | null) => ({ lastSeen, moreDataAvailable: !!lastSeen });

const page = (fields: Partial<SectionPage>) =>
  ContentActions.fetchContentSuccess({ section: 'home', paging: paging(null), ...fields });

/**
 * Builds each key from the record's own type and id, so a channel with the id `3.45` is stored as
 * `EPG.3.45`.
 */
const withContents = (...records: ContentItem[]): ContentState => ({
  ...contentInitialState,
  contents: Object.fromEntries(records.map(record => [`${record.type}.${record.id}`, record])),
});

describe('a section', () => {
  // The anchors are in a different order from the rows of the page below, which makes their effect
  // on the order visible.
  const anchored = [{ exid: 'b3' }, { exid: 'b1' }];
  const firstPage = page({
    buckets: [serviceRow('b1', vod(1)), serviceRow('b2', vod(2)), serviceRow('b3', vod(1))],
    bucketShortcuts: { items: anchored, paging: paging(null) },
    heroes: [{ title: 'Final' }],
    paging: paging('p1'),
  });

  test('that fits on one page shows its rows', () => {
    const { sections, buckets } = reduce(
      contentInitialState,
      page({ buckets: [serviceRow('b1', vod(1))] }),
    );
    expect(sections.home).toMatchObject({ bucketIds: ['b1'], isFetching: false });
    expect(buckets.b1?.contentList).toEqual(['VOD.1']);
  });

  test('orders anchored rows first, appends rows per page and ignores a repeated page', () => {
    const first = reduce(contentInitialState, firstPage);
    // The anchored b3 and b1 come first in anchor order, followed by b2, which has no anchor.
    expect(first.sections.home?.bucketIds).toEqual(['b3', 'b1', 'b2']);

    // b4 is new and goes to the end. b1 is already listed, so it keeps its place while its
    // contents are replaced by `VOD.5`.
    const buckets = [serviceRow('b4', vod(4)), serviceRow('b1', vod(5))];
    const second = reduce(first, page({ buckets, paging: paging('p2') }));
    // This page brings neither anchors nor heroes: the anchors are kept, but the heroes become
    // null.
    expect(second.sections.home).toMatchObject({
      bucketIds: ['b3', 'b1', 'b2', 'b4'],
      bucketShortcuts: { items: anchored },
      heroes: null,
    });
    expect(second.buckets.b1?.contentList).toEqual(['VOD.5']);

    // Repeats the cursor `p2` with a new row. The list of row ids must stay the same object,
    // although the row's item is still stored.
    const repeated = [serviceRow('b5', vod(6))];
    const third = reduce(second, page({ buckets: repeated, paging: paging('p2') }));
    expect(third.sections.home?.bucketIds).toBe(second.sections.home?.bucketIds);
    expect(third.contents['VOD.6']).toBeDefined();
  });

  test('appends only new items to a paginated row, and changes nothing else', () => {
    const first = reduce(contentInitialState, firstPage);
    const next = ContentActions.fetchContentNextPageRequest({ section: 'home', bucketId: 'b1' });
    const loading = reduce(first, next);
    expect(loading.buckets.b1?.isFetchingNext).toBe(true);
    // `VOD.1` is already in the row, so only `VOD.2` is appended, after the existing item.
    const buckets = [serviceRow('b1', vod(2), vod(1))];
    const { sections, buckets: rows } = reduce(
      loading,
      page({ buckets, paginatedBucketId: 'b1', paging: paging('p1') }),
    );
    expect(rows.b1).toMatchObject({ contentList: ['VOD.1', 'VOD.2'], isFetchingNext: false });
    // The response has no heroes, yet the section keeps its own, because `paginatedBucketId`
    // limits the response to one row.
    expect(sections.home).toMatchObject({ heroes: [{ title: 'Final' }], paging: paging('p1') });

    // The response names b1 as the paginated row but contains a different one. b1 keeps its items
    // and its loading flag is still cleared.
    const strange = page({
      buckets: [serviceRow('x')],
      paginatedBucketId: 'b1',
      paging: paging('p1'),
    });
    const kept = reduce(loading, strange).buckets.b1;
    expect(kept).toMatchObject({ contentList: ['VOD.1'], isFetchingNext: false });
  });

  test('cleared for a refresh keeps the rows that another section uses', () => {
    const shared = page({ section: 'browse', buckets: [serviceRow('b1', vod(1))] });
    const state = reduce(contentInitialState, firstPage, shared);
    const emptied = reduce(state, ContentActions.emptySection({ section: 'home' }));
    // b2 and b3 were used by home alone and are gone; b1 stays because browse lists it too. The
    // items themselves are not touched.
    expect(Object.keys(emptied.buckets)).toEqual(['b1']);
    expect(emptied.sections.home).toEqual(sectionInitialState);
    expect(emptied.contents).toBe(state.contents);
  });

  test('that failed keeps its rows; a new request clears only its own error', () => {
    const failed = reduce(
      contentInitialState,
      firstPage,
      ContentActions.fetchContentFailure({ section: 'home' }),
      ContentActions.fetchContentFailure({ section: 'browse' }),
    );
    expect(failed.sections.home).toMatchObject({
      bucketIds: ['b3', 'b1', 'b2'],
      error: true,
      isFetching: false,
    });
    const { sections } = reduce(failed, ContentActions.fetchContentRequest({ section: 'home' }));
    // The request for home clears home's error and leaves the one in browse.
    expect([sections.browse?.error, sections.home?.error]).toEqual([true, false]);
  });

  // Each response carries its items in a different field. The row id joins the item type and the
  // section name, except for a playlist, which uses its own id.
  test.each([
    ['favourite', { content: [vod(1)] }, 'VOD.favourite'],
    ['history', { vods: [vod(1)] }, 'VOD.history'],
    ['playlist', { playlist: { id: 4, vods: [vod(1)] } }, 'PLAYLIST.4'],
  ])('named %s builds a row from its response', (section, response, bucketId) => {
    const state = reduce(contentInitialState, page({ section, ...response }));
    expect(state.sections[section]?.bucketIds).toEqual([bucketId]);
    expect(state.buckets[bucketId]).toMatchObject({ type: 'VOD', contentList: ['VOD.1'] });
  });

  test('appends further anchors to the existing ones', () => {
    const more = {
      section: 'home',
      bucketShortcuts: { items: [{ exid: 'x' }], paging: paging('s') },
    };
    // The new anchor is added after the existing two, while the paging is taken from the response.
    const state = reduce(
      contentInitialState,
      firstPage,
      ContentActions.fetchContentBucketShortcutsRequest({ section: 'home', sectionProps: {} }),
      ContentActions.fetchContentBucketShortcutsSuccess(more),
    );
    expect(state.sections.home?.bucketShortcuts).toEqual({
      items: [...anchored, { exid: 'x' }],
      paging: paging('s'),
      isFetchingNext: false,
    });
  });
});

test('appends the videos of a tag page by page, and keeps them on failure', () => {
  const response = { id: 'fm1', contentList: [vod(1)], paging: paging('t') };
  const { tags } = reduce(
    contentInitialState,
    ContentActions.fetchContentsByTagSuccess(response),
    ContentActions.fetchNextContentsByTag({ id: 'fm1' }),
    ContentActions.fetchNextContentsByTagSuccess({ ...response, contentList: [vod(2)] }),
    ContentActions.fetchContentFailure({ id: 'fm1' }),
  );
  expect(tags.fm1).toMatchObject({ contentList: ['VOD.1', 'VOD.2'], error: true });
});

describe('a favourite', () => {
  const favourite = (id: number, isFavourite = true) =>
    ContentActions.favouriteContentSuccess({ id, type: 'VOD', favourite: isFavourite });

  test('is flagged on both stored entries of a video and prepended to its row once', () => {
    // Video 1 is stored only under its `VOD_RESUME` key at first. Flagging it must also produce a
    // `VOD.1` entry, since that is the key the favourites row lists.
    const state = { ...contentInitialState, contents: { 'VOD_RESUME.1': vod(1), 'VOD.2': vod(2) } };
    // Video 2 is flagged first and video 1 second, so prepending gives 1 before 2.
    const flagged = reduce(state, favourite(2), favourite(1));
    expect(flagged.contents['VOD.1']?.favourite).toBe(true);
    expect(flagged.contents['VOD_RESUME.1']?.favourite).toBe(true);
    expect(flagged.buckets['VOD.favourite']?.contentList).toEqual(['VOD.1', 'VOD.2']);
    // Flagging a video again must return the same state object, with no second entry in the row.
    expect(reduce(flagged, favourite(2))).toBe(flagged);

    const removed = reduce(flagged, favourite(1, false));
    expect(removed.buckets['VOD.favourite']?.contentList).toEqual(['VOD.2']);
  });

  test('that is not a video changes nothing', () => {
    const state = withContents(vod(1, { type: 'LIVE' }));
    const action = ContentActions.favouriteContentSuccess({ id: 1, type: 'LIVE', favourite: true });
    expect(reduce(state, action)).toBe(state);
  });
});

describe('the guide', () => {
  const START = Date.parse('2024-01-03T10:00:00.000Z');
  // A half-hour programme that starts at the given two-digit UTC hour.
  const programme = (id: number, hour: string, fields = {}) => ({
    id,
    startDate: `2024-01-03T${hour}:00:00.000Z`,
    endDate: `2024-01-03T${hour}:30:00.000Z`,
    ...fields,
  });
  // Stored times are numbers in milliseconds, whereas incoming programmes carry ISO strings, so
  // the merge has to order both forms together.
  const stored = { id: 1, startDate: START, endDate: START + 1 };
  const live = vod(7, { type: 'LIVE', programmingInfo: { channelId: 45, programmes: [stored] } });
  // The numeric id is overridden by a string made of category 3 and channel 45. The live event
  // above has the same channel id, which links the two.
  const channel = vod(0, { type: 'EPG', id: '3.45', channelId: 45, programmes: [stored] });

  test('merges programmes into live events linked to a channel', () => {
    const state = withContents(live, vod(8, { type: 'LIVE' }));
    // The lists are matched to `contentId` by position: the first belongs to event 7 and the
    // second to event 8, which has no channel and must stay the same object.
    const programmes = [[programme(2, '09')], [programme(3, '09')]];
    const update = ContentActions.updateProgrammingInfo({ contentId: [7, 8], programmes });
    const { contents } = reduce(state, update);
    expect(contents['LIVE.7']?.programmingInfo).toMatchObject({
      programmes: [{ id: 2 }, { id: 1 }],
      programmesLoadedFrom: START - 3_600_000,
    });
    expect(contents['LIVE.8']).toBe(state.contents['LIVE.8']);

    // A single id is accepted as well as an array; one that matches no stored event leaves the
    // state as it was.
    const unknown = ContentActions.updateProgrammingInfo({ contentId: 9, programmes: [] });
    expect(reduce(state, unknown)).toBe(state);
  });

  test('applies now-playing messages in the language of the user', () => {
    const texts = { localisedValues: { en_US: 'Final', fr_FR: 'Finale' } };
    const message = {
      preferredLocale: 'fr_FR',
      programmingInfo: [
        { liveEventId: 7, nextProgramme: programme(2, '11', { episode: texts }) },
        { liveEventId: 99, nextProgramme: programme(3, '11') },
      ],
    };
    const { contents } = reduce(
      withContents(live, channel),
      ContentActions.updateLocalisedLiveProgramme(message),
    );
    expect(contents['LIVE.7']?.programmingInfo?.nextProgramme).toMatchObject({ episode: 'Finale' });
    // The message names only the live event, yet the channel with the same channel id receives the
    // programme as well.
    expect(contents['EPG.3.45']?.programmes).toMatchObject([{ id: 1 }, { id: 2 }]);
  });

  test('extends a row with programmes, and with channels matched by its exid', () => {
    // The row has a bucket id and a different exid, because the first response below finds it by
    // the former and the second by the latter.
    const row = { bucketId: 'g', exid: 'e', contentList: ['EPG.3.45'] } as ContentBucket;
    const state = { ...withContents(channel), buckets: { g: row } };
    const response = {
      bucketId: 'g',
      channels: { 45: [programme(2, '11')] },
      maxProgrammeWindow: 5,
    };
    const more = {
      exid: 'e',
      type: 'EPG',
      contentList: [vod(1, { type: 'EPG', categoryId: 3, channelId: 46 })],
    };
    const { buckets, contents } = reduce(
      state,
      ContentActions.fetchEPGNextProgrammesRequest({ bucketId: 'g', from: 0, to: 1 }),
      ContentActions.fetchEPGNextProgrammesSuccess(response),
      ContentActions.fetchEPGByChannelIdSuccess(more),
    );
    expect(contents['EPG.3.45']?.programmes).toHaveLength(2);
    // The new channel's key `EPG.3.46` is built from its category and channel ids, not from its
    // item id 1.
    expect(buckets.g).toMatchObject({
      contentList: ['EPG.3.45', 'EPG.3.46'],
      isFetchingNextProgrammes: false,
      maxProgrammeWindow: 5,
    });
  });

  test('marks a favourite channel wherever it is shown', () => {
    const chosen = { channelIds: [45], shouldFavourite: true };
    const { contents } = reduce(
      withContents(live, channel, vod(1)),
      ContentActions.favouriteEPGChannelSuccess(chosen),
    );
    // The flag has a different name on each kind of item: `favouriteChannel` on a live event and
    // `favourite` on the channel itself.
    expect(contents['LIVE.7']?.favouriteChannel).toBe(true);
    expect(contents['EPG.3.45']?.favourite).toBe(true);
    expect(contents['VOD.1']).not.toHaveProperty('favourite');
  });
});

test('removes the release of a finished premiere and keeps later ones', () => {
  const premiere = { type: 'PREMIERE' } as const;
  const general = { type: 'GENERAL' } as const;
  const video = vod(1, {
    premiereRelease: premiere,
    computedReleases: [general, premiere, { ...premiere }],
  });
  const { contents } = reduce(
    withContents(video),
    ContentActions.fetchUpdateUpcomingPremiereVodsSuccess({
      1: { isPremiereVodCurrentlyLive: false, shouldRemoveRelease: true },
      2: { isPremiereVodCurrentlyLive: true, shouldRemoveRelease: false },
    }),
  );
  // `toEqual` treats an undefined property like a missing one, so `premiereRelease` may be either.
  expect(contents).toEqual({
    'VOD.1': {
      ...vod(1),
      computedReleases: [general, premiere],
      isPremiereVod: false,
      isPremiereVodCurrentlyLive: false,
    },
  });
});

describe('responses of other domains', () => {
  // The payloads differ in shape: items come in a list, in a nested list, in a map by key, or as a
  // single video.
  test.each<[string, unknown]>([
    ['[LiveEvent] FETCH_SUCCESS', { events: [vod(1)] }],
    ['[Upcoming] FETCH_NEXT_PAGE_SUCCESS', { events: [vod(1)] }],
    ['[Popular] FETCH_SUCCESS', { popularVods: { vods: [vod(1)] } }],
    ['[Popular] FETCH_NEXT_PAGE_SUCCESS', { vods: [vod(1)] }],
    ['[Algolia Search] FETCH_SUCCESS', { data: { 'VOD.1': vod(1) } }],
    ['[Video] CREATE_VIDEO_SESSION_SUCCESS', { video: vod(1) }],
    ['[UpNext] FETCH_SUCCESS', { followingVods: [vod(1)] }],
    ['[Watchlist] FETCH_BY_ID_SUCCESS', { content: [vod(1)] }],
    ['[Watchlist] FETCH_NEXT_CONTENT_SUCCESS', { content: [vod(1)] }],
  ])('%s stores its items', (type, payload) => {
    expect(reduce(contentInitialState, { type, payload }).contents['VOD.1']).toMatchObject(vod(1));
  });

  test('live messages set and clear the live flag of an event', () => {
    const state = withContents(vod(1, { type: 'LIVE' }));
    const added = reduce(state, { type: '[LiveEvent] ADDED_EVENT', payload: { id: 1 } });
    expect(added.contents['LIVE.1']?.live).toBe(true);
    // The removal message carries the bare id, whereas the added one carries an object with an id.
    const removed = reduce(added, { type: '[LiveEvent] REMOVED_EVENT', payload: 1 });
    expect(removed.contents['LIVE.1']?.live).toBe(false);
  });

  test('the video of a session does not overwrite the stored one', () => {
    const state = withContents(vod(1, { favourite: true }));
    const payload = { video: vod(1) };
    // The session's video has no `favourite`, so storing it over the existing entry would lose the
    // flag.
    expect(reduce(state, { type: '[Video] CREATE_VIDEO_SESSION_SUCCESS', payload })).toBe(state);
  });

  test('deep-merges up-next items into stored ones, replacing arrays', () => {
    const releases = [{ type: 'PREMIERE' } as const, { type: 'GENERAL' } as const];
    const state = withContents(
      vod(1, { favourite: true, computedReleases: releases, episodeInformation: { season: 3 } }),
    );
    // The stored list is premiere, general and the given one is general alone. Merging arrays by
    // index would leave two general releases; replacing them leaves one.
    const given = vod(1, {
      computedReleases: releases.slice(1),
      episodeInformation: { episodeNumber: 4 },
    });
    const payload = { precedingVods: [given] };
    expect(
      reduce(state, { type: '[UpNext] FETCH_SUCCESS', payload }).contents['VOD.1'],
    ).toMatchObject({
      favourite: true,
      computedReleases: releases.slice(1),
      episodeInformation: { season: 3, episodeNumber: 4 },
    });
  });
});

describe('a watchlist', () => {
  const row = { bucketId: 'w', type: 'WATCHLIST', contentList: ['VOD.1'] } as ContentBucket;
  const state = { ...withContents(vod(1), vod(2)), buckets: { w: row } };
  const add = (...ids: number[]) => ({
    type: '[Watchlist] ADD_CONTENT_REQUEST',
    payload: { content: ids.map(id => ({ contentType: 'VOD', id: String(id) })) },
  });
  const remove = {
    type: '[Watchlist] REMOVE_CONTENT_REQUEST',
    payload: { contentType: 'VOD', contentId: '1' },
  };
  const watchlist = { watchlistExternalId: 5, systemDefinedType: 'FAVOURITES', name: 'My List' };
  const listOf = ({ buckets }: ContentState) => buckets.w?.contentList;

  test('updates optimistically and rolls back on failure', () => {
    // Ids are added one at a time at the front: 2 goes before 1, 1 is already there and is
    // skipped, and 3 ends up first.
    const added = reduce(state, add(2, 1, 3));
    expect(listOf(added)).toEqual(['VOD.3', 'VOD.2', 'VOD.1']);
    // The error action has no payload, so the list to restore must come from the state.
    expect(listOf(reduce(added, { type: '[Watchlist] ERROR' }))).toEqual(['VOD.1']);
    expect(listOf(reduce(state, remove, { type: '[Watchlist] ERROR' }))).toEqual(['VOD.1']);

    const payload = { watchlist: { ...watchlist, content: ['VOD.2', 'VOD.1'] } };
    const confirmed = reduce(added, { type: '[Watchlist] ADD_CONTENT_SUCCESS', payload });
    // Once the request is confirmed, a later error no longer undoes it: the row keeps all three
    // items.
    expect(listOf(reduce(confirmed, { type: '[Watchlist] ERROR' }))).toEqual(listOf(added));
    // With no watchlist row in the state there is nothing to update, so the same state comes back.
    expect(reduce(contentInitialState, add(1))).toBe(contentInitialState);
  });

  test('is recorded on the items that it contains', () => {
    const change = (type: string, ...content: string[]) => ({
      type: `[Watchlist] ${type}_CONTENT_SUCCESS`,
      payload: { watchlist: { ...watchlist, content } },
    });
    const noted = reduce(state, change('ADD', 'VOD.1', 'VOD.2'));
    // The item records the watchlist's ids and name but not its content list.
    expect(noted.contents['VOD.2']?.watchlists).toEqual([watchlist]);
    expect(reduce(noted, change('ADD', 'VOD.1', 'VOD.2'))).toBe(noted);
    // The response lists what remains after the removal. `VOD.2` is missing from it and loses its
    // record, while `VOD.1` remains the same object.
    const { contents } = reduce(noted, change('REMOVE', 'VOD.1'));
    expect(contents['VOD.2']?.watchlists).toEqual([]);
    expect(contents['VOD.1']).toBe(noted.contents['VOD.1']);
  });
});
