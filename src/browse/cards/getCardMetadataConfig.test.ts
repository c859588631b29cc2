import { getCardMetadataConfig } from './getCardMetadataConfig';

const KINDS = {
  live: { isLive: true, isVodPoster: true },
  playlist: { isPlaylist: true },
  playlistPoster: { isPlaylist: true, isPlaylistPoster: true },
  poster: { isVodPoster: true },
  video: {},
};

/** O: title overlaid on the artwork, S: stacked footer, L and R: corner badges. */
function getPlaces(kind: keyof typeof KINDS, metadataDisplayMode?: string): string {
  const config = getCardMetadataConfig({ ...KINDS[kind], metadataDisplayMode });
  const { isOverlayMetadata, isStackedMetadata, showTopLeftBadge, showTopRightBadge } = config;
  const places = { O: isOverlayMetadata, S: isStackedMetadata };
  return Object.entries({ ...places, L: showTopLeftBadge, R: showTopRightBadge })
    .flatMap(([place, isUsed]) => (isUsed ? [place] : []))
    .join('');
}

it.each([
  [undefined, 'OR', 'OR', 'R', 'R', 'OLR'],
  ['REGULAR', 'OR', 'OR', 'R', 'R', 'OLR'],
  ['STACKED', 'S', 'S', 'S', 'S', 'S'],
  ['HIDDEN', 'R', 'R', 'R', '', ''],
  ['SIDEWAYS', '', '', '', '', ''],
])('%s', (mode, live, playlist, playlistPoster, poster, video) => {
  const places = { live, playlist, playlistPoster, poster, video };
  for (const kind of Object.keys(KINDS) as (keyof typeof KINDS)[]) {
    expect([kind, getPlaces(kind, mode)]).toEqual([kind, places[kind]]);
  }
});
