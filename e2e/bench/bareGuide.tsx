/** Baseline for the guide benchmark: a windowed grid of the same cells in plain React DOM. */
import { memo, useState } from 'react';

interface Programme {
  id: number;
  episode: string;
  start: number;
  end: number;
}

interface ResponseChannel {
  programmes: { id: number; episode: string; startDate: string; endDate: string }[];
}

const { createRoot } = require('react-dom/client') as {
  createRoot(container: Element | null): { render(node: React.ReactNode): void };
};

const ROW = 60;
const POINTS_PER_MS = 120 / 1_800_000;
const OVERSCAN = 120;
const origin = Date.now() - 2 * 3_600_000;
const timeFormat = new Intl.DateTimeFormat('en-US', { hour: 'numeric', minute: '2-digit' });
const toX = (time: number) => (time - origin) * POINTS_PER_MS;

const Cell = memo(({ programme, top }: { programme: Programme; top: number }) => (
  <button
    data-testid="epgProgramme"
    style={{
      position: 'absolute',
      top,
      left: toX(programme.start),
      width: toX(programme.end) - toX(programme.start) - 4,
      height: ROW - 4,
      overflow: 'hidden',
      whiteSpace: 'nowrap',
    }}
    type="button"
  >
    <div>{programme.episode}</div>
    <div>{[programme.start, programme.end].map(time => timeFormat.format(time)).join(' - ')}</div>
  </button>
));

function Grid({ channels }: { channels: Programme[][] }) {
  const [{ x, y }, setOffset] = useState({ x: 0, y: 0 });
  const first = Math.max(0, Math.floor((y - OVERSCAN) / ROW));
  const rows = channels.slice(first, Math.ceil((y + innerHeight + OVERSCAN) / ROW));
  const isNear = ({ start, end }: Programme) =>
    toX(end) > x - OVERSCAN && toX(start) < x + innerWidth + OVERSCAN;
  return (
    <div
      data-testid="bareGrid"
      onScroll={({ currentTarget: view }) => setOffset({ x: view.scrollLeft, y: view.scrollTop })}
      style={{ position: 'fixed', inset: 0, overflow: 'auto' }}
    >
      <div style={{ position: 'relative', width: 50 * 240, height: channels.length * ROW }}>
        {rows.flatMap((programmes, index) =>
          programmes
            .filter(isNear)
            .map(item => <Cell key={item.id} programme={item} top={(first + index) * ROW} />),
        )}
      </div>
    </div>
  );
}

async function get(url: string, authorization: string) {
  return (await fetch(url, { headers: { authorization, realm: 'qor.vantor' } })).json();
}

async function showGuide(serviceOrigin: string): Promise<void> {
  const { authentication } = await get(`${serviceOrigin}/api/v1/init`, 'Mixed');
  const url = `${serviceOrigin}/api/v4/content/trial-guide`;
  const { buckets } = await get(url, `Bearer ${authentication.authorisationToken}`);
  const channels = (buckets[0].contentList as ResponseChannel[]).map(({ programmes }) =>
    programmes.map(({ id, episode, startDate, endDate }) => ({
      id,
      episode,
      start: Date.parse(startDate),
      end: Date.parse(endDate),
    })),
  );
  createRoot(document.querySelector('#root')).render(<Grid channels={channels} />);
}

Object.assign(globalThis, { showGuide });
