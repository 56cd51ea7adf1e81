// What the linter cannot see of the imports: circles that break, and ways round the order of the layers.
import { readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { pathToFileURL } from 'node:url';

/** Source texts by their path from the project's root. */
type Sources = ReadonlyMap<string, string>;

interface Import {
  readonly specifier: string;
  readonly file: string;
  readonly names: readonly string[];
}

/** The linter lets these files import upwards, for the sake of types. The layers that each may load: */
const TYPES_ONLY: Readonly<Record<string, RegExp>> = {
  'src/tables/ModuleCommand.ts': /^src\/(engine|launch|platform|proto|tables)\//,
  'src/data/GameData.ts': /^src\/(engine|launch|platform|proto|tables|core|data)\//,
  'src/ui/layers/LayerManager.ts': /^src\/(engine|launch|platform|proto|tables|core|data|ui)\//,
};

/** Imports and re-exports that are there at run time. */
const IMPORT = /^(?:import|export) (?!type )(?:([\w\s,{}*$]+) from )?'([.#][^']*)'/gm;
/** Up to the brace that opens the class, so that the classes which a layout names count too. */
const EXTENDS = /^(?:export )?(?:abstract )?class (\w+)(?:<.*?>)?\s+extends ([\s\S]*?) \{\}?$(?<!(?:[(,:]|=>) \{)/gm;

function resolve(specifier: string, from: string, sources: Sources): string | undefined {
  const path = specifier.startsWith('#')
    ? specifier.replace(/^#(?=local\/)/, '').replace('#', 'src/')
    : posix.join(posix.dirname(from), specifier);
  return [`${path}.ts`, `${path}/index.ts`].find(file => sources.has(file));
}

function importsOf(from: string, sources: Sources): Import[] {
  return [...sources.get(from)!.matchAll(IMPORT)].flatMap(([, list = '', specifier]) => {
    const file = resolve(specifier!, from, sources);
    const names = list.replace(/\btype \w+|\w+ as /g, '').match(/\w+/g) ?? [];
    return file ? [{ specifier: specifier!, file, names }] : [];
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
  const graph = new Map([...sources.keys()].map(file => [file, importsOf(file, sources)]));
  return [...sources].flatMap(([file, text]) =>
    [...text.matchAll(EXTENDS)].flatMap(([, name, clause]) => {
      const used = new Set(clause!.replace(/'[^']*'|<[\w\s,[\]]*>| implements [\s\S]*/g, '').match(/\w+/g));
      const bases = graph.get(file)!.filter(({ names }) => names.some(one => used.has(one)));
      const ways = bases.map(base => wayTo(file, base.file, graph)).filter(way => way !== undefined);
      return ways.map(way => `${name} extends a class of its own import circle: ${[file, ...way].join(' → ')}`);
    }),
  );
}

const layerOf = (file: string) => /^src\/\w+|^local/.exec(file)![0];

/** The imports that would take a layer past the linter. */
export function hiddenImports(sources: Sources): string[] {
  return [...sources.keys()].flatMap(from =>
    importsOf(from, sources).flatMap(({ specifier, file }) => {
      if (TYPES_ONLY[from]?.test(file) === false) return `${from} may import only types from ${specifier}`;
      const isRelative = specifier.startsWith('.') && layerOf(file) !== layerOf(from);
      return isRelative ? `${from} leaves its layer by '${specifier}': import by "#"` : [];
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
  const faults = [...circles, ...hiddenImports(sources)];
  for (const fault of faults) console.error(fault);
  if (faults.length) process.exit(1);
}
