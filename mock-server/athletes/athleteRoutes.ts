import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { type Fighter, getExternalId } from '../content/fighters';
import { getCatalog } from '../content/getCatalog';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { presentAthlete, presentProfile } from './presentAthlete';
import { getRanking, roster } from './roster';

const getOwnId = ({ id }: Fighter) => String(id);

/** Routes for athletes, their rankings and their records. */
export function createAthleteRoutes(backend: Backend) {
  const sendList = (context: ServiceContext, listed: Fighter[], overallClass?: string) => {
    const { items, paging } = takeQueriedPage(context, listed, getOwnId, {
      fallback: 20,
    });
    return context.json({
      fighters: items.map(fighter => ({
        ...presentAthlete(fighter, context.get('caller')),
        ...(overallClass && { category: overallClass, rank: listed.indexOf(fighter) + 1 }),
      })),
      pagingResponse: paging,
    });
  };
  const sendProfiles = (getId: (fighter: Fighter) => string) => (context: ServiceContext) => {
    const { caller, catalogue } = getCatalog(backend, context);
    const found = (context.req.queries('id') ?? []).flatMap(
      wanted => roster.find(fighter => getId(fighter) === wanted) ?? [],
    );
    return context.json(found.map(fighter => presentProfile(fighter, caller, catalogue)));
  };

  return new Hono<ServiceEnv>()
    .basePath('/v4/external-table/mma')
    .get('/rankings', context => {
      const wanted = context.req.query('ctt') ?? '';
      return sendList(
        context,
        getRanking(wanted),
        wanted.endsWith('POUND_FOR_POUND') ? wanted : undefined,
      );
    })
    .get('/fighter', context => {
      const letter = context.req.query('lastNameStartLetter') ?? '';
      const byName = roster
        .filter(({ lastName }) => lastName.startsWith(letter))
        .sort((left, right) => left.lastName.localeCompare(right.lastName));
      return sendList(context, byName);
    })
    .get('/fighter/profiles', sendProfiles(getOwnId))
    .get('/fighter/profiles/external', sendProfiles(getExternalId))
    .get('/fighter/profiles/:id', context => {
      const { caller, catalogue } = getCatalog(backend, context);
      const fighter = roster.find(({ id }) => String(id) === context.req.param('id'));
      return fighter
        ? context.json(presentProfile(fighter, caller, catalogue))
        : fail(context, 404, 'contentNotAvailable');
    });
}
