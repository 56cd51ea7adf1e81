export type Rule = 'optional' | 'required' | 'repeated';

export interface Declaration {
  readonly kind: 'message' | 'enum';
  readonly name: string;
  readonly body: string;
  /** Where the body begins in the section's text. */
  readonly start: number;
}

export interface FieldDeclaration {
  readonly rule: Rule;
  readonly type: string;
  readonly name: string;
  readonly id: number;
  /** Where the declaration ends in the section's text. */
  readonly end: number;
}

/** A mistake in schema text and its place there. */
export class SchemaError extends SyntaxError {
  constructor(
    message: string,
    readonly at: number,
  ) {
    super(message);
  }
}

/** Fields are looked up in a list by their numbers, so these stay small. */
const LARGEST_NUMBER = 0xffff;

const COMMENT = /\/\/.*|\/\*[\s\S]*?\*\//g;
const DECLARATION = /\s*(message|enum)\s+(\w+)\s*\{([^{}]*)\}/y;
const FIELD = /\s*(optional|required|repeated)\s+(\w+)\s+(\w+)\s*=\s*(\d+)\s*;/y;
const MEMBER = /\s*(\w+)\s*=\s*(-?\d+)\s*;/y;

/** All matches of a sticky pattern, which must cover the whole text. */
function readAll(pattern: RegExp, text: string, start: number): RegExpExecArray[] {
  const found: RegExpExecArray[] = [];
  let end = 0;
  pattern.lastIndex = 0;
  for (let match: RegExpExecArray | null; (match = pattern.exec(text)); end = pattern.lastIndex) found.push(match);
  const rest = text.slice(end).trimStart();
  if (!rest) return found;
  const line = rest.split('\n', 1)[0].trimEnd().slice(0, 60);
  throw new SchemaError(`cannot read "${line}"`, start + text.length - rest.length);
}

const endOf = (match: RegExpExecArray) => match.index + match[0].length;

/** Within a message each name and each number stands once. */
function checkNames(fields: readonly FieldDeclaration[], message: string) {
  const seen = new Set<string | number>();
  for (const { name, id, end } of fields) {
    if (id < 1 || id > LARGEST_NUMBER) throw new SchemaError(`${message}.${name}: ${id} is no field number`, end);
    if (seen.has(name) || seen.has(id)) throw new SchemaError(`${message}.${name} = ${id} is taken`, end);
    seen.add(name).add(id);
  }
}

/** The messages and enumerations of a section. Their bodies are read when they are needed. */
export function readDeclarations(section: string): Declaration[] {
  const text = section.includes('/') ? section.replace(COMMENT, comment => comment.replace(/./g, ' ')) : section;
  return readAll(DECLARATION, text, 0).map(match => {
    const [, kind, name, body] = match;
    return { kind: kind as Declaration['kind'], name, body, start: endOf(match) - 1 - body.length };
  });
}

export function readFields({ name: message, body, start }: Declaration): FieldDeclaration[] {
  const fields = readAll(FIELD, body, start).map(match => {
    const [, rule, type, name, id] = match;
    return { rule: rule as Rule, type, name, id: Number(id), end: start + endOf(match) };
  });
  checkNames(fields, message);
  return fields;
}

/** The members' numbers by name, in the order of the text. */
export function readMembers({ name, body, start }: Declaration): Map<string, number> {
  const members = new Map<string, number>();
  for (const match of readAll(MEMBER, body, start)) {
    const [, member, value] = match;
    if (members.has(member)) throw new SchemaError(`${name}.${member} = ${value} is taken`, start + endOf(match));
    members.set(member, Number(value));
  }
  if (!members.size) throw new SchemaError(`${name} has no members`, start);
  return members;
}
