import type { Listener } from '#engine';
import { IdGenerator } from './IdGenerator';

/** Ids stand beside their owners, so neither copies nor subclasses inherit them. */
const objectIds = new WeakMap<object, string>();
const functionIds = new WeakMap<Listener, string>();

function idOf<Owner extends object>(ids: WeakMap<Owner, string>, owner: Owner, make: () => string): string {
  let id = ids.get(owner);
  if (id === undefined) ids.set(owner, (id = make()));
  return id;
}

/** The key under which a function and its caller are registered, such as "7-3". No other pair has it. */
export function pairKey(fn: Listener, caller: object): string {
  return idOf(objectIds, caller, IdGenerator.newObjId) + idOf(functionIds, fn, IdGenerator.newFunId);
}
