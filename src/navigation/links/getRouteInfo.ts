import { RouteInfo } from './RouteInfo';
import type { RouteNames } from './routeNames';
import type { LinkProps, RouteResult } from './types';

const createProps = (): LinkProps => Object.create(null);

function readQuery(query: string): LinkProps {
  const props = createProps();
  for (const pair of query.split('&')) {
    const [key = '', value = ''] = pair.split('=');
    if (key) props[decodeURIComponent(key)] = decodeURIComponent(value);
  }
  return props;
}

function readPath(values: string[], names: string[] = []): LinkProps {
  const props = createProps();
  if (values.length) for (const [index, name] of names.entries()) props[name] = values[index];
  return props;
}

/** Resolves the route of a path without scheme and host; throws on a malformed query string. */
export function getRouteInfo(path: string, names: RouteNames): RouteResult {
  const [url = '', ...queries] = path.replace(/^\//, '').split('?');
  const [segment = '', ...values] = url.split('/');
  const name = names.get(`${segment}/${values[0]}`) ?? names.get(segment) ?? '';
  const route = RouteInfo.get(name);
  const props = createProps();
  Object.assign(props, readPath(values, route?.pathParams), readQuery(queries.join('&')));
  return { name, route, props };
}
