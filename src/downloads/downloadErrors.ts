import { LABELS } from '#/labels/LABELS';
import { isRecord } from '#/lib/isRecord';
import { INorvShieldErrorCodes as Codes } from '#/platform/downloads/errors';

interface ErrorHandling {
  label: string;
  isLogged: boolean;
}

const GENERAL: ErrorHandling = { label: LABELS.downloadFailedTryAgain, isLogged: true };

/** An outcome that is the user's to resolve, not a fault. */
const expected = (label: string): ErrorHandling => ({ label, isLogged: false });

const HANDLING: Partial<Record<number, ErrorHandling>> = {
  [Codes.GET_MEDIA_INFORMATION_ERROR]: { label: LABELS.downloadNotAvailable, isLogged: true },
  [Codes.ONLY_WIFI_NETWORK_ALLOWED]: expected(LABELS.wifiOnlyDownloadEnabled),
  [Codes.ASSET_DOWNLOAD_PAUSED_DUE_TO_WIFI_ONLY]: expected(LABELS.downloadPausedDueToWifiOnly),
  [Codes.TOKEN_EXPIRED]: expected(LABELS.downloadFailedTryAgain),
  [Codes.DELETE_OFFLINE_ERROR]: expected(LABELS.downloadDeleteOfflineError),
  [Codes.DELETE_ERROR]: { label: LABELS.downloadDeleteError, isLogged: true },
  [Codes.DOWNLOAD_LIMIT_REACHED]: expected(LABELS.downloadLimitReached),
  [Codes.DOWNLOAD_DEVICE_LIMIT_REACHED]: expected(LABELS.downloadDeviceLimitReached),
  [Codes.DOWNLOAD_VIDEO_LIMIT_REACHED]: expected(LABELS.downloadVideoLimitReached),
};

/** The code is an error's `code` or a list's first element, as a number or a string. */
export function getErrorCode(error: unknown): number {
  const code = Array.isArray(error) ? error[0] : isRecord(error) && error.code;
  return Number.parseInt(String(code), 10) || Codes.GENERAL_ERROR;
}

export const getErrorHandling = (code: number): ErrorHandling => HANDLING[code] ?? GENERAL;
