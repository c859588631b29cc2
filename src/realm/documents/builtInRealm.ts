import { settings } from '#/platform/settings';
import type { RealmDataRaw } from '../types';
import { createSecondDocument } from './second';
import type { DocumentParams } from './types';
import { createVantorDocument } from './vantor';

const creators: Partial<Record<string, (params: DocumentParams) => RealmDataRaw>> = {
  'qor.second': createSecondDocument,
  'qor.vantor': createVantorDocument,
};

function createBuiltInRealm(): RealmDataRaw {
  const create = creators[settings.realm];
  if (!create)
    throw new Error(`The application carries no document of the realm ${settings.realm}`);
  return create(settings);
}

/** The settings document of this build's realm. */
export const builtInRealm = createBuiltInRealm();
