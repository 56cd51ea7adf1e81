import { ModuleCommand } from '#tables/ModuleCommand';
import { DispatchManager } from './DispatchManager';

/** Checked by the compiler: each line below one of the comments must not compile. */
export function eventTypes(caller: object): void {
  const { FUNCTION_OPEN, START_FIGHT, LOGIN_SUCCESS, PLAY_NEXT_ROUND_FIGHT } = ModuleCommand;
  DispatchManager.dispatchEvent(LOGIN_SUCCESS);
  DispatchManager.dispatchEvent(START_FIGHT, [7011001, 3, 15]);
  DispatchManager.dispatchEventN(START_FIGHT, 7011001, 3, 15);
  DispatchManager.dispatchEvent4(START_FIGHT, 7011001, 3, 15);
  DispatchManager.dispatchEvent2(FUNCTION_OPEN, [1, 2]);
  DispatchManager.dispatchEvent(FUNCTION_OPEN, [[1, 2]]);
  DispatchManager.dispatchEvent(PLAY_NEXT_ROUND_FIGHT, { any: 'thing' });
  DispatchManager.addEventListener(START_FIGHT, (_functionId: number, _target: string | number) => {}, caller);
  DispatchManager.addEventListener(START_FIGHT, (_tab: string, _functionId: number) => {}, caller, ['tab']);
  DispatchManager.addEventListener(PLAY_NEXT_ROUND_FIGHT, (_round: { any: string }) => {}, caller);

  // @ts-expect-error This event carries nothing.
  DispatchManager.dispatchEvent(LOGIN_SUCCESS, 1);
  // @ts-expect-error This one carries something.
  DispatchManager.dispatchEvent(START_FIGHT);
  // @ts-expect-error The rounds are missing.
  DispatchManager.dispatchEvent(START_FIGHT, [7011001, 3]);
  // @ts-expect-error The list would be spread over the listener's parameters.
  DispatchManager.dispatchEvent(FUNCTION_OPEN, [1, 2]);
  // @ts-expect-error It takes a list of numbers.
  DispatchManager.dispatchEvent2(FUNCTION_OPEN, 1);
  // @ts-expect-error The event takes three values or four.
  DispatchManager.dispatchEvent3(START_FIGHT, 7011001, 3);
  // @ts-expect-error The function id is a number.
  DispatchManager.dispatchEventN(START_FIGHT, '7011001', 3, 15);
  // @ts-expect-error The event brings a number.
  DispatchManager.addEventListener(START_FIGHT, (_functionId: string) => {}, caller);
  // @ts-expect-error The bound argument comes first, and it is a text.
  DispatchManager.addEventListener(START_FIGHT, (_tab: number, _functionId: number) => {}, caller, ['tab']);
  // @ts-expect-error Nothing is bound and nothing is brought.
  DispatchManager.addEventListener(LOGIN_SUCCESS, (_functionId: number) => {}, caller);
}
