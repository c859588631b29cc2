import { createContext } from 'react';
import type { ImageType } from './ImageType';

/** The format in which logos and hero pictures are asked for; without one they keep their own. */
export const ImageTypeContext = createContext<{ imageType?: ImageType }>({});
