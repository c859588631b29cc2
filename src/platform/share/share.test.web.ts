import { share } from './index';

const link = 'https://club.example/video/1';
const page = navigator as { share?: unknown; clipboard?: unknown };

afterEach(() => {
  delete page.share;
});

it('uses the browser share sheet, which the user may dismiss', async () => {
  const open = jest.fn(async () => {});
  page.share = open;
  await expect(share.shareLink(link)).resolves.toBe('closed');
  expect(open).toHaveBeenCalledWith({ url: link });
  open.mockRejectedValueOnce(new DOMException('Share canceled', 'AbortError'));
  await expect(share.shareLink(link)).resolves.toBe('closed');
  open.mockRejectedValueOnce(new DOMException('Not allowed', 'NotAllowedError'));
  await expect(share.shareLink(link)).rejects.toThrow('Not allowed');
});

it('copies the link when the browser has no share sheet', async () => {
  const writeText = jest.fn(async () => {});
  Object.assign(navigator, { clipboard: { writeText } });
  await expect(share.shareLink(link)).resolves.toBe('copied');
  expect(writeText).toHaveBeenCalledWith(link);
});
