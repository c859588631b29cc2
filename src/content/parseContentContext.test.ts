/*
 * Checks which label key and tokens a video's context list leads to, and which lists lead to null.
 * The fixtures hold numbers as the API type does, while the expected tokens are strings.
 */
import { parseContentContext } from './parseContentContext';

const playlist = { type: 'PLAYLIST', playlistTitle: 'Best of', vodOrder: 2 };
const season = { type: 'SEASON', episodeNumber: 4, seasonNumber: 1, seriesTitle: 'Harbour' };
const series = { type: 'SERIES', seriesTitle: 'Harbour' };
const watchlist = { type: 'WATCHLIST' };

const playlistTokens = { playlistTitle: 'Best of', vodOrder: '2' };
const seasonTokens = { episodeNumber: '4', seasonNumber: '1', seriesTitle: 'Harbour' };

test.each([
  [[playlist], 'playlistContextTitle', playlistTokens],
  [[season], 'seasonContextTitle', seasonTokens],
  [[series], 'seriesContextTitle', { seriesTitle: 'Harbour' }],
  [[series, season], 'seriesContextTitle', seasonTokens],
  [[watchlist], 'watchlistVodContextTitle', {}],
  [[watchlist, playlist], 'watchlistPlaylistContextTitle', playlistTokens],
  [[watchlist, season], 'watchlistSeasonContextTitle', seasonTokens],
  [[watchlist, series, season], 'watchlistSeriesContextTitle', seasonTokens],
])('a video watched in %j uses the label %s', (contentContext, key, tokens) => {
  expect(parseContentContext({ title: 'Final', contentContext })).toEqual({
    key,
    tokens: { contentTitle: 'Final', ...tokens },
  });
});

// Covers a missing list, an empty one, a playlist without a title, a watchlist series without its
// season, and an unknown type.
test.each([
  [undefined],
  [[]],
  [[{ type: 'PLAYLIST' }]],
  [[watchlist, series]],
  [[{ type: 'CHANNEL' }]],
])('a video watched in %j keeps its own title', contentContext => {
  expect(parseContentContext({ title: 'Final', contentContext })).toBeNull();
});
