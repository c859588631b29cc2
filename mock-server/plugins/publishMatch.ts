import type { Backend } from '../Backend';
import { realmIds } from '../realms/realmIds';
import { MATCH_ID, presentMatch } from './presentMatch';

/** Sends the sample match on its channel in every realm and environment. */
export function publishMatch({ live, now }: Backend, origin: string): void {
  for (const realm of realmIds) {
    const match = presentMatch({ realm, origin, language: 'en' }, now());
    for (const environment of ['prod', 'stag', 'dev']) {
      live.publish(`${realm}_${environment}_brelva-match-events_${MATCH_ID}`, match);
    }
  }
}
