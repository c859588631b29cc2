/** One bundle in the OTA manifest. */
export interface OtaEntry {
  build_number: number;
  /** Relative to the update host. */
  bundle_path: string;
  delivery_status: string;
  force_restart: boolean;
  store_version: string;
  code_version: string;
  notes?: string;
  bundle_sha256?: string;
}

function toText(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

function toEntry(raw: unknown): OtaEntry {
  const entry = Object(raw) as Record<string, unknown>;
  return {
    build_number: Number(entry['build_number']) || 0,
    bundle_path: toText(entry['bundle_path']),
    delivery_status: toText(entry['delivery_status']),
    force_restart: entry['force_restart'] === true,
    store_version: toText(entry['store_version']),
    code_version: toText(entry['code_version']),
    notes: toText(entry['notes']) || undefined,
    bundle_sha256: toText(entry['bundle_sha256']) || undefined,
  };
}

/** Parses a manifest. Returns undefined if it isn't an array. */
export function readManifest(raw: unknown): OtaEntry[] | undefined {
  return Array.isArray(raw) ? raw.map(toEntry) : undefined;
}
