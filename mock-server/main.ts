import { startService } from './createService';

startService({
  port: Number(process.env['PORT']) || 4700,
  tokenKey: process.env['SERVICE_TOKEN_KEY'],
})
  .then(({ origin }) => console.log(`The stand-in web service is at ${origin}`))
  .catch(error => {
    console.error(`The stand-in web service can't start: ${error.message}`);
    process.exitCode = 1;
  });
