import { expect, it } from 'vitest';
import { sizeOfBase64 } from './rules';

it.each([1, 2, 3, 4, 1_572_864, 1_572_865])('knows the size of %i bytes', (size) => {
  expect(sizeOfBase64(Buffer.alloc(size).toString('base64'))).toBe(size);
});
