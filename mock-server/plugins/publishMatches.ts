import type { Backend } from '../Backend';
import { realmIds } from '../realms/realmIds';
import { getMatchId, type Match, presentMatch } from './presentMatch';
import { VIDEOS_WITH_STATS } from './samplePlugins';

/** The matches that somebody can be watching. */
function getMatches({ events, getCatalogue }: Backend): Match[] {
  const catalogue = getCatalogue('qor.vantor');
  const videos = VIDEOS_WITH_STATS.map(id => catalogue.getVideo(id)?.fighters ?? []);
  return [
    ...events.getLive().flatMap(({ bouts, kind }) => (kind === 'TOUR' && bouts[0]) || []),
    ...videos.flatMap(([red, blue]) => (red && blue ? { red, blue } : [])),
  ];
}

/** Sends each match on its channel, in every realm and environment. */
export function publishMatches(backend: Backend, origin: string): void {
  for (const match of getMatches(backend)) {
    for (const realm of realmIds) {
      const record = presentMatch(match, { realm, origin, language: 'en' }, backend.now());
      for (const environment of ['prod', 'stag', 'dev']) {
        const channel = `${realm}_${environment}_brelva-match-events_${getMatchId(match)}`;
        backend.live.publish(channel, record);
      }
    }
  }
}
