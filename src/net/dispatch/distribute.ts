import type { Outlet } from '../../base/Outlet';
import { CL } from '../../base/services';

/** What is done with each member of a message. Members of `Always` are handed on also when absent. */
export type Receivers<Message, Always extends keyof Message = never> = {
  [Member in keyof Message]?: (
    value: Member extends Always ? Message[Member] : NonNullable<Message[Member]>,
    message: Message,
  ) => void;
};

/**
 * Hands the members of a message to their receivers, in the order of `members`. One that fails is
 * logged and does not stop the later ones, and so is one that nobody receives. Returns whether all
 * receivers went well.
 */
export function distribute<Message extends object, Always extends keyof Message = never>(
  name: string,
  message: Message,
  members: readonly (keyof Message & string)[],
  receivers: Outlet<Receivers<Message, Always>>,
  always: readonly Always[] = [],
): boolean {
  let isWell = true;
  for (const member of members) {
    const value = message[member];
    if (!value && !always.includes(member as keyof Message as Always)) continue;
    const receive = receivers.get(member) as ((value: unknown, all: Message) => void) | undefined;
    if (!receive) {
      if (value) CL.logCrashMessage(`${name}: nobody receives ${member}`);
      continue;
    }
    try {
      receive(value, message);
    } catch (error) {
      isWell = false;
      CL.logException(`${name}: ${member}`, error);
    }
  }
  return isWell;
}
