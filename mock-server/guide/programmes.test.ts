/*
 * Checks that schedules are continuous and repeatable, at a fixed time so that results don't vary.
 * The time lies between half hours, and the 60-hour range crosses two midnights, where separately
 * planned days must join.
 */
import { Catalogue } from '../content/Catalogue';
import { channels } from './channels';
import { getProgrammes } from './programmes';

const HOUR = 3_600_000;
const now = Date.UTC(2030, 4, 1, 9, 35);

it('fills every regular channel without gaps, consistently for any time range', () => {
  const catalogue = new Catalogue('qor.vantor', now);
  for (const channel of channels.filter(({ trait }) => !trait)) {
    const programmes = getProgrammes(channel, now, now + 60 * HOUR, catalogue);
    expect(programmes[0]?.startsAt).toBeLessThanOrEqual(now);
    expect(programmes.at(-1)?.endsAt).toBeGreaterThanOrEqual(now + 60 * HOUR);
    for (const [index, { startsAt }] of programmes.entries()) {
      if (index > 0) expect(startsAt).toBe(programmes[index - 1]?.endsAt);
    }
    // A narrower range must return identical programmes, not ones planned anew from its own start.
    const later = getProgrammes(channel, now + 20 * HOUR, now + 21 * HOUR, catalogue);
    expect(programmes).toEqual(expect.arrayContaining(later));
  }
});
