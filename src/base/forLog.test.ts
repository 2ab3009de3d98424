import { expect, it } from 'vitest';
import { forLog } from './forLog';

it.each([
  [
    'wss://a/wss?cookie=s%3Aabc&reqver=371&apntkn=xyz',
    'wss://a/wss?cookie=***&reqver=371&apntkn=***',
  ],
  ['connect.sid=s%3Aabc; Path=/', 'connect.sid=***; Path=/'],
  ['{"cmob":"+91","pwd":"a\\"b","otp":1234}', '{"cmob":"+91","pwd":***,"otp":***}'],
  ['{"d":"{\\"tkn\\":\\"abc\\",\\"vid\\":1}"}', '{"d":"{\\"tkn\\":***,\\"vid\\":1}"}'],
  ['{"tkns":["a","b"],"vid":1}', '{"tkns":***],"vid":1}'],
  [{ not: 'a text' }, '[object Object]'],
])('leaves the secrets out of %s', (text, shown) => {
  expect(forLog(text)).toBe(shown);
});

it('cuts long texts, also in the middle of a secret, in no time', () => {
  const begin = performance.now();
  expect(forLog(`{"cyp":"${'a'.repeat(5_000_000)}`)).toBe('{"cyp":***… (5000008 characters)');
  expect(forLog('tkn'.repeat(1_000_000)).length).toBeLessThan(600);
  expect(performance.now() - begin).toBeLessThan(1000);
});
