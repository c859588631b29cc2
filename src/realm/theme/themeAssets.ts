/** Addresses of images and fonts by the key under which the realm names them. */
export type ThemeAssets = Record<string, string>;

const FILE_NAME = /([\w+\s\\.():-]+)(?:\?.*)?$/;
const KNOWN_EXTENSION = /(?:jpg|jpeg|png|ttf|otf)$/;

/** The last part of an address without its query; a font's address may leave out its extension. */
export function extractFileName(url: string | undefined): string | undefined {
  const name = url && FILE_NAME.exec(url)?.[1];
  if (!name) return undefined;
  return KNOWN_EXTENSION.test(name) ? name : `${name}.ttf`;
}

export function findAssets(
  record: object,
  test: (key: string, value: unknown) => boolean,
): ThemeAssets {
  const entries = Object.entries(record).filter(([key, value]) => test(key, value));
  return Object.fromEntries(entries);
}

/** What the record names for phones: neither the web site's images nor addresses of pages. */
export function processAssets(record: object): ThemeAssets {
  return findAssets(
    record,
    (key, value) =>
      !/web|on_splash_screen_url/i.test(key) &&
      typeof value === 'string' &&
      /^https?:\/\//.test(value),
  );
}
