import { defaultLabels } from '#/labels/defaultLabels';
import type { LabelBundle } from '#/labels/language/types';
import { type RealmId, realmNames } from '../realms/realmIds';
import { getLocale, type Language } from './languages';
import ar from './texts/ar.json';
import de from './texts/de.json';
import en from './texts/en.json';
import es from './texts/es.json';
import fr from './texts/fr.json';
import ja from './texts/ja.json';
import pt from './texts/pt.json';
import ru from './texts/ru.json';

/** The English table holds only the labels that the app has no built-in text for. */
const texts: Record<Language, Record<string, string>> = { ar, de, en, es, fr, ja, pt, ru };

/** Labels for the web sign-in clients of the `providers` preset, which the app can't know. */
function getClientLabels(language: Language): Record<string, string> {
  const template = texts[language]['continueWithKelto'] ?? 'Continue with KELTO';
  return Object.fromEntries(
    ['Ringside', 'Tidewater'].map(name => [`continueWith${name}`, template.replace('KELTO', name)]),
  );
}

/** The texts are written for Vantor; other realms get their own name in its place. */
function rebrand(labels: Record<string, string>, realm: RealmId): Record<string, string> {
  return Object.fromEntries(
    Object.entries(labels).map(([key, text]) => [
      key,
      text.replaceAll('Vantor', realmNames[realm]),
    ]),
  );
}

/** All labels of the app; missing translations fall back to English. */
export function getLabels(realm: RealmId, language: Language): LabelBundle {
  const locale = getLocale(realm, language);
  const english = defaultLabels.translations['en_US'];
  const labels = { ...english, ...en, ...texts[language], ...getClientLabels(language) };
  return {
    default_locale: 'en_US',
    selected_locale: locale,
    translations: { [locale]: rebrand(labels, realm) },
  };
}
