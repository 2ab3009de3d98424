import type { Tutorial, Tutorials } from '../../vehicles';

interface Category {
  /** Counted from 1; one without videos keeps its place. */
  place: number;
  name: string;
  videos: readonly Tutorial[];
}

/** The categories that have videos, those with numbers first; two of them may share a name. */
export const categoriesOf = ({ cats = {}, tuts = [] }: Tutorials): Category[] =>
  Object.entries(cats)
    .map(([key, name], i) => ({
      place: i + 1,
      name,
      videos: tuts.filter(({ category }) => String(category) === key),
    }))
    .filter(({ videos }) => videos.length > 0);
