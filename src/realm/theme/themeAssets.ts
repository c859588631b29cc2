/** Image and font URLs by their realm setting key. */
export type ThemeAssets = Record<string, string>;

const FILE_NAME = /([\w+\s\\.():-]+)(?:\?.*)?$/;
const KNOWN_EXTENSION = /(?:jpg|jpeg|png|ttf|otf)$/;

/** The last segment of a URL without its query; a font URL may omit its extension. */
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

/** Picks the mobile asset URLs, skipping web-only images and page URLs. */
export function processAssets(record: object): ThemeAssets {
  return findAssets(
    record,
    (key, value) =>
      !/web|on_splash_screen_url/i.test(key) &&
      typeof value === 'string' &&
      /^https?:\/\//.test(value),
  );
}
