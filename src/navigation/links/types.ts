/** The values of a link, by name; the record has no prototype, so that every name is only a name. */
export type LinkProps = Record<string, string | undefined>;

export interface Route {
  /** Only for somebody who is signed in; guests don't count. */
  requiresUser?: boolean;
  /** Only for somebody who isn't signed in. Its values may be secrets. */
  isAuthRoute?: boolean;
  /** The names of the path's values, in their order. */
  pathParams?: string[];
  /** Absent: the route is the screen to open. */
  handler?(props: LinkProps | undefined, componentId: string | undefined): unknown;
}

export interface RouteResult {
  /** Empty when no word matches. */
  name: string;
  route?: Route;
  props: LinkProps;
}
