import { defaultLabels } from '#/labels/defaultLabels';
import { languages } from './languages';

const getTokens = (text: string) => [...text.matchAll(/{{\w+}}/g)].map(([token]) => token).sort();
const others = languages.filter(language => language !== 'en');

/** Arabic dual forms have no count placeholder. */
const isDual = (key: string) => key.endsWith('Dual');

it.each(others)('every label in %s has a known key and matching placeholders', language => {
  const texts: Record<string, string> = require(`./texts/${language}.json`);
  const known: Record<string, string> = {
    ...defaultLabels.translations['en_US'],
    ...require('./texts/en.json'),
  };
  for (const [key, text] of Object.entries(texts)) {
    if (isDual(key)) continue;
    expect([key, getTokens(text)]).toEqual([key, getTokens(known[key] ?? 'unknown key {{}}')]);
  }
});

it.each(others)('every content string in %s has the same placeholders as in English', language => {
  const translations: Record<string, string> = require(`./content/${language}.json`);
  const known: Record<string, string> = require('./content/en.json');
  for (const [key, text] of Object.entries(known)) {
    expect([key, getTokens(translations[key] ?? '')]).toEqual([key, getTokens(text)]);
  }
});
