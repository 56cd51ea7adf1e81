import { openById } from '#data/openById';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import type { Treatment } from './Exception';
import { exceptions } from './exceptions';

/** A window's id, or the name under which the exceptions know a window that has none. */
export type Stop = number | string;

function exceptionsOf(stop: Stop) {
  return exceptions.filter(one => ('id' in one && one.id === stop) || ('name' in one && one.name === stop));
}

export function treatmentOf(stop: Stop): Treatment {
  const opener = typeof stop === 'number' && WindowRoutes.getInstance().openerOf(stop);
  const ofModule = exceptions.filter(
    one => 'module' in one && opener && opener.constructor === (one.module as unknown),
  );
  return Object.assign({}, ...ofModule, ...exceptionsOf(stop));
}

export function makeLateModules(): void {
  for (const one of exceptions) if ('module' in one) one.module.getInstance();
}

/** All windows of the running game. */
export function allStops(): Stop[] {
  makeLateModules();
  return [...WindowRoutes.getInstance().ids, ...exceptions.flatMap(one => ('name' in one ? one.name : []))];
}

/** Sees to it that a window can be opened, and gives what opens it. */
export function openerOf(stop: Stop, params = treatmentOf(stop).params): () => void {
  if (typeof stop === 'string') {
    const named = exceptionsOf(stop).find(one => 'open' in one);
    if (!named) throw new Error(`src/tools/tour/exceptions.ts knows no window "${stop}"`);
    return named.open;
  }
  const routes = WindowRoutes.getInstance();
  if (!routes.openerOf(stop)) makeLateModules();
  if (!routes.openerOf(stop))
    throw new Error(`No module opens the window ${stop}. Does src/game/ModuleList.ts name it?`);
  return () => openById(stop, params);
}
