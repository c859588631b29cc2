/**
 * A link's params by name. The object has no prototype, so names can't collide with built-in
 * properties.
 */
export type LinkProps = Record<string, string | undefined>;

export interface Route {
  /** Requires a signed-in user; guests don't count. */
  requiresUser?: boolean;
  /** Only for signed-out users. Its params may contain secrets. */
  isAuthRoute?: boolean;
  /** Path param names, in order. */
  pathParams?: string[];
  /** If undefined, the route name is the screen to open. */
  handler?(props: LinkProps | undefined, componentId: string | undefined): unknown;
}

export interface RouteResult {
  /** Empty when no route matches. */
  name: string;
  route?: Route;
  props: LinkProps;
}
