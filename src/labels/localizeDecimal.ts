import { store } from '#/base/store';
import { memoizeByLanguage } from '#/platform/intl/memoizeByLanguage';
import { getDateLocale } from './dates/dateLibrary';
import { LanguageSelectors } from './language/selectors';

/** With Western digits, as in dates, even in Arabic. */
const getDecimalMark = memoizeByLanguage(language =>
  new Intl.NumberFormat(language, { numberingSystem: 'latn' }).format(1.5).charAt(1),
);

/** Writes a number such as "5.6" with the decimal mark of the user's language. */
export function localizeDecimal(text: string): string {
  const locale = getDateLocale(LanguageSelectors.getLanguage(store.getState()));
  return text.replace('.', getDecimalMark(locale));
}
