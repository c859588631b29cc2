import { openStore } from '#/app/store';
import * as d from './appDates';

test('x', () => {
  let lang = 'en_US';
  openStore({ getState: () => ({ services: { language: { setLanguage: lang } } }) } as never);
  const t = new Date(2024, 2, 17, 12, 30).getTime();
  console.log(Intl.PluralRules.toString().slice(0, 60), process.env.TZ, process.version);
  const out: string[] = [];
  for (lang of [
    'en_US',
    'en_GB',
    'es_MX',
    'es_ES',
    'ja_JP',
    'pt_BR',
    'pt_PT',
    'ru_RU',
    'fr_FR',
    'ar_SA',
    'de_DE',
    'fr_CA',
    'zh_TW',
    'tr_TR',
    'es_AR',
  ]) {
    out.push(
      [
        lang,
        d.getDate(t),
        d.getTime(t),
        d.getDateTime(t),
        d.getUpcomingDate(t),
        d.getUpcomingDateTime(t),
        d.getScheduleTitle([{ startDate: t }], 'n'),
        d.getDatesArray(0, 1),
        d.formatInLanguage(t, 'h:mmA - ddd, MMM D'),
        d.formatInLanguage(t, 'Do MMM, YYYY'),
        d.getRelativeTimeFromNow(Date.now() + 2 * d.ONE_HOUR),
        d.getRelativeTimeFromNow(Date.now() - 3 * d.ONE_DAY),
      ].join(' | '),
    );
  }
  console.log(out.join('\n'));
});
