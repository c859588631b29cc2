import ar from './content/ar.json';
import de from './content/de.json';
import en from './content/en.json';
import es from './content/es.json';
import fr from './content/fr.json';
import ja from './content/ja.json';
import pt from './content/pt.json';
import ru from './content/ru.json';
import type { Language } from './languages';

export type PhraseKey = keyof typeof en;

/** A translatable content string: a key and its interpolation values. */
export interface Phrase {
  key: PhraseKey;
  values?: Record<string, string | number | Phrase>;
}

const tables: Record<Language, Record<PhraseKey, string>> = { ar, de, en, es, fr, ja, pt, ru };

export function translate(language: Language, text: PhraseKey | Phrase): string {
  const { key, values = {} } = typeof text === 'string' ? { key: text } : text;
  return tables[language][key].replace(/{{(\w+)}}/g, (_, name: string) => {
    const value = values[name] ?? '';
    return typeof value === 'object' ? translate(language, value) : String(value);
  });
}

/** A literal string that isn't translated, such as a name. */
export const plain = (text: string): Phrase => ({ key: 'plain', values: { text } });
