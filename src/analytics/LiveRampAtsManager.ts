import { replaceApiVersion } from '#/content/endpoints';
import { DependencyManager, http } from '#/realm/DependencyManager';

interface Envelope {
  name?: string;
  envelope?: string;
  /** Expiry date. */
  ttl?: string;
}

interface EnvelopeResponse {
  envelopes?: Envelope[];
}

const ENVELOPE_NAME = '_lr_env';
const STORAGE_KEY = 'LIVERAMP_ATS_ENVELOPE';

/** Caches the ad-targeting identity token on the device until it expires. */
export class LiveRampAtsManager {
  /** Counts invalidations, so that an envelope still in flight during one isn't stored. */
  static #forgotten = 0;

  /** Never throws: without an envelope, ads are just less targeted. */
  static async getEnvelope(
    tcString: string,
    USPrivacy: string,
    gppString?: string,
  ): Promise<string | undefined> {
    try {
      const stored = LiveRampAtsManager.findValidEnvelope(await LiveRampAtsManager.#readStored());
      if (stored) return stored;
      const forgotten = LiveRampAtsManager.#forgotten;
      const response = await LiveRampAtsManager.update(tcString, USPrivacy, gppString);
      if (response && forgotten === LiveRampAtsManager.#forgotten) {
        await storage()?.set(STORAGE_KEY, JSON.stringify(response));
      }
      return LiveRampAtsManager.findValidEnvelope(response);
    } catch {
      return undefined;
    }
  }

  static findValidEnvelope(response?: EnvelopeResponse | null): string | undefined {
    const entry = response?.envelopes?.find(({ name }) => name === ENVELOPE_NAME);
    return entry?.ttl && !LiveRampAtsManager.hasDateElapsed(entry.ttl) ? entry.envelope : undefined;
  }

  /** An invalid date counts as elapsed. */
  static hasDateElapsed(date: string): boolean {
    return !(new Date(date).getTime() >= Date.now());
  }

  static async update(
    tcString: string,
    USPrivacy: string,
    gppString?: string,
  ): Promise<EnvelopeResponse> {
    const client = http();
    const url = `${replaceApiVersion(client.baseUrl, 'v1')}/liveramp-ats/envelope`;
    const { parsedData } = await client.get<EnvelopeResponse>(url, {
      headers: {
        'X-Alt-Origin': `https://${DependencyManager.getRealmData()?.preferredDomain}`,
        ...(tcString && { 'CM-CST-TCF': tcString }),
        ...(USPrivacy && { 'CM-CST-USP': USPrivacy }),
        ...(gppString && { 'CM-CST-GPP': gppString }),
      },
    });
    return parsedData;
  }

  /** An envelope is tied to one user and one consent, so it is removed when either changes. */
  static async forgetEnvelope(): Promise<void> {
    LiveRampAtsManager.#forgotten += 1;
    await storage()?.remove(STORAGE_KEY);
  }

  static async #readStored(): Promise<EnvelopeResponse | undefined> {
    const text = await storage()?.get(STORAGE_KEY);
    if (!text) return undefined;
    try {
      return JSON.parse(text);
    } catch (error) {
      // A corrupt value left in storage would block every later envelope.
      await LiveRampAtsManager.forgetEnvelope();
      throw error;
    }
  }
}

const storage = () => DependencyManager.getInstance()?.storageService;
