import type Hls from 'hls.js';

let library: Promise<typeof Hls> | undefined;

/** Large, so it comes with the first stream that is played. */
export function loadHls(): Promise<typeof Hls> {
  library ??= import('hls.js').then(({ default: loaded }) => loaded);
  library.catch(() => {
    library = undefined;
  });
  return library;
}
