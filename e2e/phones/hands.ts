import type { Device, Phone } from './Phone';

/** What happens on a phone, by what is shown. */
export type Stories = Readonly<Record<string, (device: Device) => Promise<void>>>;

export async function logIn(phone: Phone, number: string, password: string): Promise<void> {
  await phone.press('Let’s start');
  await phone.fill('Mobile number', number);
  await phone.press('Continue');
  await phone.fill('Your password', password);
  await phone.press('Log in');
}
