import { LoggerService } from '#/app/logging/LoggerService';
import { EContentType } from '#/content/vocabulary';
import type { PromoLink } from '#/flows/promo/types';
import { links } from '#/platform/links';
import { navigateToPlaylist } from '../collections';
import { cleanLink, isHarmlessLink } from '../links/cleanLink';
import { NavigationState } from '../NavigationState';
import { navigateToVideo } from '../navigateToVideo';

/** Opens what a notice is about: content of the application, or a page outside of it. */
export function followPromoLink({ contentLink, linkUrl }: PromoLink): void {
  if (contentLink) {
    const { contentId: id, type } = contentLink;
    const componentId = NavigationState.activeBottomTabStackId;
    if (type === 'PLAYLIST') navigateToPlaylist(componentId, { playlistInfo: { id } });
    else if (type === 'VOD') navigateToVideo(componentId, { id, type: EContentType.VOD });
    else if (type === 'LIVE') navigateToVideo(componentId, { id, type: EContentType.LIVE });
    return;
  }
  const link = cleanLink(linkUrl);
  if (!link || !isHarmlessLink(link)) return;
  links.open(link).catch(error => {
    LoggerService.logError({ message: 'PromoPopup:openLink', payload: error });
  });
}
