import type { Caller, ServiceContext } from '../http/ServiceEnv';
import { languages } from '../labels/languages';

/** The caller of a third party's route, which knows no session and no realm. */
export function getPublicCaller({ req }: ServiceContext): Caller {
  const wanted = (req.query('lang') ?? req.header('accept-language'))?.slice(0, 2);
  const language = languages.find(known => known === wanted) ?? 'en';
  return { language, origin: new URL(req.url).origin, realm: 'qor.vantor' };
}
