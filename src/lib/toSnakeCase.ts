import { removeAccents } from './removeAccents';
import { splitIntoWords } from './toCamelCase';

/** "signUp.step2" becomes "sign_up_step_2". Drops apostrophes and accents. */
export function toSnakeCase(text: string): string {
  return splitIntoWords(removeAccents(text).replace(/['\u2019]/g, '')).join('_');
}
