/*
 * Checks what the service hands out as files: pictures of vehicles, signed scripts and the
 * material for an installation. The three tests share one service and one signed-in user, set up
 * once before them, and fetch over real HTTP. The picture test also follows the socket, where the
 * change is announced before the new data is asked for.
 */
import { createHash, createPublicKey, verify } from 'node:crypto';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { AUDIO_LANG } from '../../src/store/constants/languages';
import { type Service, startService } from '..';
import { scriptPublicKey } from '../scripts';
import { signIn, TestSocket } from '../testing';

let service: Service;
let cookie: string;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  cookie = await signIn(service);
});
afterAll(() => service.stop());

test('a vehicle’s picture is kept, announced, served again and replaced', async () => {
  const phone = TestSocket.main(service, cookie);
  await phone.next('ready');
  const send = async (type: string, text: string) => {
    const form = new FormData();
    form.append('vid', '2002');
    form.append('msg', '');
    // The name tries to climb out of its folder and claims to be a picture throughout, so the
    // refusal of text/html below must come from the type and not from the ending.
    form.append('files', new Blob([text], { type }), '../../car.png');
    const answer = await fetch(`http://${service.hosts.glHost}/gl/users/documents/vehicleImage`, {
      method: 'POST',
      headers: { cookie: `connect.sid=${cookie}` },
      body: form,
    });
    return { status: answer.status, data: (await answer.json()).data };
  };
  expect(await send('text/html', '<script>')).toMatchObject({ status: 415 });
  const first = await send('image/png', 'first');
  // The announcement is awaited first, so that the data fetched next has the new picture in it.
  await phone.next('msync');
  phone.send({ a: 'fetchData' });
  const { staticLinks, bikes } = await phone.next<{
    staticLinks: { VEHICLE_PREFIX: string };
    bikes: { idx: number; img?: string }[];
  }>('sData');
  const { img } = bikes.find(({ idx }) => idx === 2002)!;
  expect(first).toEqual({ status: 200, data: { image: img } });

  const address = (name = '') => `${staticLinks.VEHICLE_PREFIX}/${name}?v=1`;
  const served = await fetch(address(img));
  expect(served.headers.get('content-type')).toBe('image/png');
  expect(await served.text()).toBe('first');
  const second = await send('image/png', 'second');
  expect(await (await fetch(address(second.data.image))).text()).toBe('second');
  // The second picture has a name of its own, and the first can't be had under its old one any
  // more.
  expect((await fetch(address(img))).status).toBe(404);
});

test('a script comes with a signature over its text and all that it is meant for', async () => {
  // The text has characters beyond ASCII, so the digest below matches only if both sides hash the
  // same UTF-8 bytes.
  service.control.publish({ jsver: 307, text: 'start(“जयपुर”)' });
  // The phone has script 306, one below the published 307, and so is offered the newer one.
  const query = 'os=android&app=371&js=306&prodId=1';
  const offer = await fetch(`http://${service.hosts.glHost}/gl/app/app/chkjsup?${query}`);
  expect(await offer.json()).toEqual({ data: { jsver: 307, appver: 371 } });

  const path = `http://${service.hosts.resHost}/mobileapp/android.p.1.a.371.j`;
  expect((await fetch(`${path}.308.js`)).status).toBe(404);
  const answer = await fetch(`${path}.307.js`);
  // A missing header gives an empty signature, and the check at the end then fails.
  const signature = Buffer.from(answer.headers.get('x-script-signature') ?? '', 'hex');
  // Node takes a bare Ed25519 key as a JWK, whose x is base64url, so the hex is written anew.
  const x = Buffer.from(scriptPublicKey(), 'hex').toString('base64url');
  const key = createPublicKey({ key: { kty: 'OKP', crv: 'Ed25519', x }, format: 'jwk' });
  const digest = createHash('sha512')
    .update(await answer.text())
    .digest('hex');
  // The signed text has five lines: platform, product, app version, script version and the SHA-512
  // of the script in hex. The algorithm is null because Ed25519 brings its own hash.
  const isFor = (platform: string) =>
    verify(null, Buffer.from(`${platform}\n1\n371\n307\n${digest}`), key, signature);
  // The same signature must fail for another platform, which shows that the platform is part of
  // what was signed.
  expect([isFor('android'), isFor('ios')]).toEqual([true, false]);
});

test('all that explains an installation can be had, in each language that is spoken', async () => {
  const headers = { cookie: `connect.sid=${cookie}` };
  const resources = `http://${service.hosts.glHost}/gl/tarvo/faqs/getInstRsrcs?hwtyp=1`;
  const { data } = await (await fetch(resources, { headers })).json();
  const { audUrl, fnms, dUrl, manual, instImages } = data;
  const kindOf = async (address: string) => (await fetch(address)).headers.get('content-type');
  for (const folder of AUDIO_LANG) {
    expect(await kindOf(`${audUrl}/${folder}/${fnms.SCAN_QR}`)).toBe('audio/wav');
  }
  expect(await kindOf(`${dUrl}/${manual}`)).toBe('application/pdf');
  expect(await kindOf(instImages[0].files[2].img)).toBe('image/png');
  // An unknown language is answered with 404 and not with the sound of another one.
  expect((await fetch(`${audUrl}/Klingon/${fnms.SCAN_QR}`)).status).toBe(404);
});
