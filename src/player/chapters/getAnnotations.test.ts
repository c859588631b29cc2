import { getAnnotations } from './getAnnotations';

const open = (files: Record<string, string>) => async (url: string) => ({
  text: async () => files[url] ?? '<html>Sign in to this network</html>',
});
const titles =
  '\uFEFFWEBVTT - chapters\r\n\r\nNOTE made by hand\r\n\r\n00:00.999 --> 00:05.000\r\nWalk-in\r\n\r\n01:00:00.000 --> 01:10:00.000\r\nMain event\r\n';

it('matches chapters to the thumbnails with the same start time', async () => {
  const images = 'WEBVTT\n\n00:01.000 --> 00:05.000\n1.jpg\n\n01:00:00.000 --> 01:10:00.000\n2.jpg';
  const urls = { chaptersUrl: 'titles', thumbnailsUrl: 'images' };
  await expect(getAnnotations(urls, open({ titles, images }))).resolves.toEqual([
    { start: 999, end: 5000, part: ['Walk-in'], thumbnailUrl: null },
    { start: 3_600_000, end: 4_200_000, part: ['Main event'], thumbnailUrl: '2.jpg' },
  ]);
});

it.each([
  ['has no URL', undefined],
  ['is a page of the network', 'elsewhere'],
])('returns no chapters when one file %s', async (_case, thumbnailsUrl) => {
  const files = { chaptersUrl: 'titles', thumbnailsUrl };
  await expect(getAnnotations(files, open({ titles }))).rejects.toThrow();
  const errorHandler = () => 'fallback';
  expect(await getAnnotations({ ...files, errorHandler }, open({ titles }))).toBe('fallback');
});
