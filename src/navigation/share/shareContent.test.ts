import { callErrorAlert } from '#/components/alerts/alerts';
import { share } from '#/platform/share';
import { setupTestSession } from '#/testing/setupTestSession';
import { showToast } from '../overlays';
import { buildShareLink, shareContent } from './shareContent';

jest.mock('#/components/alerts/alerts', () => ({ callErrorAlert: jest.fn() }));
jest.mock('../overlays', () => ({ showToast: jest.fn() }));

const template = 'https://club.example/__path__';
const shareLink = jest.spyOn(share, 'shareLink');
beforeEach(() => jest.clearAllMocks());

it.each([
  ['vod', template, ['a=1', 'b=2'], 'https://club.example/video/42?a=1&b=2'],
  ['VOD_VIDEO', template, [], 'https://club.example/video/42'],
  ['SERIES', template, undefined, 'https://club.example/series/42'],
  ['WATCHLIST', 'https://club.example/w/7?owner=8', [], 'https://club.example/w/7?owner=8'],
])('builds the share link for a %s', (type, universalLink, trackingConfiguration, link) => {
  expect(buildShareLink({ id: 42, type, universalLink, trackingConfiguration })).toBe(link);
});

it('tracks the share whatever its outcome', async () => {
  const { logged, tracked } = setupTestSession();
  const request = { id: 42, type: 'VOD', universalLink: template, title: 'Final' };
  shareLink.mockResolvedValueOnce('copied');
  await shareContent({ ...request, contentMetadata: { title: 'none', content_id: 42 } });
  expect(showToast).toHaveBeenCalledTimes(1);
  shareLink.mockRejectedValueOnce(new Error('no sheet'));
  await shareContent(request);
  expect(logged).toHaveBeenCalledTimes(1);
  const event = { id: 42, type: 'VOD', isDownloaded: false };
  expect(tracked.mock.calls).toEqual([
    ['video.share', { ...event, title: 'none', content_id: 42 }],
    ['video.share', { ...event, title: 'Final' }],
  ]);
});

it.each([
  ['no link', { id: 42, type: 'VOD' }],
  ['no id', { type: 'VOD', universalLink: template }],
  ['no route for its type', { id: 42, type: 'GRID', universalLink: template }],
])('shows an error alert when there is %s', async (_case, request) => {
  const { tracked } = setupTestSession();
  await shareContent(request);
  expect(callErrorAlert).toHaveBeenCalledWith(expect.anything(), 'socialSharing');
  expect(shareLink).not.toHaveBeenCalled();
  expect(tracked).not.toHaveBeenCalled();
});
