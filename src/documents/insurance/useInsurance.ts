import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useFetched, useKeyValue, useRows, useToday } from '../../ui/hooks';
import type { ConstantName } from './api';
import { Insurance } from './Insurance';
import { latestPolicy, stageOf } from './rules';

/** The user's insurance against accidents, and how far it is. */
export function useInsurance() {
  // It may end with the day.
  useToday();
  const now = Date.now();
  const policy = latestPolicy(useRows('AccidentInsurance'), now);
  const [steps] = useKeyValue(REALM_KEY_VALUE_KEYS.INSURANCE_STEPS);
  return { policy, stage: stageOf(policy, steps ?? {}, now) };
}

const fetchConstants = (...names: ConstantName[]) =>
  Insurance.instance.fetchInsuranceConstants(...names);

/** What is to be said of the insurance, always with the same names. */
export const useInsuranceConstants = (...names: ConstantName[]) =>
  useFetched(fetchConstants, ...names);
