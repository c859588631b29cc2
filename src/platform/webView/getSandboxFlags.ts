/** Deliberately omits `allow-top-navigation`. */
const RIGHTS = 'allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-scripts';

/** A page keeps access to its cookies and storage, unless it shares the app's origin. */
export function getSandboxFlags(url: string): string {
  const isForeign = new URL(url).origin !== window.location.origin;
  return isForeign ? `${RIGHTS} allow-same-origin` : RIGHTS;
}
