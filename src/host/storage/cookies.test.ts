import { afterEach, expect, it, vi } from 'vitest';
import { cookies } from './cookies';

afterEach(() => cookies.clear());

it('answers with the cookies of the own host as they stand, and none of another', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await cookies.of('http://localhost:9091/')).toEqual({});
  // biome-ignore lint/suspicious/noDocumentCookie: as a server's answer does.
  for (const cookie of ['connect.sid=s%3A1.a=b==', 'empty=']) document.cookie = cookie;
  expect(await cookies.of('http://localhost:9091/crm/users/isloggedin')).toEqual({
    'connect.sid': 's%3A1.a=b==',
    empty: '',
  });
  expect(await cookies.of('http://localhost.example/')).toEqual({});
  await cookies.clear();
  expect(await cookies.of('http://localhost:9091/')).toEqual({});
});
