import type { LabelKey } from '../store';

/** Nothing can be paid here now, as opposed to a user who does not want to. */
export class NoGateway extends Error {
  constructor(readonly reason: LabelKey) {
    super(reason);
  }
}
