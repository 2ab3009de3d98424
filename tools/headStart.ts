import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { writeTexts } from './texts';

const SCRIPTS = '/_expo/static/js/web/';

/**
 * Browsers keep only those functions compiled that run while a script is being loaded, and the modules
 * of the application run later. This has them keep all of it, so that the next start compiles nothing.
 * The first page's script runs at once; there it would only delay a new user.
 */
const KEEP_ALL = '//# allFunctionsCalledOnLoad\n';

/** The address of the one script whose name begins with this. */
function scriptOf(folder: string, name: string): string {
  const found = readdirSync(join(folder, SCRIPTS)).filter((file) =>
    new RegExp(`^${name}-[0-9a-f]+\\.js$`).test(file),
  );
  if (found.length !== 1) throw new Error(`The build has ${found.length} scripts named ${name}`);
  return SCRIPTS + found[0];
}

/**
 * What the page does before any script has come. Where there is data, the thread that reads it begins
 * right away, and the browser fetches what the start will ask for.
 */
const early = (texts: object, thread: string, main: string) => `<script>
      window.textFiles = ${JSON.stringify(texts)};
      if (localStorage.getItem('store.hasFiles')) {
        const fetchEarly = (as, href, crossOrigin) =>
          href && document.head.append(
            Object.assign(document.createElement('link'), { rel: 'preload', as, crossOrigin, href }),
          );
        fetchEarly('script', '${main}', null);
        fetchEarly('fetch', window.textFiles[localStorage.getItem('host.language')], 'anonymous');
        window.storeThread = new Worker('${thread}');
        // Who finds none starts one.
        window.storeThread.onerror = () => {
          window.storeThread = undefined;
        };
      }
    </script>
  </head>`;

/** Lets a built page begin with all that a start needs at once, and with no more than that. */
export async function giveHeadStart(folder: string): Promise<void> {
  const page = join(folder, 'index.html');
  const content = await readFile(page, 'utf8');
  const main = scriptOf(folder, 'Running');
  await writeFile(join(folder, main), KEEP_ALL + (await readFile(join(folder, main), 'utf8')));
  const script = early(await writeTexts(folder), scriptOf(folder, 'worker'), main);
  await writeFile(
    page,
    content.replace('</head>', () => script),
  );
}
