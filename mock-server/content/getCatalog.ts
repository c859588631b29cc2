import type { Backend } from '../Backend';
import type { ServiceContext } from '../http/ServiceEnv';
import { CatalogView } from './CatalogView';

/** Everything that there is, for whoever sent a request. */
export function getCatalog(backend: Backend, context: ServiceContext): CatalogView {
  const caller = context.get('caller');
  return new CatalogView(backend, backend.getCatalogue(caller.realm), caller);
}
