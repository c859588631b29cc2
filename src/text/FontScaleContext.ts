import { createContext } from 'react';

export const MAX_FONT_SCALE = 1.1;

/** For what is there to be read, such as articles and subtitles, and has room to grow. */
export const READING_FONT_SCALE = 2;

/** How far the system's font size may enlarge the texts inside, unless they set a limit themselves. */
export const FontScaleContext = createContext(MAX_FONT_SCALE);
