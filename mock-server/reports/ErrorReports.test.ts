import { setupTestClient } from '../setupTestClient';

it('extracts error events from the envelopes that the client sends', async () => {
  const client = await setupTestClient();
  const lines = [
    { event_id: 'a1', sent_at: '2030-05-01T10:00:00Z' },
    { type: 'session' },
    { sid: 's1' },
    { type: 'event' },
    { message: 'JSError:init:', tags: { realm: 'qor.vantor' } },
  ];
  const text = lines.map(line => JSON.stringify(line)).join('\n');
  client.service.reports.add(text);
  expect(client.service.reports.getEvents()).toEqual([lines[4]]);
  const response = await client.call('/api/1/envelope/?sentry_key=0', { method: 'POST', body: {} });
  expect(response.status).toBe(200);
  expect(client.service.reports.envelopes).toHaveLength(2);
  await client.service.close();
});
