import { imageUrlToBase64 } from '#/base/imageUrlToBase64';

const downloads = new Map<string, Promise<string>>();

/** Downloads each icon once, because start-up fetches the menu twice. A failure can be retried. */
export function loadTabIcon(url: string): Promise<string> {
  const download =
    downloads.get(url) ??
    imageUrlToBase64(url).then(icon => {
      if (!icon) downloads.delete(url);
      return icon;
    });
  downloads.set(url, download);
  return download;
}
