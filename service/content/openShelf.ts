import type { Context } from 'hono';
import type { Backend } from '../Backend';
import type { ServiceEnv } from '../http/ServiceEnv';
import { Shelf } from './Shelf';

/** Everything that there is, for whoever sent a request. */
export function openShelf(backend: Backend, context: Context<ServiceEnv>): Shelf {
  const caller = context.get('caller');
  return new Shelf(backend, backend.getCatalogue(caller.realm), caller);
}
