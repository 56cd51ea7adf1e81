import { WindowRoutes } from '#modules/base/WindowRoutes';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { Stop } from './stops';

/** By id. Of two names, the first. */
const CONSTANTS = new Map(
  Object.entries({ ...FunctionUIConst, ...FunctionConst })
    .reverse()
    .map(([name, id]) => [id, name]),
);
const MODULE_PATHS = Object.keys(import.meta.glob('/src/modules/**/*Module.ts'));

/** "mail/MailWindowModule 7011001 UI_EMAIL" */
export function titleOf(stop: Stop): string {
  if (typeof stop === 'string') return stop;
  const { name } = WindowRoutes.getInstance().openerOf(stop)!.constructor;
  const file = MODULE_PATHS.find(path => path.endsWith(`/${name}.ts`));
  return `${file?.slice('/src/modules/'.length, -'.ts'.length) ?? name} ${stop} ${CONSTANTS.get(stop) ?? ''}`;
}
