import { setupTestClient, type TestClient } from '../setupTestClient';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
  await client.signIn();
});
afterEach(() => client.service.close());

interface Corner {
  firstName: string;
  lastName: string;
}

it('lists the same fights for the live night as for the live tour stop', async () => {
  const show = client.service.events.getLive().find(({ kind }) => kind === 'TOUR');
  const { data: stop } = await client.call(`/api/v2/event/${show?.id}`);
  const { data: stats } = await client.call('/api/v4/external-table/mma/stats/events');
  const night = stats.upcomingEvents.find(({ live }: { live: boolean }) => live);
  expect(night.title).toBe(stop.title);

  const { data } = await client.call(`/api/v4/external-table/mma/stats/${night.eventId}`);
  const getName = ({ firstName, lastName }: Corner) => `${firstName} ${lastName}`;
  const fights = data.fights.map(({ red, blue }: Record<'red' | 'blue', Corner>) =>
    [red, blue].map(getName),
  );
  const announced = stop.subEvents.map(
    ({ details }: { details: { participants: { name: string }[] } }) =>
      details.participants.map(({ name }) => name),
  );
  expect(fights.reverse()).toEqual(announced);
  expect(stop.description).toContain(`${fights.length} fights live`);
});
