import { createContext } from 'react';
import type { ImageType } from './ImageType';

/** The format to request for logos and hero images; undefined keeps the original format. */
export const ImageTypeContext = createContext<{ imageType?: ImageType }>({});
