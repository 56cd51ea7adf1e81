// `npm run tour -- mail 7011001` visits only the windows whose titles hold one of the words.
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { playGame } from '#local/headless';
import { BaseModule } from '#modules/base/BaseModule';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { FunctionConst } from '#tables/FunctionConst';
import { isWanted, moduleFiles, walkLeg } from './legs/headless';
import { makeLateModules } from './stops';

const layoutFiles = import.meta.glob('/src/**/ui/*UI.ts');

walkLeg(1);

/** The module that a file is named after, unless it is there to be extended. */
async function moduleIn(path: string): Promise<{ getInstance(): BaseModule } | undefined> {
  const name = basename(path, '.ts');
  if (readFileSync(`.${path}`, 'utf8').includes(`abstract class ${name}`)) return undefined;
  const type = (await moduleFiles[path]!())[name] as { prototype?: object; getInstance(): BaseModule } | undefined;
  return type?.prototype instanceof BaseModule ? type : undefined;
}

test('every module with window ids is made at the start, or known to be made later', async () => {
  await playGame();
  makeLateModules();
  const routes = WindowRoutes.getInstance();
  const made = new Set(routes.canUseModules);
  for (const path of Object.keys(moduleFiles).filter(isWanted)) (await moduleIn(path))?.getInstance();
  const forgotten = routes.ids.map(id => routes.openerOf(id)!).filter(module => !made.has(module));
  const names = [...new Set(forgotten.map(module => module.constructor.name))];
  expect(names, 'Add them to src/game/ModuleList.ts, or as `module` to src/tools/tour/exceptions.ts').toEqual([]);
});

/** Of two modules that ask for an id, the later one opens it. The first of these give theirs up. */
const TAKEN_OVER = {
  [FunctionConst.FUNCTION_EQUIP]: 'BagTabModule, XianFuModule',
  [FunctionConst.FUNCTION_PET]: 'PetWindowModule, PetUpgradeModule',
  [FunctionConst.FUNCTION_CLOTH]: 'ClothWindowModule, XianFuModule',
  [FunctionConst.FUNCTION_DAO_LV]: 'DaoLvWindowModule, XianFuModule',
  [FunctionConst.FUNCTION_DONG_TIAN]: 'DongTianModule, XianFuModule',
  [FunctionConst.FUNCTION_MINING_SITE]: 'ShopModule, MiningWindowModule',
  [FunctionConst.FUNCTION_SUPER_GIFT]: 'ShopModule, SuperGiftModule',
};

test('a window id belongs to one module, but where another is known to take it over', async () => {
  const claims = new Map<number, Set<string>>();
  const { addOpener } = WindowRoutes.prototype;
  const spy = vi.spyOn(WindowRoutes.prototype, 'addOpener').mockImplementation(function (this: WindowRoutes, ...claim) {
    const [module, ids] = claim;
    for (const id of ids) if (id) claims.set(id, (claims.get(id) ?? new Set()).add(module.constructor.name));
    addOpener.apply(this, claim);
  });
  onTestFinished(() => spy.mockRestore());
  await playGame();
  const shared = [...claims]
    .filter(([, modules]) => modules.size > 1)
    .map(([id, modules]) => [id, [...modules].join(', ')]);
  expect(Object.fromEntries(shared)).toEqual(TAKEN_OVER);
});

test('every layout loads', async () => {
  const paths = Object.keys(layoutFiles).filter(isWanted);
  const faults = paths.map(path =>
    layoutFiles[path]!().then(
      () => [],
      fault => `${path}: ${fault}`,
    ),
  );
  expect((await Promise.all(faults)).flat()).toEqual([]);
});
