import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { clubs } from '../content/clubs';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getSession } from '../session/getSession';

type Choices = Record<string, string[]>;

/**
 * Partitions are groups that a realm lets users choose from; here, the gym whose fighters they
 * follow.
 */
export const partitionListRoutes = new Hono<ServiceEnv>().get('/v4/partition', context => {
  const { origin } = context.get('caller');
  const noMore = { lastSeen: '', moreDataAvailable: false };
  return context.json({
    items: [
      {
        name: 'clubs',
        mappingKey: 'clb',
        displayName: 'Gyms',
        minOptions: 0,
        maxOptions: 1,
        options: {
          items: clubs.map(({ name, slug }) => ({
            value: slug,
            displayName: name,
            selectionLogoUri: `${origin}/images/original/logo/${slug}.svg`,
          })),
          pagingResponse: noMore,
        },
      },
    ],
    pagingResponse: noMore,
  });
});

export function createPartitionRoutes({ accounts }: Backend) {
  return new Hono<ServiceEnv>().put('/v4/partition', async context => {
    const { account, profile } = getSession(context);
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
      authorisationToken: accounts.issueAccessToken(account, realm, profile),
    });
  });
}
