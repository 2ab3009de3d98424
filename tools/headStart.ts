import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { drawFirstPage } from './firstPage';
import { writeTexts } from './texts';

const SCRIPTS = '/_expo/static/js/web/';

/** As the builder has a page load its scripts. */
const SCRIPT = /<script src="([^"]+)" defer><\/script>/g;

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

/** Writes a script into the build, and answers with its address. */
async function addScript(folder: string, name: string, content: string): Promise<string> {
  const hash = createHash('md5').update(content).digest('hex');
  const address = `${SCRIPTS}${name}-${hash}.js`;
  await writeFile(join(folder, address), content);
  return address;
}

/** Makes one script of those that a page begins with, so that they come together or not at all. */
async function joinFirst(folder: string, addresses: readonly string[]): Promise<string> {
  const files = addresses.map((address) => join(folder, address));
  const scripts = await Promise.all(files.map((file) => readFile(file, 'utf8')));
  await Promise.all(files.map((file) => rm(file)));
  return addScript(folder, 'First', scripts.join('\n'));
}

/** Characters of a part; a browser takes over a compiled script in one go, and answers nobody meanwhile. */
const PART = 300_000;

/**
 * Parts the application's script between its modules, and answers with the addresses. The whole one
 * stays, and is asked for when a part doesn't hold what it should.
 */
async function partMain(folder: string): Promise<string[]> {
  const parts = [''];
  const whole = await readFile(join(folder, scriptOf(folder, 'Running')), 'utf8');
  for (const line of whole.split(/^(?=__d\()/m)) {
    if ((parts.at(-1) ?? '').length > PART) parts.push('');
    parts[parts.length - 1] += line;
  }
  return Promise.all(parts.map((part, i) => addScript(folder, `Running-${i}`, KEEP_ALL + part)));
}

/**
 * What the page does before any script has come. Where there is data, the thread that reads it begins
 * right away, and the browser fetches what the start will ask for.
 */
const early = (texts: object, thread: string, parts: readonly string[]) => `<script>
      window.textFiles = ${JSON.stringify(texts)};
      window.mainParts = ${JSON.stringify(parts)};
      if (localStorage.getItem('store.hasFiles')) {
        const fetchEarly = (as, href, crossOrigin) =>
          href && document.head.append(
            Object.assign(document.createElement('link'), { rel: 'preload', as, crossOrigin, href }),
          );
        for (const part of window.mainParts) fetchEarly('script', part, null);
        fetchEarly('fetch', window.textFiles[localStorage.getItem('host.language')], 'anonymous');
        window.storeThread = new Worker('${thread}');
        // Who finds none starts one.
        window.storeThread.onerror = () => {
          window.storeThread = undefined;
        };
      }
    </script>
  </head>`;

/**
 * The first page as a new user sees it before any script has come; the scripts take it over as it is.
 * What is pressed meanwhile is pressed again then (`pressAgain.web.ts`).
 */
const drawn = (content: string, script: string) => `<div id="root"></div>
    <template id="firstPage">${content}</template>
    <script>
      const begin = () => {
        const script = Object.assign(document.createElement('script'), { src: '${script}' });
        // Asked for again until it comes, as base/untilLoaded does with all others.
        script.onerror = () => setTimeout(begin, 1000);
        document.body.append(script);
      };
      if (localStorage.getItem('store.hasFiles')) begin();
      else {
        const root = document.getElementById('root');
        root.append(document.getElementById('firstPage').content);
        window.pressedEarly = [];
        root.onclick = ({ target }) => {
          const control = target.closest('[tabindex]');
          if (!control) return;
          // It stays as it looks under a finger, so that everybody sees that the press counts.
          control.style.opacity = 0.4;
          window.pressedEarly.push(control);
        };
        // So the builder's toolkit is told that the page is there.
        window.__EXPO_ROUTER_HYDRATE__ = true;
        // Once the page is seen with all its letters, or soon, where the browser doesn't tell.
        const seen = (tell) =>
          new PerformanceObserver(() => requestAnimationFrame(() => requestAnimationFrame(tell)))
            .observe({ type: 'paint', buffered: true });
        const soon = (tell) => setTimeout(tell, 1000);
        Promise.race([new Promise(seen), new Promise(soon)]).finally(begin);
      }
    </script>`;

const styled = (styles: Record<string, string>) =>
  Object.entries(styles).map(([id, rules]) => `<style id="${id}">${rules}</style>`);

/** Lets a built page begin with all that a start needs at once, and with no more than that. */
export async function giveHeadStart(folder: string): Promise<void> {
  const page = join(folder, 'index.html');
  const content = await readFile(page, 'utf8');
  const parts = await partMain(folder);
  const script = early(await writeTexts(folder), scriptOf(folder, 'worker'), parts);
  const first = await drawFirstPage(folder);
  const addresses = [...content.matchAll(SCRIPT)].map(([, address = '']) => address);
  const firstScript = await joinFirst(folder, addresses);
  const preload = `<link rel="preload" as="script" href="${firstScript}" />`;
  const head = [preload, ...styled(first.styles), script];
  await writeFile(
    page,
    content
      .replaceAll(SCRIPT, '')
      .replace('</head>', () => head.join('\n    '))
      .replace('<div id="root"></div>', () => drawn(first.content, firstScript)),
  );
}
