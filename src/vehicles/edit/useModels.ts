import { useFetched } from '../../ui/hooks';
import { fetchMakes, fetchModels } from './api';

/** The makes of a type of vehicles, and the models of a make. */
export const useModels = (typ: number | undefined, make: number | undefined) => ({
  makes: useFetched(fetchMakes, typ),
  models: useFetched(fetchModels, typ, make),
});
