import type { PhoneCalls, PhoneEvent } from './messages';

const listeners = new Map<string, ((event: never) => void)[]>();
const post = postMessage.bind(globalThis) as (message: unknown) => void;

/** Makes the function by which the game listens for something that happens on the phone. */
export const listen =
  (name: string) =>
  (listener: (event: never) => void): void =>
    void listeners.set(name, [...(listeners.get(name) ?? []), listener]);

export function callPhone<Name extends keyof PhoneCalls>(name: Name, ...values: Parameters<PhoneCalls[Name]>): void {
  post([name, ...values]);
}

addEventListener('message', ({ data: [name, event] }: MessageEvent<PhoneEvent>) => {
  for (const listener of listeners.get(name) ?? []) listener(event as never);
});
