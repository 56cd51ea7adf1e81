import { createHash, randomUUID } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';

const SHELF = '.cache/art';

function digest(parts: readonly (string | Buffer)[]): string {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part);
  return hash.digest('hex');
}

function codeIn(folder: string): Buffer[] {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file =>
    /(?<!\.test)\.ts$/.test(file),
  );
  return files.sort().map(file => readFileSync(join(folder, file)));
}

// Read with the code itself: a server that runs on while its source is edited still draws the old way.
const ART_CODE = digest([...codeIn('local/art'), readFileSync('package-lock.json')]);
const FEATURE_CODE = digest([...codeIn('local/features'), ...codeIn('local/samples')]);

/** Stands for the code of a folder as it is now. */
export const codeOf = (folder: string): string => digest(codeIn(folder));

/** A request that holds a function is drawn by a feature's own code, and lasts only as long as that code does. */
function withCode(this: { code?: string }, _key: string, value: unknown): unknown {
  return typeof value === 'function' ? (this.code ?? FEATURE_CODE) + value : value;
}

const keyOf = (request: unknown) => digest([JSON.stringify(request, withCode)]);

/** Other processes read the shelf meanwhile, so a file gets its name only when it is whole. */
async function store(file: string, result: unknown): Promise<void> {
  if (await mkdir(dirname(file), { recursive: true })) {
    const outdated = (await readdir(SHELF)).filter(folder => folder !== ART_CODE);
    await Promise.all(outdated.map(folder => rm(join(SHELF, folder), { recursive: true, force: true })));
  }
  const draft = `${file}.${randomUUID()}`;
  await writeFile(draft, serialize(result));
  await rename(draft, file);
}

async function readOrDraw<Result>(file: string, draw: () => Promise<Result>): Promise<Result> {
  try {
    return deserialize(await readFile(file));
  } catch {
    const result = await draw();
    // A shelf that cannot be written costs only time.
    await store(file, result).catch(() => {});
    return result;
  }
}

const drawn = new Map<string, Promise<unknown>>();

/** Draws once: the result is kept in memory and on disk, by the request and by the code that drew it. */
export function kept<Result>(request: unknown, draw: () => Promise<Result>, memory = drawn): Promise<Result> {
  const key = keyOf(request);
  if (!memory.has(key)) memory.set(key, readOrDraw(join(SHELF, ART_CODE, key), draw));
  return memory.get(key) as Promise<Result>;
}
