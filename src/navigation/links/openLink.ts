import { isAndroid } from '#/base/deviceType';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { dialog } from '#/platform/dialog';
import { links } from '#/platform/links';
import { coreNavigate } from '../navigate';
import { getShowModalAnimation } from '../presets';
import { Screens } from '../Screens';
import { cleanLink, isSafeLink } from './cleanLink';

async function openOutside(link: string): Promise<boolean> {
  if (!isSafeLink(link)) return false;
  try {
    // No `canOpenURL` first: it denies every scheme that the build doesn't declare.
    await links.open(link);
    return true;
  } catch {
    // The user is notified either way.
    return false;
  }
}

/**
 * Opens a web link in the in-app browser and any other link through the OS; returns false if
 * nothing can open it.
 */
export async function openLink(
  componentId: string,
  passProps: { link?: string; incognito?: boolean },
  isExternal = false,
): Promise<boolean> {
  const link = cleanLink(passProps.link);
  if (!link) return false;
  if (link.startsWith('http') && !isExternal) {
    coreNavigate({
      componentId,
      screen: Screens.WEB_BROWSER,
      type: 'modal',
      title: link,
      passProps: { ...passProps, link },
      options: {
        modalPresentationStyle: 'overCurrentContext',
        animations: isAndroid ? getShowModalAnimation() : undefined,
      },
    });
    return true;
  }
  if (await openOutside(link)) return true;
  dialog.alert({
    title: getLabel(LABELS.openlinkError),
    buttons: [{ text: uppercase(getLabel(LABELS.ok)) }],
    cancelable: true,
  });
  return false;
}
