import { INorvShieldErrorCodes as Codes } from '#/platform/downloads/errors';

const THIRTY_DAYS = 30 * 86_400;

export interface Slot {
  accountId: string;
  deviceId: string;
  videoId: number;
}

/** Each applies to one account, and is unlimited if undefined. */
export interface DownloadLimits {
  downloads?: number;
  devices?: number;
  /** The devices that may hold the same video. */
  copies?: number;
}

const toKey = ({ accountId, deviceId, videoId }: Slot) =>
  JSON.stringify([accountId, deviceId, videoId]);

/** The downloads that count towards the accounts' limits, and the rules for granting them. */
export class DownloadGrants {
  /** Seconds until a download expires unless it is renewed. */
  life = THIRTY_DAYS;
  limits: DownloadLimits = {};
  /** Videos that nobody may keep. */
  readonly revoked = new Set<number>();
  private readonly slots = new Map<string, Slot>();

  get size(): number {
    return this.slots.size;
  }

  /** The error code of the limit that a new download would exceed. */
  findExceededLimit(slot: Slot): number | undefined {
    if (this.slots.has(toKey(slot))) return undefined;
    const { downloads = Infinity, devices = Infinity, copies = Infinity } = this.limits;
    const all = [...this.slots.values(), slot].filter(held => held.accountId === slot.accountId);
    if (all.length > downloads) return Codes.DOWNLOAD_LIMIT_REACHED;
    if (new Set(all.map(held => held.deviceId)).size > devices) {
      return Codes.DOWNLOAD_DEVICE_LIMIT_REACHED;
    }
    const sameVideo = all.filter(held => held.videoId === slot.videoId);
    return sameVideo.length > copies ? Codes.DOWNLOAD_VIDEO_LIMIT_REACHED : undefined;
  }

  hold(slot: Slot): void {
    this.slots.set(toKey(slot), slot);
  }

  release(slot: Slot): void {
    this.slots.delete(toKey(slot));
  }
}
