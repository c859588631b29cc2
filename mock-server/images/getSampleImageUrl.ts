import type { Caller } from '../http/ServiceEnv';

/** The forms in which a subject is drawn. */
export type Shape =
  'wide' | 'poster' | 'cover' | 'square' | 'hero' | 'tallHero' | 'portrait' | 'logo' | 'title';

const styles = { 'qor.vantor': 'vantor', 'qor.second': 'harbour' } as const;

/** The full-size picture; the application asks for other sizes in place of "original". */
export const getSampleImageUrl = ({ origin, realm }: Caller, shape: Shape, subject: string) =>
  `${origin}/images/original/${styles[realm]}/${shape}/${encodeURIComponent(subject)}.svg`;
