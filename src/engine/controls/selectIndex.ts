import type { Dispatcher } from '../events/Dispatcher';
import { type Callback, runCallback } from './Callback';

/** A control with choices, of which one may hold. */
interface Selecting extends Dispatcher {
  readonly selectedIndex: number;
  /** Selects without telling anybody. */
  intSelectIndex: number;
  readonly selectHandler: Callback<[index: number]>;
}

/** Selects and tells so, also of -1, which selects nothing. The index that is selected already does nothing. */
export function selectIndex(control: Selecting, index: number): void {
  if (index === control.selectedIndex) return;
  control.intSelectIndex = index;
  control.raise('select', index);
  runCallback(control.selectHandler, index);
}
