import type Hls from 'hls.js';

let library: Promise<typeof Hls> | undefined;

/** hls.js is large, so it is a chunk of its own. */
export function loadHls(): Promise<typeof Hls> {
  library ??= import('hls.js').then(({ default: loaded }) => loaded);
  library.catch(() => {
    library = undefined;
  });
  return library;
}
