import { createSecondDocument } from '#/realm/documents/second';
import type { DocumentInputs } from '#/realm/documents/types';
import { createVantorDocument } from '#/realm/documents/vantor';
import type { RealmDataRaw } from '#/realm/types';
import type { RealmId } from './realmIds';

const creators: Record<RealmId, (inputs: DocumentInputs) => RealmDataRaw> = {
  'qor.vantor': createVantorDocument,
  'qor.second': createSecondDocument,
};

/** The realms' settings documents, including edits. */
export class RealmSettings {
  private readonly edits = new Map<RealmId, Partial<RealmDataRaw>>();

  get(realm: RealmId, origin: string): RealmDataRaw {
    const document = creators[realm]({ assetsRoot: `${origin}/assets` });
    return { ...document, ...this.edits.get(realm) };
  }

  /** Overrides fields of the document; earlier edits are kept. */
  edit(realm: RealmId, members: Partial<RealmDataRaw>): void {
    this.edits.set(realm, { ...this.edits.get(realm), ...members });
  }
}
