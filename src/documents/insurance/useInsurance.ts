import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useFetched, useKeyValue, useRows } from '../../ui/hooks';
import type { ConstantName } from './api';
import { Insurance } from './Insurance';
import { stageOf } from './rules';

/** The user's insurance against accidents, and how far it is. */
export function useInsurance() {
  const policy = useRows('AccidentInsurance').at(0);
  const [steps] = useKeyValue(REALM_KEY_VALUE_KEYS.INSURANCE_STEPS);
  return { policy, stage: stageOf(policy, steps ?? {}, Date.now()) };
}

const fetchConstants = (...names: ConstantName[]) =>
  Insurance.instance.fetchInsuranceConstants(...names);

/** What is to be said of the insurance, always with the same names. */
export const useInsuranceConstants = (...names: ConstantName[]) =>
  useFetched(fetchConstants, ...names);
