export const INorvShieldErrorCodes = {
  GENERAL_ERROR: -1,
  SELF_OBJECT_NO_LONGER_VALID: -2,
  DOWNLOAD_DOES_NOT_EXIST: -100,
  DOWNLOAD_IS_BEING_PROCESSED: -101,
  DOWNLOAD_ALREADY_EXISTS: -102,
  INVALID_URL: -103,
  UNABLE_TO_STORE_IMAGE: -105,
  UNABLE_TO_LOAD_IMAGE: -106,
  INVALID_ACTION_TOKEN: -107,
  ACCESS_CHECK_ERROR: -108,
  MISSING_API_PARAMS: -109,
  MISSING_AUTH_TOKEN: -110,
  GET_MEDIA_INFORMATION_ERROR: -112,
  GET_MEDIA_INFORMATION_IS_ALREADY_PENDING: -113,
  ASSET_IS_NOT_DOWNLOADING_TO_BE_PAUSED: -114,
  ASSET_IS_NOT_SUSPENDED_TO_BE_RESUMED: -115,
  ONLY_WIFI_NETWORK_ALLOWED: -116,
  ASSET_DOWNLOAD_PAUSED_DUE_TO_WIFI_ONLY: -117,
  TOKEN_EXPIRED: -206,
  DOWNLOADS_ON_PAUSE: -209,
  DELETE_OFFLINE_ERROR: -210,
  DELETE_ERROR: -211,
  DOWNLOAD_LIMIT_REACHED: -212,
  DOWNLOAD_DEVICE_LIMIT_REACHED: -213,
  DOWNLOAD_VIDEO_LIMIT_REACHED: -215,
  UNAUTHORIZED: 401,
} as const;

/** Messages never contain a URL: stream URLs grant access, and errors are logged. */
export class DownloadError extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** A failure that may pass: no connection, a server error, a truncated or foreign response. */
export class TransientError extends DownloadError {
  constructor(message: string, code: number = INorvShieldErrorCodes.GENERAL_ERROR) {
    super(code, message);
  }
}

/** The CDN rejected a URL. It may only have expired, which a fresh one will show. */
export class RejectedUrlError extends DownloadError {
  constructor(status: number) {
    super(INorvShieldErrorCodes.GET_MEDIA_INFORMATION_ERROR, `The CDN responded ${status}`);
  }
}

export class UnsupportedStreamError extends DownloadError {
  constructor(reason: string) {
    super(INorvShieldErrorCodes.GET_MEDIA_INFORMATION_ERROR, `Unsupported stream: ${reason}`);
  }
}
