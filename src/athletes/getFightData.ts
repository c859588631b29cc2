import { replaceApiVersion } from '#/content/endpoints';
import { getRecord, type Query } from '#/content/getRecord';
import { createSanitizer, type FieldTypes } from '#/lib/untrusted';
import { http } from '#/realm/DependencyManager';

const names = (list: string) => list.split(/\s+/);

/** The fields that are read from athletes, profiles and live statistics. */
export const FIGHT_FIELDS: FieldTypes = {
  text: names(`card category city country currentRoundTime description endTime firstName image imgUrl
    lastName method name nickname outcome ringfoldDebut status title winMethod`),
  scalar:
    names(`absorbedPerMin accuracy age armReach armReachMetric controlTime currentRound defence
    draws endRound eventId fighterID fighterId fightId height heightMetric id knockdowns
    landedPerMin losses rank reversals submissionAttempts submissionAvg takedownAccuracy
    takedownAvg takedowns totalSigStrikesAttempted totalStrikes weight weightMetric wins winsByKo
    winsBySubmission winsStreak`),
  record: names(`blue externalSource fightRef grappling opponent pagingResponse record records red
    result stats venue`),
  recordList: names('fighterGallery fighters fights images pastEvents upcomingEvents'),
};

const sanitize = createSanitizer(FIGHT_FIELDS);

/** GETs from the fight statistics API and checks the response's fields. */
export async function getFightData<Response>(path: string, query?: Query): Promise<Response> {
  const url = `${replaceApiVersion(http().baseUrl, 'v4')}/external-table/mma${path}`;
  return sanitize(await getRecord<Response>(url, query));
}
