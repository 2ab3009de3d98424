/**
 * Between two attempts to send an order, in ms, and how many follow the first one: enough for a new
 * connection in place of a slow one that has died while the phone slept.
 */
const RETRY_AFTER = 500;
const RETRIES = 24;
/** When an order that nobody has confirmed is sent again, and how often. */
const CHECK_AFTER = 2500;
const REPEAT_AFTER = 1500;
const REPEATS = 3;

interface Delivery {
  /** Whether it went out. */
  send(): boolean;
  isAnswered(): boolean;
  /** Some trackers take their time, so that nothing follows from silence. */
  isPatient: boolean;
  /** It never left the phone, or nobody answers. */
  onFailure(wasSent: boolean): void;
}

/** Sends an order over the air until it is out and answered; the result gives that up. */
export function deliver({ send, isAnswered, isPatient, onFailure }: Delivery): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const later = (task: () => void, after: number) => {
    timer = setTimeout(task, after);
  };
  const repeat = (count: number) => {
    send();
    if (isAnswered()) return;
    if (count === REPEATS) onFailure(true);
    else later(() => repeat(count + 1), REPEAT_AFTER);
  };
  const check = () => {
    if (!isAnswered() && !isPatient) later(() => repeat(1), REPEAT_AFTER);
  };
  const attempt = (failures: number) => {
    if (send()) later(check, CHECK_AFTER);
    else if (failures < RETRIES) later(() => attempt(failures + 1), RETRY_AFTER);
    else onFailure(false);
  };
  attempt(0);
  return () => clearTimeout(timer);
}
