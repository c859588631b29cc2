import { EContentType } from '#/content/vocabulary';
import type { PromoLink } from '#/flows/promo/types';
import { navigateToPlaylist } from '#/navigation/collections';
import { openLink } from '#/navigation/links/openLink';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo } from '#/navigation/navigateToVideo';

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
  // It never rejects: the viewer is told when nothing opens the address.
  void openLink('', { link: linkUrl }, true);
}
