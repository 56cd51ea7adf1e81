import { type Node, parse } from 'acorn';

type Syntax = Node & Record<string, unknown>;

/** Where an expression of its own begins. The sides of an operator are none. */
const EXPRESSIONS = ['arguments', 'elements', 'expressions', 'value', 'consequent', 'alternate', 'property'];

const isSyntax = (part: unknown): part is Syntax => typeof (part as Syntax | null)?.type === 'string';
const isFunction = ({ type }: Syntax) => /Function/.test(type);
const partsOf = (node: Syntax, names = Object.keys(node)) => names.flatMap(name => node[name]).filter(isSyntax);

function* within(node: Syntax, isLeftOut = (_: Syntax) => false): Generator<Syntax> {
  if (isLeftOut(node)) return;
  yield node;
  for (const part of partsOf(node)) yield* within(part, isLeftOut);
}

/**
 * What Safari 15 makes of a module. It knows no static blocks, and in the value of a class's field it loses the variables
 * ahead of an expression that begins with a bracket: there is no `left` in `place = [left, (width - 1) / 2]`.
 */
export function lostInSafari15(code: string): string[] {
  const program = parse(code, { ecmaVersion: 2022, sourceType: 'module', preserveParens: true }) as Node as Syntax;
  const classParts = [...within(program)];
  const blocks = classParts.filter(({ type }) => type === 'StaticBlock');
  const values = classParts.filter(({ type }) => type === 'PropertyDefinition').flatMap(one => partsOf(one, ['value']));
  const brackets = values
    .flatMap(value => [...within(value, isFunction)])
    .flatMap(node => partsOf(node, EXPRESSIONS))
    .filter(part => code[part.start] === '(' && !isFunction(part));
  return [...blocks, ...brackets].map(({ start }) => code.slice(Math.max(0, start - 100), start + 20));
}

/** Functions of a script that Safari 10 refuses, since they share their name with one of their parameters. */
export function lostInSafari10(code: string): string[] {
  const namesIn = (node: Syntax, part: string) => partsOf(node, [part]).map(({ name }) => name);
  return [...within(parse(code, { ecmaVersion: 5 }) as Node as Syntax)]
    .filter(({ type }) => type === 'FunctionExpression')
    .filter(one => namesIn(one, 'id').some(name => namesIn(one, 'params').includes(name)))
    .map(({ start }) => code.slice(start, start + 60));
}
