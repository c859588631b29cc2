import { createSecondDocument } from '#/realm/documents/second';
import type { DocumentParams } from '#/realm/documents/types';
import { createVantorDocument } from '#/realm/documents/vantor';
import type { RealmDataRaw } from '#/realm/types';
import type { Preset } from '../presets/types';
import type { RealmId } from './realmIds';

const creators: Record<RealmId, (inputs: DocumentParams) => RealmDataRaw> = {
  'qor.vantor': createVantorDocument,
  'qor.second': createSecondDocument,
};

/** The realms' settings documents, including edits. */
export class RealmSettings {
  /** Applied to every realm's document and menus, in order. */
  presets: Preset[] = [];
  private readonly edits = new Map<RealmId, Partial<RealmDataRaw>>();

  get(realm: RealmId, origin: string): RealmDataRaw {
    const document = this.presets.reduce<RealmDataRaw>(
      (current, preset) => preset.document?.(current, { origin, realm }) ?? current,
      {
        ...creators[realm]({ assetsRoot: `${origin}/assets` }),
        // The content routes return each video's watch status, with its series.
        allowReturnVodWatchStatus: true,
      },
    );
    return { ...document, ...this.edits.get(realm) };
  }

  /** Overrides fields of the document; earlier edits are kept. */
  edit(realm: RealmId, members: Partial<RealmDataRaw>): void {
    this.edits.set(realm, { ...this.edits.get(realm), ...members });
  }
}
