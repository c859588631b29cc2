import type { RealmDataRaw } from '../types';
import { createSecondDocument } from './second';
import type { DocumentParams } from './types';
import { createVantorDocument } from './vantor';

const creators: Partial<Record<string, (params: DocumentParams) => RealmDataRaw>> = {
  'qor.second': createSecondDocument,
  'qor.vantor': createVantorDocument,
};

/** A realm's built-in settings document. app.config.js loads this too, so it has no native imports. */
export function createRealmDocument(settings: DocumentParams & { realm: string }): RealmDataRaw {
  const create = creators[settings.realm];
  if (!create) throw new Error(`The app has no built-in document for the realm ${settings.realm}.`);
  return create(settings);
}
