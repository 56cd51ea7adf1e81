// Writes the TypeScript types of the protocol's messages from its schema, src/proto/*.proto.
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import {
  EnumType,
  type Field,
  FieldKind,
  type MessageType,
  readDeclarations,
  Schema,
  SchemaError,
} from '#core/net/codec/index';

/**
 * The path serves only to name the file in an error; the text is read twice, once to declare its
 * types and once to list them.
 */
interface SchemaFile {
  readonly path: string;
  readonly text: string;
}

/**
 * A field without a type of its own is printed from this table, so a kind that has no entry would
 * come out as "undefined".
 */
const SCALARS: Readonly<Record<number, string>> = {
  [FieldKind.int32]: 'number',
  [FieldKind.int64]: 'number',
  [FieldKind.bool]: 'boolean',
  [FieldKind.string]: 'string',
  [FieldKind.bytes]: 'Uint8Array',
};

/** Only an absent record reads as nothing; every other absent field has a default. */
function member({ name, kind, type, rule, repeated }: Field): string {
  // With "optional Item best" this gives "best?: Item", but "optional Sex sex" gives "sex:
  // number", since a field of an enumeration is printed as a plain number.
  const mark = type && rule === 'optional' ? '?' : '';
  return `${name}${mark}: ${type?.name ?? SCALARS[kind]}${repeated ? '[]' : ''}`;
}

/**
 * An enumeration becomes a constant and a type of the same name; for BOY = 1 and GIRL = 0 the type
 * is 1 | 0.
 */
function declaration(type: MessageType | EnumType): string {
  const { name } = type;
  if (!(type instanceof EnumType)) return `export interface ${name} { ${type.fields.map(member).join('; ')} }`;
  const members = Array.from(type.members, ([key, value]) => `${key}: ${value}`).join(', ');
  return `export const ${name} = { ${members} } as const;\nexport type ${name} = (typeof ${name})[keyof typeof ${name}];`;
}

/** Runs a step on a file; a mistake in the file's text is reported with its path and line. */
function inFile<Result>({ path, text }: SchemaFile, step: () => Result): Result {
  try {
    return step();
  } catch (error) {
    if (!(error instanceof SchemaError)) throw error;
    throw new Error(`${path}:${text.slice(0, error.at).split('\n').length}: ${error.message}`);
  }
}

/**
 * Declares the types of all files before it prints any, because a message may use a type from a
 * later file. An unknown type therefore shows only while printing, which is why that step runs
 * within inFile too.
 */
export function messageTypes(files: readonly SchemaFile[]): string {
  const schema = new Schema();
  for (const file of files) inFile(file, () => schema.declare(file.text));
  // Reads the declarations again to keep their order and to remember the file of each, which the
  // schema is not asked for.
  const types = files.flatMap(file =>
    readDeclarations(file.text).map(({ name }) => ({ file, type: schema.find(name)! })),
  );
  const messages = types
    .filter(({ type }) => !(type instanceof EnumType))
    .map(({ type: { name } }) => `${name}: ${name}`);
  return [
    ...types.map(({ file, type }) => inFile(file, () => declaration(type))),
    `export interface Messages { ${messages.join('; ')} }\n`,
  ].join('\n');
}

function main() {
  // Starts from the place of this script, so the working directory does not matter.
  const root = join(dirname(fileURLToPath(import.meta.url)), '..');
  const folder = join(root, 'src/proto');
  const target = join(folder, 'generated/messages.ts');
  const files = readdirSync(folder)
    .filter(name => name.endsWith('.proto'))
    .map(name => join(folder, name))
    .map(path => ({ path: relative(root, path), text: readFileSync(path, 'utf8') }));
  const types = messageTypes(files);
  // An unchanged result is not written again, so the file keeps its time although this runs before
  // each command.
  if (existsSync(target) && readFileSync(target, 'utf8') === types) return;
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, types);
}

// The test imports messageTypes from here, and that must not write files.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  try {
    main();
  } catch (error) {
    // Prints the message without a stack, as it already names file and line; the exit code then
    // stops run.mjs before the command itself.
    console.error((error as Error).message);
    process.exitCode = 1;
  }
}
