import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel } from '../../store/labels';
import { TextButton } from '../../ui/kit';

/** The way out of a step for whoever has come with the wrong account. */
export const LogOutButton = () => (
  <TextButton title={getLabel('LOGOUT_BUTTON')} onPress={() => EE.emitEvent(EVENT_TYPES.LOGOUT)} />
);
