import type { Language } from './languages';
import ar from './words/ar.json';
import de from './words/de.json';
import en from './words/en.json';
import es from './words/es.json';
import fr from './words/fr.json';
import ja from './words/ja.json';
import pt from './words/pt.json';
import ru from './words/ru.json';

export type WordKey = keyof typeof en;

/** A translatable content string: a key and its interpolation values. */
export interface Words {
  key: WordKey;
  values?: Record<string, string | number | Words>;
}

const tables: Record<Language, Record<WordKey, string>> = { ar, de, en, es, fr, ja, pt, ru };

export function say(language: Language, text: WordKey | Words): string {
  const { key, values = {} } = typeof text === 'string' ? { key: text } : text;
  return tables[language][key].replace(/{{(\w+)}}/g, (_, name: string) => {
    const value = values[name] ?? '';
    return typeof value === 'object' ? say(language, value) : String(value);
  });
}

/** A literal string that isn't translated, such as a name. */
export const plain = (text: string): Words => ({ key: 'plain', values: { text } });
