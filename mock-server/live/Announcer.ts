import type { Backend } from '../Backend';
import { presentShow } from '../content/presentShow';
import type { Show } from '../content/shows';
import { type Channel, channels } from '../guide/channels';
import { getProgrammes, type Programme } from '../guide/programmes';
import type { Caller } from '../http/ServiceEnv';
import { getOfferedLocales } from '../labels/languages';
import { type Phrase, translate } from '../labels/translate';
import { type RealmId, realmIds } from '../realms/realmIds';

const HOUR = 3_600_000;
/** Builds of every environment subscribe to this one server. */
const environments = ['prod', 'stag', 'dev'];

/** Publishes event starts and ends, each channel's current programme, and fight statistics. */
export class Announcer {
  private lastProgrammes = '';

  constructor(
    private readonly backend: Backend,
    private readonly origin: string,
  ) {
    backend.events.onChange((show, isLive) => this.announceShow(show, isLive));
    this.lastProgrammes = this.getCurrentProgrammes();
  }

  /** Checks for changes; call periodically. */
  look(): void {
    this.backend.events.look();
    for (const message of this.backend.fights.takeUpdates()) {
      this.publish('mma_live_stats', () => JSON.stringify({ message }));
    }
    const current = this.getCurrentProgrammes();
    if (current === this.lastProgrammes) return;
    this.lastProgrammes = current;
    this.announceProgrammes();
  }

  private announceProgrammes(): void {
    this.publish('epg_now_playing', ({ realm }) =>
      JSON.stringify({
        programmingInfo: channels.map(channel => this.describeChannel(channel, realm)),
      }),
    );
  }

  private announceShow(show: Show, isLive: boolean): void {
    this.publish(isLive ? 'events_live' : 'events_not_live', caller => {
      const { brand } = this.backend.getCatalogue(caller.realm);
      return isLive ? presentShow(show, caller, { brand, isLive }) : { id: show.id, live: false };
    });
  }

  private describeChannel(channel: Channel, realm: RealmId) {
    const [current, next] = this.getProgrammes(channel, realm);
    return {
      liveEventId: channel.liveEventId,
      defaultLocale: { language: 'en', region: 'US' },
      currentProgramme: current && describeProgramme(current, realm),
      nextProgramme: next && describeProgramme(next, realm),
    };
  }

  private getProgrammes(channel: Channel, realm: RealmId): Programme[] {
    const now = this.backend.now();
    return getProgrammes(channel, now, now + 4 * HOUR, this.backend.getCatalogue(realm));
  }

  private getCurrentProgrammes(): string {
    return channels.map(channel => this.getProgrammes(channel, 'qor.vantor')[0]?.id).join();
  }

  private publish(topic: string, makePayload: (caller: Caller) => unknown): void {
    for (const realm of realmIds) {
      const payload = makePayload({ realm, language: 'en', origin: this.origin });
      for (const environment of environments) {
        this.backend.live.publish(`${realm}_${environment}_${topic}`, payload);
      }
    }
  }
}

function describeProgramme({ endsAt, id, isLive, startsAt, video }: Programme, realm: RealmId) {
  const translateAll = (phrase: Phrase) => ({
    localisedValues: Object.fromEntries(
      getOfferedLocales(realm).map(([language, locale]) => [locale, translate(language, phrase)]),
    ),
  });
  return {
    id,
    startDate: new Date(startsAt).toISOString(),
    endDate: new Date(endsAt).toISOString(),
    live: isLive ? 'LIVE' : 'RECORDED',
    programme: translateAll(video.title),
    episode: translateAll(video.title),
    description: translateAll(video.description),
    genre: translateAll({ key: video.genre }),
  };
}
