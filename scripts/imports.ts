// What the linter cannot see of the imports: those that point up the order of the layers, and circles that break.
import { readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { pathToFileURL } from 'node:url';

/** Source texts by their path from the project's root. */
type Sources = ReadonlyMap<string, string>;

interface Import {
  readonly specifier: string;
  readonly file: string;
  readonly names: readonly string[];
  /** Loaded before the file that imports it runs. */
  readonly first: boolean;
}

/** The layers from the top down, as the README gives them. Those of one step may import each other. */
const ORDER = /`(game → [^`]*)`/
  .exec(readFileSync(join(import.meta.dirname, '../README.md'), 'utf8'))![1]!
  .split(' → ')
  .map(step => step.split(', '));

/** These may name the types of what stands above them. */
const KNOWS_HIGHER_TYPES = ['src/tables/ModuleCommand.ts', 'src/data/GameData.ts', 'src/ui/layers/LayerManager.ts'];

/** What helps the tests and pictures of a folder uses the whole game. */
const HELPER = /\/headless\.ts$|Gallery\.ts$/;

/** `import` and `export` statements, and `import()` within the code. */
const IMPORT = /^(?:import|export) (type )?(?:([\w\s,{}*$]+) from )?'([.#][^']*)'|\bimport\('([.#][^']*)'\)/gm;
/** Up to the brace that opens the class, so that the classes which a layout names count too. */
const EXTENDS = /^(?:export )?(?:abstract )?class (\w+)(?:<.*?>)?\s+extends ([\s\S]*?) \{\}?$(?<!(?:[(,:]|=>) \{)/gm;

function resolve(specifier: string, from: string, sources: Sources): string | undefined {
  const path = specifier.startsWith('#')
    ? specifier.replace(/^#(?=local\/)/, '').replace('#', 'src/')
    : posix.join(posix.dirname(from), specifier);
  return [`${path}.ts`, `${path}/index.ts`].find(file => sources.has(file));
}

function importsOf(from: string, sources: Sources): Import[] {
  return [...sources.get(from)!.matchAll(IMPORT)].flatMap(([, type, list = '', early, later]) => {
    const specifier = early ?? later!;
    const file = resolve(specifier, from, sources);
    const names = list.replace(/\btype \w+|\w+ as /g, '').match(/\w+/g) ?? [];
    return file ? [{ specifier, file, names, first: !type && !later }] : [];
  });
}

/** The shortest chain of imports from one file to another. */
function wayTo(goal: string, start: string, graph: ReadonlyMap<string, Import[]>): string[] | undefined {
  const cameFrom = new Map<string, string>([[start, '']]);
  for (const file of cameFrom.keys()) {
    if (file === goal) break;
    for (const next of graph.get(file)!) if (!cameFrom.has(next.file)) cameFrom.set(next.file, file);
  }
  if (!cameFrom.has(goal)) return undefined;
  const way = [goal];
  while (way[0] !== start) way.unshift(cameFrom.get(way[0]!)!);
  return way;
}

/** The classes whose base comes from a file that leads back to them: loaded in one order, the base is not there yet. */
export function brokenCircles(sources: Sources): string[] {
  const graph = new Map([...sources.keys()].map(file => [file, importsOf(file, sources).filter(({ first }) => first)]));
  return [...sources].flatMap(([file, text]) =>
    [...text.matchAll(EXTENDS)].flatMap(([, name, clause]) => {
      const used = new Set(clause!.replace(/'[^']*'|<[\w\s,[\]]*>| implements [\s\S]*/g, '').match(/\w+/g));
      const bases = graph.get(file)!.filter(({ names }) => names.some(one => used.has(one)));
      const ways = bases.map(base => wayTo(file, base.file, graph)).filter(way => way !== undefined);
      return ways.map(way => `${name} extends a class of its own import circle: ${[file, ...way].join(' → ')}`);
    }),
  );
}

const layerOf = (file: string) => file.split('/')[file.startsWith('src/') ? 1 : 0]!;

/** How many steps stand above a layer. What the order does not name is for the top alone. */
const depthOf = (layer: string) =>
  Math.max(
    0,
    ORDER.findIndex(step => step.includes(layer)),
  );

/** Whether a file of one layer may import from the other. The login pages come before the game's code is there. */
function mayUse(layer: string, other: string): boolean {
  if (layer === other || layer === 'local') return true;
  return other !== 'local' && depthOf(layer === 'entry' ? 'platform' : layer) <= depthOf(other);
}

/** The imports that point up, and those that leave their layer by a path and not by its "#" name. */
export function strayImports(sources: Sources): string[] {
  return [...sources.keys()].flatMap(from =>
    importsOf(from, sources).flatMap(({ specifier, file, first }) => {
      const [layer, other] = [layerOf(from), layerOf(file)];
      const isFree = HELPER.test(from) || (!first && KNOWS_HIGHER_TYPES.includes(from));
      if (!isFree && !mayUse(layer, other)) {
        return `${from} imports ${file}, which its layer must not know: raise an event, or move what is shared down.`;
      }
      return specifier.startsWith('.') && layer !== other ? `${from} leaves its layer by "${specifier}": use "#".` : [];
    }),
  );
}

function readSources(): Sources {
  const files = ['src', 'local'].flatMap(root =>
    readdirSync(root, { recursive: true, encoding: 'utf8' }).map(file => `${root}/${file.replaceAll('\\', '/')}`),
  );
  return new Map(files.filter(file => /(?<!\.test)\.ts$/.test(file)).map(file => [file, readFileSync(file, 'utf8')]));
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const sources = readSources();
  const circles = brokenCircles(sources).map(
    line => `${line}\n  Make one of these an "import type", or raise an event.`,
  );
  const faults = [...circles, ...strayImports(sources)];
  for (const fault of faults) console.error(fault);
  if (faults.length) process.exit(1);
}
