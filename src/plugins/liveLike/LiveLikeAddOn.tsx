import { PageFrame } from '../web/PageFrame';
import { getAddOnUrl } from './getAddOnUrl';

/** An outside page that receives the user's engagement token. */
export function LiveLikeAddOn({ accessToken, url }: { accessToken?: string; url: string }) {
  return <PageFrame secret={accessToken} testID="addOnPage" url={getAddOnUrl(url, accessToken)} />;
}
