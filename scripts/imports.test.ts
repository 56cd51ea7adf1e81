/*
 * Feeds the two import checks with small maps from path to text, so the modules named here need
 * not exist on disk. The first table expects either one exact message or none; the second only
 * counts the faults.
 */
import { expect, test } from 'vitest';
import { brokenCircles, strayImports } from './imports';

const HEIR = "import { Base } from '#ui/Base';\nexport class Heir extends Base<number> {\n}";
/**
 * The class line names Cell and not Base, so an alias must count by its local name. The line that
 * ends in "{" within the call must not be taken for the start of the class body.
 */
const LAYOUT = `import { Base as Cell } from '../ui/Base';
export class Heir extends layout(
  box('', {
    x: 1,
  }),
  list('', { cell: Cell }),
) {}`;
/**
 * Base is used only after the brace that opens the class, where the search for base classes has
 * already stopped.
 */
const USER = "import { Base } from '#ui/Base';\nexport class Heir extends Other {\n  base = new Base();\n}";
const BACK = "export { Heir } from '#modules/Heir';";

test.each([
  ['a base that leads back', HEIR, BACK, true],
  ['a cell of a layout that leads back', LAYOUT, BACK, true],
  ['a way back for types only', HEIR, "import type { Heir } from '#modules/Heir';", false],
  ['a circle that nothing is extended from', USER, BACK, false],
])('%s', (_, heir, between, isBroken) => {
  // The import in Base.ts runs over three lines, and "./parts" has to be found as a folder with an
  // index.ts.
  const sources = new Map([
    ['src/modules/Heir.ts', heir],
    ['src/ui/Base.ts', "import {\n  a,\n} from './parts';"],
    ['src/ui/parts/index.ts', between],
  ]);
  const way = 'src/modules/Heir.ts → src/ui/Base.ts → src/ui/parts/index.ts → src/modules/Heir.ts';
  expect(brokenCircles(sources)).toEqual(isBroken ? [`Heir extends a class of its own import circle: ${way}`] : []);
});

test.each([
  ['src/data/GameData.ts', "import type { Heir } from '#modules/Heir';", 0],
  ['src/data/GameData.ts', "import { Heir } from '#modules/Heir';", 1],
  ['src/data/Other.ts', "import type { Heir } from '../modules/Heir';", 1],
  ['src/data/Other.ts', "const later = () => import('#modules/Heir');", 1],
  ['src/entry/Other.ts', "import { Heir } from '#modules/Heir';", 1],
  ['src/modules/mail/Other.ts', "import { Heir } from '../Heir';", 0],
  ['src/game/Other.ts', "import { Heir } from '../modules/Heir';", 1],
  ['src/game/Other.ts', "import { Heir } from '#modules/Heir';\nimport { World } from '#local/World';", 1],
  ['src/ui/headless.ts', "import { World } from '#local/World';", 0],
])('%s with %s', (file, text, faults) => {
  // An import whose file is not in the map is dropped, so both possible goals are added, with
  // empty texts.
  const sources = new Map([[file, text]]).set('src/modules/Heir.ts', '').set('local/World.ts', '');
  expect(strayImports(sources)).toHaveLength(faults);
});
