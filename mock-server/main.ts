import { startService } from './createService';
import { simulateAudience } from './engagement/simulateAudience';
import { MATCH_STEP } from './plugins/presentMatch';
import { publishMatches } from './plugins/publishMatches';

startService({
  port: Number(process.env['PORT']) || 4700,
  preset: process.env['SERVICE_PRESET'],
  tokenKey: process.env['SERVICE_TOKEN_KEY'],
})
  .then(service => {
    simulateAudience(service);
    setInterval(() => publishMatches(service, service.origin), MATCH_STEP).unref();
    console.log(`The mock server is at ${service.origin}`);
  })
  .catch(error => {
    console.error(`The mock server can't start: ${error.message}`);
    process.exitCode = 1;
  });
