import type { Backend } from '../Backend';
import { chatLines, nicknames, OPENING_LINES } from './audience';

const CHAT_INTERVAL = 8000;
const WIDGET_INTERVAL = 45_000;
const WIDGET_SECONDS = 25;

function cycle<Item>(items: Item[], interval: number, handle: (item: Item, turn: number) => void) {
  let turn = 0;
  setInterval(() => {
    handle(items[turn % items.length] as Item, turn);
    turn += 1;
  }, interval).unref();
}

/** Keeps chat lines and widgets coming, for as long as the process runs. */
export function simulateAudience({ engagement }: Backend): void {
  const coming = [...chatLines.slice(OPENING_LINES), ...chatLines.slice(0, OPENING_LINES)];
  cycle(coming, CHAT_INTERVAL, (text, turn) =>
    engagement.postMessage(
      'main',
      { nickname: nicknames[(turn * 7) % nicknames.length] ?? '' },
      text,
    ),
  );
  // The first kind is already on top of the sample timeline.
  const [first = '', ...others] = engagement.templates.keys();
  cycle([...others, first], WIDGET_INTERVAL, kind =>
    engagement.publishWidget('main', kind, WIDGET_SECONDS),
  );
}
