import type { Backend } from '../Backend';
import type { ServiceContext } from '../http/ServiceEnv';
import { Shelf } from './Shelf';

/** Everything that there is, for whoever sent a request. */
export function openShelf(backend: Backend, context: ServiceContext): Shelf {
  const caller = context.get('caller');
  return new Shelf(backend, backend.getCatalogue(caller.realm), caller);
}
