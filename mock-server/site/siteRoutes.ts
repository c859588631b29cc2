import { Hono } from 'hono';
import { fail } from '../http/fail';
import type { Caller, ServiceEnv } from '../http/ServiceEnv';
import { chooseLanguage } from '../labels/languages';
import { type PhraseKey, translate } from '../labels/translate';
import { isRealmId, realmNames } from '../realms/realmIds';

const pages = {
  help: { title: 'menuHelp', text: 'siteHelp' },
  terms: { title: 'menuTerms', text: 'siteTerms' },
  privacy: { title: 'menuPrivacy', text: 'sitePrivacy' },
} satisfies Record<string, { title: PhraseKey; text: PhraseKey }>;

export type SitePage = keyof typeof pages;

const isSitePage = (name: string): name is SitePage => Object.hasOwn(pages, name);

const STYLE =
  'body{max-width:640px;margin:0 auto;padding:32px 20px;background:#101114;color:#d4d6db;font:16px/1.55 system-ui,sans-serif}h1{margin:4px 0 20px;color:#fff;font-size:28px}small{color:#9a9ea8;font-size:14px}';

export const getSiteUrl = ({ language, origin, realm }: Caller, page: SitePage): string =>
  `${origin}/site/${realm}/${language}/${page}`;

/** The pages of a realm's website that the app links to. */
export const siteRoutes = new Hono<ServiceEnv>().get('/:realm/:language/:page', context => {
  const { language: wanted, page, realm } = context.req.param();
  if (!isRealmId(realm) || !isSitePage(page)) return fail(context, 404, 'notFound404');
  const language = chooseLanguage(realm, wanted);
  const title = translate(language, pages[page].title);
  const paragraphs = translate(language, pages[page].text)
    .split('\n')
    .map(text => `<p>${text}</p>`)
    .join('');
  return context.html(
    `<!doctype html><html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${STYLE}</style><small>${realmNames[realm]}</small><h1>${title}</h1>${paragraphs}`,
  );
});
