import { CL } from '../../app/services';

/**
 * What is done with each member of a message; the order here is the order of the work. Members of
 * `Always` are handed on also when the message has none.
 */
export type Destinations<Message, Always extends keyof Message = never> = {
  [Member in keyof Message]?: (
    value: Member extends Always ? Message[Member] : NonNullable<Message[Member]>,
    message: Message,
  ) => void;
};

/**
 * Hands the members of a message to their destinations. One that fails is logged and does not stop
 * the later ones. Returns whether all went well.
 */
export function distribute<Message extends object, Always extends keyof Message = never>(
  name: string,
  message: Message,
  destinations: Destinations<Message, Always>,
  always: readonly Always[] = [],
): boolean {
  const steps = Object.entries(destinations) as [string, (value: unknown, all: Message) => void][];
  let isWell = true;
  for (const [member, destination] of steps) {
    const value = message[member as keyof Message];
    if (!value && !always.includes(member as Always)) continue;
    try {
      destination(value, message);
    } catch (error) {
      isWell = false;
      CL.logException(`${name}: ${member}`, error);
    }
  }
  return isWell;
}
