import { DispatchManager } from '#core/schedule/DispatchManager';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { Treatment } from './Exception';
import { exceptions } from './exceptions';

/** A window's id, or the name under which the exceptions know a window that has none. */
export type Stop = number | string;

const MODULE_PATHS = Object.keys(import.meta.glob('/src/modules/**/*Module.ts'));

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

/** "mail/MailWindowModule 7011001 UI_EMAIL" */
export function titleOf(stop: Stop): string {
  if (typeof stop === 'string') return stop;
  const { name } = WindowRoutes.getInstance().openerOf(stop)!.constructor;
  const file = MODULE_PATHS.find(path => path.endsWith(`/${name}.ts`));
  const [constant = ''] = Object.entries({ ...FunctionUIConst, ...FunctionConst }).find(([, id]) => id === stop) ?? [];
  return `${file?.slice('/src/modules/'.length, -'.ts'.length) ?? name} ${stop} ${constant}`;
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
  return () => DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, stop, params);
}
