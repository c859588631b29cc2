import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { clubs } from '../content/clubs';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type Phrase, type PhraseKey, plain, translate } from '../labels/translate';
import { getSession } from '../session/getSession';

type Choices = Record<string, string[]>;

const weights = {
  flyweight: 'partitionFlyweight',
  lightweight: 'partitionLightweight',
  middleweight: 'partitionMiddleweight',
  heavyweight: 'partitionHeavyweight',
} as const;
const shows = { highlights: 'partitionHighlights', interviews: 'partitionInterviews' } as const;

/** Partitions are groups that a realm lets users choose from, such as the gym they follow. */
export const partitionListRoutes = new Hono<ServiceEnv>().get('/v4/partition', context => {
  const caller = context.get('caller');
  const pagingResponse = { lastSeen: '', moreDataAvailable: false };
  const toOptions = (names: Record<string, PhraseKey | Phrase>) => ({
    items: Object.entries(names).map(([value, name]) => ({
      value,
      displayName: translate(caller.language, name),
      selectionLogoUri: getSampleImageUrl(caller, 'square', value),
    })),
    pagingResponse,
  });
  const gyms = Object.fromEntries(clubs.map(({ name, slug }) => [slug, plain(name)]));
  const items = [
    {
      name: 'clubs',
      mappingKey: 'clb',
      displayName: translate(caller.language, 'partitionGyms'),
      minOptions: 0,
      maxOptions: 1,
      options: toOptions(gyms),
    },
    {
      name: 'weights',
      mappingKey: 'wgt',
      displayName: translate(caller.language, 'partitionWeights'),
      minOptions: 1,
      maxOptions: 3,
      options: toOptions(weights),
    },
    {
      name: 'shows',
      mappingKey: 'shw',
      displayName: translate(caller.language, 'partitionShows'),
      minOptions: 0,
      maxOptions: 0,
      options: toOptions(shows),
    },
  ];
  return context.json({ items, pagingResponse });
});

export function createPartitionRoutes({ accounts }: Backend) {
  return new Hono<ServiceEnv>().put('/v4/partition', async context => {
    const { account } = getSession(context);
    const { partitionDataToAdd, partitionDataToDelete } = await readBody(context);
    const chosen: Choices = { ...account.partitions };
    for (const [key, values] of Object.entries(Object(partitionDataToDelete) as Choices)) {
      chosen[key] = (chosen[key] ?? []).filter(value => !values.includes(value));
    }
    for (const [key, values] of Object.entries(Object(partitionDataToAdd) as Choices)) {
      chosen[key] = [...new Set([...(chosen[key] ?? []), ...values])];
    }
    account.partitions = Object.fromEntries(
      Object.entries(chosen).filter(([, values]) => values.length),
    );
    const { realm } = context.get('caller');
    return context.json({
      authorisationToken: accounts.issueAccessToken(getSession(context), realm),
    });
  });
}
