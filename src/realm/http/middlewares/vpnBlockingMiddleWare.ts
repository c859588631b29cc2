import { LoggerService } from '#/base/logging/LoggerService';
import { showVPNBlockingMessage } from '../showVPNBlockingMessage';
import type { ResponseHandler } from '../types';
import { HTTPHeaders, OutsideRegionValues } from '../vocabulary';

export const vpnBlockingMiddleWare =
  (next: ResponseHandler): ResponseHandler =>
  (result, sent) => {
    if (result.response.headers.get(HTTPHeaders.OUTSIDE_REGION) === OutsideRegionValues.VPN) {
      showVPNBlockingMessage().catch(payload =>
        LoggerService.logError({ message: 'Http:showVPNBlockingMessage', payload }),
      );
    }
    return next(result, sent);
  };
