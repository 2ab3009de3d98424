/*
 * Tests the reminder without rendering it. The mocked MC records each dialog that is opened or
 * updated, and the helpers read the props and buttons out of the last call and invoke their
 * handlers directly. Mails come from a service that runs for the whole file, so the link in one
 * can really be fetched.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../../service';
import { Realm } from '../../../store';
import { EML_VERIF_STEPS, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { MC, startApplication } from '../../../testing';
import { signIn } from '../../account/testing';
import { EmailVerifReminder } from './EmailVerifReminder';

const { ADD_EMAIL, VERIFY_EMAIL, EMAIL_SENT, VERIFICATION_DONE, EDIT_EMAIL } = EML_VERIF_STEPS;
let service: Service;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());
beforeEach(async () => {
  // Drops the calls of the test before, which shown would otherwise take for the present dialog.
  vi.clearAllMocks();
  startApplication();
  await signIn(service, '+915555500010', 'pinkcity');
});

/** What the dialog shows now. */
const shown = () => {
  // An update wins over an opening, which holds as long as no test opens a dialog after updating
  // one.
  const { content } = (MC.update.mock.lastCall ?? MC.open.mock.lastCall)![0];
  return { ...content.props.body.renderable.props, buttons: content.props.butConfig.buttons };
};
const press = (title: string) =>
  shown()
    .buttons.find((button: { title: string }) => button.title === title)
    .onPress();

it('has an address corrected and verified, and only the latest reminder tells of it', async () => {
  new EmailVerifReminder().showReminderModal(VERIFY_EMAIL);
  // The second reminder takes over the listening from the first, which the single update at the
  // end relies on.
  new EmailVerifReminder().showReminderModal(VERIFY_EMAIL);
  shown().onEdit();
  shown().onType(' myra@mail.in ');
  const mails = service.control.messages.length;
  press(getLabel('SEND_VERIF_LINK'));
  // Pressed while the first request is still running, this must not send a second mail.
  press(getLabel('SEND_VERIF_LINK'));
  await vi.waitFor(() =>
    expect(shown()).toMatchObject({ step: EMAIL_SENT, address: 'myra@mail.in' }),
  );
  expect(service.control.messages).toHaveLength(mails + 1);
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.EML_VERIF_REMINDER)).toMatchObject({
    checkLinkSent: true,
  });

  // From here only updates caused by the link are counted. Until one comes, shown falls back on
  // the opening call, whose step is VERIFY_EMAIL, so the wait below cannot succeed too early.
  MC.update.mockClear();
  const [, link = ''] = /(http\S+)/.exec(service.control.messages.at(-1)?.text ?? '') ?? [];
  await fetch(link);
  await vi.waitFor(() => expect(shown().step).toBe(VERIFICATION_DONE));
  expect(MC.update).toHaveBeenCalledTimes(1);
});

it('sends nothing that is no address, and goes back to where the user came from', () => {
  new EmailVerifReminder().showReminderModal(ADD_EMAIL);
  press(getLabel('SEND_VERIF_LINK'));
  expect(shown().error).toBe(getLabel('EMPTY_EML_MSG'));
  shown().onType('myra@mail');
  press(getLabel('SEND_VERIF_LINK'));
  expect(shown().error).toBe(getLabel('INVALID_EML_MSG'));
  // Editing starts from ADD_EMAIL with an error showing; cancelling has to bring back that step
  // and clear the error.
  shown().onEdit();
  expect(shown().step).toBe(EDIT_EMAIL);
  press(getLabel('CANCEL_BUTTON'));
  expect(shown()).toMatchObject({ step: ADD_EMAIL, error: '' });
});
