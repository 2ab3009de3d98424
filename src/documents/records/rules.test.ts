/*
 * Checks which picture each file of a document gets after a change, when the servers may have
 * reordered, renamed or dropped files. The cases differ in the reply, while the document before
 * the change stays the same.
 */
import { expect, it } from 'vitest';
import { thumbnailsAfter } from './rules';

const before = { files: ['front', 'back'], thumbnails: ['Front', 'Back'] };

// `pull` names the files taken away, `added` holds the pictures of the new ones, and `files` is
// the reply. With `theirs` and `new` in the reply but one added picture, two unknown names face
// one picture, so both get null rather than a wrong one; `back` keeps its own by name.
it.each<
  [what: string, pull: string[], added: (string | null)[], files: string[], shown: unknown[]]
>([
  ['a new file in the old one’s place', ['front'], ['New'], ['new', 'back'], ['New', 'Back']],
  ['a new file behind the others', ['front'], ['New'], ['back', 'new'], ['Back', 'New']],
  ['a new file under the old one’s name', ['front'], ['New'], ['front', 'back'], ['New', 'Back']],
  ['the same, without a picture', ['front'], [null], ['back', 'front'], ['Back', null]],
  ['both sides new', ['front', 'back'], ['A', 'B'], ['a', 'b'], ['A', 'B']],
  ['one side gone', ['front'], [], ['back'], ['Back']],
  ['a page more', [], ['New'], ['front', 'back', 'new'], ['Front', 'Back', 'New']],
  ['all files renamed', ['front'], ['New'], ['1', '2'], [null, null]],
  ['a page of another phone', ['front'], ['New'], ['back', 'theirs', 'new'], ['Back', null, null]],
  ['the back gone by another phone', ['front'], ['New'], ['new'], ['New']],
])('gives each page its own picture: %s', (_what, pull, added, files, shown) => {
  expect(thumbnailsAfter(files, before, { pull, added })).toEqual(shown);
});
