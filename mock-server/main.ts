import { startService } from './createService';

startService({
  port: Number(process.env['PORT']) || 4700,
  preset: process.env['SERVICE_PRESET'],
  tokenKey: process.env['SERVICE_TOKEN_KEY'],
})
  .then(({ origin }) => console.log(`The mock server is at ${origin}`))
  .catch(error => {
    console.error(`The mock server can't start: ${error.message}`);
    process.exitCode = 1;
  });
