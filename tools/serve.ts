import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream';
import { FORMS } from './compress';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
};

/** What nobody can read, as `/%`, is the application's as well. */
function pathOf({ url = '/' }: IncomingMessage): string {
  try {
    return decodeURIComponent(new URL(`http://localhost${url}`).pathname);
  } catch {
    return '/';
  }
}

/** The smallest form of a file that the asker can read, as far as the build has left one. */
function formOf(file: string, { headers }: IncomingMessage): keyof typeof FORMS | undefined {
  const accepted = String(headers['accept-encoding'] ?? '').split(/\s*,\s*/);
  return (['br', 'gzip'] as const).find(
    (form) => accepted.includes(form) && existsSync(file + FORMS[form]),
  );
}

/**
 * Serves a built application; every address without a file of its own is the application. `before`
 * tells what a script begins with besides its own lines.
 */
export function serve(
  folder: string,
  port: number,
  before: (path: string) => string | undefined = () => undefined,
): Promise<Server> {
  const server = createServer((request, response) => {
    const path = pathOf(request);
    const wanted = join(folder, normalize(path));
    const isFile = existsSync(wanted) && !!statSync(wanted, { throwIfNoEntry: false })?.isFile();
    const file = isFile ? wanted : join(folder, 'index.html');
    // The built files bear their contents' hash in their names, all but the page itself.
    const isLasting = isFile && /^\/(_expo|assets)\//.test(path);
    const cache = isLasting ? 'max-age=31536000, immutable' : 'no-cache';
    const beginning = before(path);
    const form = beginning === undefined ? formOf(file, request) : undefined;
    response.writeHead(200, {
      'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
      'cache-control': cache,
      vary: 'accept-encoding',
      ...(form && { 'content-encoding': form }),
    });
    if (beginning) response.write(beginning);
    // A new build takes the files away for a while, and browsers leave in the middle of them.
    pipeline(createReadStream(form ? file + FORMS[form] : file), response, () => {});
  });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => resolve(server));
  });
}
