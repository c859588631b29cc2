import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { permissions } from '#/platform/permissions';
import { type Permission, PermissionStatus } from '#/platform/permissions/types';
import { callChangePermissionAlert } from './alerts/alerts';

/** Whether the permission is granted, prompting the user if it can still be requested. */
export async function checkAndRequestPermission(
  permission: Permission,
  titleWhenBlocked: string,
): Promise<boolean> {
  const status = await permissions.check(permission);
  switch (status) {
    case PermissionStatus.GRANTED:
      return true;
    case PermissionStatus.DENIED:
      return (await permissions.request(permission)) === PermissionStatus.GRANTED;
    case PermissionStatus.BLOCKED:
      callChangePermissionAlert(titleWhenBlocked);
      return false;
    default:
      showToast({ message: getLabel(LABELS.permissionUnavailable) });
      return false;
  }
}
