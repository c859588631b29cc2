import type { Backend } from '../Backend';
import type { ServiceContext } from '../http/ServiceEnv';
import { CatalogView } from './CatalogView';

/** The content catalogue for the request's caller. */
export function getCatalog(backend: Backend, context: ServiceContext): CatalogView {
  const caller = context.get('caller');
  return new CatalogView(backend, backend.getCatalogue(caller.realm), caller);
}
