import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid, isIos } from '#/base/deviceType';
import { device } from '#/platform/device';
import { DependencyManager } from '#/realm/DependencyManager';
import { getPlaybackKind } from './getPlaybackKind';
import { type MediaCapabilities, StreamProtocol } from './types';

/** This version returns everything in one manifest; the others need several requests. */
export const MANIFEST_API_VERSION = 'V5';

const HEVC_API_LEVEL = 21;
const AV1_API_LEVEL = 29;
const AUDIO_CODECS = ['aac', 'mp3'];

/** The API version that the realm uses to play a content type. */
export function getApiVersion(type?: string): string | undefined {
  const settings = DependencyManager.getRealmData()?.settings;
  return getPlaybackKind(type) === 'VOD' ? settings?.videoEndpoint : settings?.liveEndpoint;
}

function getAndroidVideoCodecs(): string[] {
  const { apiLevel = 0 } = DeviceInfo;
  return [
    'h264',
    'vp8',
    'vp9',
    ...(apiLevel >= HEVC_API_LEVEL ? ['hevc'] : []),
    ...(apiLevel >= AV1_API_LEVEL ? ['av1'] : []),
  ];
}

function getPlayableFormats() {
  const { HLS, DASH } = StreamProtocol;
  // The browser is treated as Android elsewhere, but supports different formats.
  if (device.isBrowser) return { videoCodecs: ['h264'], protocols: [HLS] };
  if (isAndroid) return { videoCodecs: getAndroidVideoCodecs(), protocols: [HLS, DASH] };
  return isIos ? { videoCodecs: ['h264', 'hevc'], protocols: [HLS] } : undefined;
}

/** The formats this device can play; needed only for manifest requests. */
export function getMediaCapabilities(type?: string): MediaCapabilities | undefined {
  const formats = getApiVersion(type) === MANIFEST_API_VERSION ? getPlayableFormats() : undefined;
  return formats && { mediaCapabilities: [{ audioCodecs: AUDIO_CODECS, ...formats }] };
}
