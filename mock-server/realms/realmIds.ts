/** The realms that the mock server supports. */
export const realmIds = ['qor.vantor', 'qor.second'] as const;
export type RealmId = (typeof realmIds)[number];

export const realmNames: Record<RealmId, string> = {
  'qor.vantor': 'Vantor',
  'qor.second': 'Harbour League',
};

export const isRealmId = (value: string | undefined): value is RealmId =>
  realmIds.some(id => id === value);
