import { EContentType } from '#/content/vocabulary';
import type { PromoLink } from '#/flows/promo/types';
import { navigateToPlaylist } from '#/navigation/collections';
import { openLink } from '#/navigation/links/openLink';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo } from '#/navigation/navigateToVideo';

/** Opens a promo's target: in-app content or an external page. */
export function followPromoLink({ contentLink, linkUrl }: PromoLink): void {
  if (contentLink) {
    const { contentId: id, type } = contentLink;
    const componentId = NavigationState.activeBottomTabStackId;
    if (type === 'PLAYLIST') navigateToPlaylist(componentId, { playlistInfo: { id } });
    else if (type === 'VOD') navigateToVideo(componentId, { id, type: EContentType.VOD });
    else if (type === 'LIVE') navigateToVideo(componentId, { id, type: EContentType.LIVE });
    return;
  }
  // Never rejects: the user is notified if the URL can't be opened.
  void openLink('', { link: linkUrl }, true);
}
