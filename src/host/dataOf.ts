import { within } from './within';

/** How long the servers may take for the rest of an answer, in ms. */
const PATIENCE = 30_000;

/** What an answer of the servers holds. An iPhone waits for ever for the rest of one that has broken off. */
export async function dataOf(answer: Response) {
  const content = await within(PATIENCE, answer.json());
  if (!content) throw new Error('The answer has broken off');
  return content.data;
}
