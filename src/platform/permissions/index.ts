import {
  getCalendarPermissions,
  type PermissionResponse,
  requestCalendarPermissions,
} from 'expo-calendar';
import { hasLocationAccess } from './hasLocationAccess';
import { PermissionStatus, type Permissions } from './types';

function toStatus({ granted, canAskAgain }: PermissionResponse): PermissionStatus {
  if (granted) return PermissionStatus.GRANTED;
  return canAskAgain ? PermissionStatus.DENIED : PermissionStatus.BLOCKED;
}

const modules = {
  calendar: { check: getCalendarPermissions, request: requestCalendarPermissions },
};

export const permissions: Permissions = {
  check: async permission => toStatus(await modules[permission].check()),
  hasLocationAccess,
  request: async permission => toStatus(await modules[permission].request()),
};
