/** Starts the stand-in servers, builds the application when it has changed, and serves it. */
import { accountTable, startService } from '../../service';
import { build, isFresh } from '../build';
import { DEVELOPMENT } from '../development';
import { serve } from '../serve';

const FOLDER = 'dist/web';
const port = Number(process.env.PORT) || 8080;

const service = await startService();
if (!isFresh(FOLDER)) {
  console.log('Building the application …');
  await build('web', FOLDER, DEVELOPMENT);
}
await serve(FOLDER, port);
console.log(`
${accountTable()}

Tarvo runs at   http://localhost:${port}
Make trouble at ${service.controlPage}
Press Ctrl+C to stop. One-time codes and other messages to people appear here:
`);
