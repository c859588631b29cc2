import { randomBytes, randomUUID } from 'node:crypto';
import { EngagementEvent, getProgramChannel, getRoomChannel } from '#/plugins/engagement/channels';
import type { ChatMessage, EngagementProfile } from '#/plugins/engagement/types';
import type { Bout } from '../content/bouts';
import { getTourStop } from '../content/shows';
import type { Broker } from '../live/Broker';
import { chatLines, nicknames, OPENING_LINES } from './audience';
import { programs } from './programs';
import { Widget } from './Widget';
import { createWidgetTemplates } from './widgetTemplates';

const KEPT_MESSAGES = 100;
const KEPT_WIDGETS = 300;

/** The engagement service's profiles, chat rooms and widgets. */
export class Engagement {
  /** Orders all messages and widgets. */
  sequence = 0;
  /** By access token. */
  readonly profiles = new Map<string, EngagementProfile>();
  /** By room id, oldest first. */
  readonly messages = new Map<string, ChatMessage[]>();
  /** Newest first. */
  widgets: Widget[] = [];
  private readonly byCustomId = new Map<string, EngagementProfile>();

  constructor(
    private readonly live: Broker,
    private readonly now: () => number,
  ) {
    for (const { id, rooms } of programs) {
      for (const room of rooms) this.messages.set(room.id, []);
      for (const kind of [...this.templates.keys()].reverse()) this.addWidget(id, kind);
    }
    chatLines.slice(0, OPENING_LINES).forEach((text, index) => {
      this.addMessage('main', { nickname: nicknames[index] ?? '' }, text);
    });
  }

  /** Widgets are about the main event of the night that is live. */
  get templates() {
    return createWidgetTemplates(getTourStop(this.now()).bouts[0] as Bout);
  }

  /** The same custom id always gives the same profile. */
  createProfile(nickname?: string, customId?: string): EngagementProfile {
    const known = customId === undefined ? undefined : this.byCustomId.get(customId);
    if (known) return known;
    const profile = {
      id: randomUUID(),
      nickname: nickname ?? `Fan${1001 + this.profiles.size}`,
      // "+" and "/" show up a client that doesn't encode the token in URLs.
      access_token: `fan+/${randomBytes(18).toString('base64url')}`,
    };
    this.profiles.set(profile.access_token, profile);
    if (customId !== undefined) this.byCustomId.set(customId, profile);
    return profile;
  }

  /** Undefined for an unknown room. */
  postMessage(roomId: string, author: { id?: string; nickname: string }, text: string) {
    const message = this.addMessage(roomId, author, text);
    const event = EngagementEvent.MESSAGE_CREATED;
    if (message) this.live.publish(getRoomChannel(roomId), { event, message });
    return message;
  }

  /** Undefined for an unknown programme or kind. Without `seconds` there is no time limit. */
  publishWidget(programId: string, kind: string, seconds?: number): Widget | undefined {
    const widget = this.addWidget(programId, kind, seconds);
    if (widget)
      this.announce(widget, EngagementEvent.WIDGET_CREATED, { kind, sequence: widget.sequence });
    return widget;
  }

  publishResults(widget: Widget): void {
    this.announce(widget, EngagementEvent.WIDGET_RESULTS, { results: widget.results });
  }

  /** For a follow-up, the profile's answer to the latest prediction before it that it answered. */
  getAnswer({ answers, kind, programId, sequence }: Widget, profileId = '') {
    if (!kind.endsWith('-follow-up')) return answers.get(profileId);
    const isSample = sequence <= programs.length * this.templates.size;
    return this.widgets
      .filter(other => `${other.kind}-follow-up` === kind && other.programId === programId)
      .find(other => (isSample || other.sequence < sequence) && other.answers.has(profileId))
      ?.answers.get(profileId);
  }

  private announce({ id, programId }: Widget, event: string, fields: object): void {
    this.live.publish(getProgramChannel(programId), { event, message: { id, ...fields } });
  }

  private addMessage(roomId: string, author: { id?: string; nickname: string }, text: string) {
    const messages = this.messages.get(roomId);
    if (!messages) return undefined;
    this.sequence += 1;
    const { id: profile_id, nickname } = author;
    const message = { id: randomUUID(), sequence: this.sequence, profile_id, nickname, text };
    this.messages.set(roomId, [...messages, message].slice(-KEPT_MESSAGES));
    return message;
  }

  private addWidget(programId: string, kind: string, seconds?: number): Widget | undefined {
    const template = this.templates.get(kind);
    if (!template || !programs.some(({ id }) => id === programId)) return undefined;
    this.sequence += 1;
    const time = seconds ? { seconds, endsAt: this.now() + seconds * 1000 } : undefined;
    const widget = new Widget(randomUUID(), programId, this.sequence, kind, template, time);
    this.widgets = [widget, ...this.widgets].slice(0, KEPT_WIDGETS);
    return widget;
  }
}
