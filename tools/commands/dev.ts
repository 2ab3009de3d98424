/** For work on the code: the stand-in servers, and the application with fast refresh. */
import { spawn } from 'node:child_process';
import { accountTable, startService } from '../../service';
import { DEVELOPMENT } from '../development';

await startService();
console.log(accountTable());
const args = ['node_modules/expo/bin/cli', 'start', ...process.argv.slice(2)];
if (args.length === 2) args.push('--web');
const env = { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...DEVELOPMENT };
spawn(process.execPath, args, { stdio: 'inherit', env }).on('exit', (code) =>
  process.exit(code ?? 0),
);
