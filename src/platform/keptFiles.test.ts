import { expect, it } from 'vitest';
import { keptFiles } from './keptFiles';
import { inlineFile, localFile } from './localFile';

const file = (text: string, name = 'page.txt') =>
  localFile(`data:text/plain;base64,${btoa(text)}`, name, 'text/plain');

it('keeps files by folder and key, whatever their names say', async () => {
  const odd = '../../etc/a b%2F.txt';
  await keptFiles.keep('papers', odd, await file('first', odd));
  await keptFiles.keep('papers', 'other', await file('second'));
  await keptFiles.keep('chat', odd, await file('elsewhere'));
  await keptFiles.keep('papers', odd, await file('replaced', odd));

  const found = (await keptFiles.read('papers', odd))!;
  expect([found.name, found.type, found.size]).toEqual([odd, 'text/plain', 'replaced'.length]);
  expect(await inlineFile(found)).toBe(`data:text/plain;base64,${btoa('replaced')}`);
  expect((await keptFiles.list('papers')).map(({ key }) => key)).toEqual(['other', odd]);

  await keptFiles.remove('papers', odd);
  expect(await keptFiles.read('papers', odd)).toBeUndefined();
  await keptFiles.empty('papers');
  expect(await keptFiles.list('papers')).toEqual([]);
  expect(await keptFiles.list('chat')).toHaveLength(1);
});
