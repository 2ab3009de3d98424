import { showToast } from '../../host';
import type { Answer } from '../../net';
import { useFetched } from '../../users';
import { fetchMakes, fetchModels } from './api';

/** Says once that a list did not come; it is asked for again by itself. */
async function told<T>(answer: Promise<Answer<T>>, isRepeated: boolean): Promise<Answer<T>> {
  const end = await answer;
  if (!end.ok && !isRepeated) showToast(end.text, true);
  return end;
}

/** The makes of a type of vehicles and the models of a make; undefined while they are on their way. */
export function useModels(typ: number | undefined, make: number | undefined) {
  const makes = useFetched(typ, (type, isRepeated) =>
    told(fetchMakes(type, !isRepeated), isRepeated),
  );
  const models = useFetched(typ && make, (mid, isRepeated) =>
    told(fetchModels(typ ?? 0, mid, !isRepeated), isRepeated),
  );
  return { makes, models };
}
