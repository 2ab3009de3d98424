/*
 * Lets a person call methods of the control from a browser or a command line. One table names the
 * permitted deeds; the page makes a form of each entry, and the POST route looks the name up in
 * the same table before it calls the method with the parsed body. A hook in front of all routes
 * turns away requests that come from elsewhere.
 */
import Fastify, { type FastifyInstance } from 'fastify';
import type { Control } from './control';

/** What a person may do, each with an example of what it takes. */
const DEEDS = {
  fault: { at: '/gl/users/fuelLogv2', how: 'refuse', data: 'Not today.', late: 500, times: 1 },
  clear: {},
  cut: {},
  forget: {},
  leave: {},
  comeBack: {},
  tell: { action: 'svr_err', data: { show: true, key: 'demo', text: 'We are back at 6 pm.' } },
  tellHosts: { action: 'newnotif', data: '[{"vid":2001,"wts":1}]' },
  hold: { vid: 2001, ignition: false },
  handle: { did: 3204, engine: true, lean: 0.4, isOffline: false },
  dealer: { dealerId: 501, text: 'Your vehicle is ready.', read: true },
  garble: { count: 20 },
  flood: { vid: 2001, perSecond: 5000, seconds: 5 },
  publish: { jsver: 307, text: '// A newer script' },
} as const satisfies Partial<Record<keyof Control, object>>;

type Deed = keyof typeof DEEDS;
/**
 * Looks at own keys only, so inherited names such as "toString" are no deeds.
 */
const isDeed = (name: string): name is Deed => Object.hasOwn(DEEDS, name);

/**
 * The ampersand goes first; otherwise the "&lt;" made from "<" would turn into "&amp;lt;".
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

const page = (control: Control) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>The service</title>
<style>
  body { font: 1rem/1.5 system-ui; margin: 2rem; color-scheme: light dark; max-width: 60rem }
  form { display: flex; gap: .5rem; margin: .5rem 0 }
  button { width: 8rem } input { flex: 1; font-family: monospace } pre { overflow: auto }
</style>
<h1>The service</h1>
${Object.entries(DEEDS)
  .map(([name, example]) => {
    const takes = Object.keys(example).length > 0;
    const field = takes ? `<input aria-label="${name}" value='${JSON.stringify(example)}'>` : '';
    return `<form data-deed="${name}"><button>${name}</button>${field}</form>`;
  })
  .join('\n')}
<pre>${escaped(JSON.stringify(control.state, null, 2))}</pre>
<script>
  for (const form of document.forms) form.onsubmit = async (event) => {
    event.preventDefault();
    const body = form.querySelector('input')?.value ?? '{}';
    const answer = await fetch('/' + form.dataset.deed, { method: 'POST', body });
    if (answer.ok) location.reload(); else alert(await answer.text());
  };
</script>
</html>`;

/** Serves the control to people: as a page, and to `curl localhost:9090/cut -d '{}'`. */
export async function openControlPage(control: Control, port: number): Promise<FastifyInstance> {
  const door = Fastify({ forceCloseConnections: true });
  // With the built-in parsers gone, the one below reads every body as JSON, whatever its content
  // type: curl -d announces a form, and fetch with a string announces plain text.
  door.removeAllContentTypeParsers();
  door.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => {
    try {
      done(null, JSON.parse(String(body)));
    } catch (error) {
      // Without the status, malformed JSON would be answered as a failure of the server, with 500.
      done(Object.assign(error as Error, { statusCode: 400 }));
    }
  });
  door.addHook('onRequest', async ({ headers: { origin, host = '' } }, reply) => {
    // Pages of other sites that are open in the same browser have no say here.
    const isOurs = /^(localhost|127\.0\.0\.1):\d+$/.test(host);
    if (!isOurs || (origin && origin !== `http://${host}`)) return reply.code(403).send();
    return undefined;
  });
  door.get('/', (_request, reply) => reply.type('text/html; charset=utf-8').send(page(control)));
  door.get('/state', () => control.state);
  door.post<{ Params: { deed: string }; Body: unknown }>(
    '/:deed',
    async ({ params, body }, reply) => {
      if (!isDeed(params.deed)) return reply.code(404).send(`There is no "${params.deed}".\n`);
      const deed = control[params.deed] as (wish: unknown) => unknown;
      // Taken off its object the method has lost its `this`, hence the call. A deed that takes
      // time, such as a flood of five seconds, is answered only when it is over.
      await deed.call(control, body);
      return 'Done.\n';
    },
  );
  await door.listen({ port, host: '127.0.0.1' });
  return door;
}
