import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid, isIos } from '#/base/deviceType';
import { device } from '#/platform/device';
import { DependencyManager } from '#/realm/DependencyManager';
import { getPlaybackKind } from './getPlaybackKind';
import { type MediaCapabilities, StreamProtocol } from './types';

/** On this version one manifest says everything; on all others the player asks step by step. */
export const MANIFEST_API_VERSION = 'V5';

const HEVC_API_LEVEL = 21;
const AV1_API_LEVEL = 29;
const AUDIO_CODECS = ['aac', 'mp3'];

/** The version of the web service on which the realm plays content of a type. */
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
  // A browser counts as an Android phone elsewhere, but it doesn't play what one plays.
  if (device.isBrowser) return { videoCodecs: ['h264'], protocols: [HLS] };
  if (isAndroid) return { videoCodecs: getAndroidVideoCodecs(), protocols: [HLS, DASH] };
  return isIos ? { videoCodecs: ['h264', 'hevc'], protocols: [HLS] } : undefined;
}

/** What this device plays; only the manifest has to know. */
export function getMediaCapabilities(type?: string): MediaCapabilities | undefined {
  const formats = getApiVersion(type) === MANIFEST_API_VERSION ? getPlayableFormats() : undefined;
  return formats && { mediaCapabilities: [{ audioCodecs: AUDIO_CODECS, ...formats }] };
}
