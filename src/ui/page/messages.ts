interface PageMessage {
  type: string;
  [member: string]: unknown;
}

interface PageHandler {
  action: string;
  handler: (message: PageMessage) => void;
}

/** The configuration of a web page whose messages go to the handlers of their type. */
export function getConfigForPlanDetails<C extends object>(
  config = {} as C,
  handlers: readonly PageHandler[] = [],
): C & { onMessage: (text: string) => void } {
  if ('onMessage' in config && config.onMessage) {
    console.warn(
      'On message passed to getConfigForPlanDetails will never be called instead use handlers argument',
    );
  }
  return {
    ...config,
    onMessage: (text) => {
      let message: PageMessage | null;
      try {
        message = JSON.parse(text);
      } catch (error) {
        console.warn('Unable to parse web view event:', text, error);
        return;
      }
      for (const { action, handler } of handlers) if (action === message?.type) handler(message);
    },
  };
}
