// Measures the codec against protobufjs, whose generated code is the yardstick. Both do the same work in turn.
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import protobuf from 'protobufjs';
import { readDeclarations, Schema } from '#core/net/codec/index';
import { StartUpSections } from '#core/net/StartUpSections';
import type { Messages, Part } from '#proto';
import type { BenchRow } from './BenchRow';

function readStartUpSections(): string[] {
  const folder = fileURLToPath(new URL('../../src/proto', import.meta.url));
  return StartUpSections.map(name => `${folder}/${name}.proto`)
    .filter(path => existsSync(path))
    .map(path => readFileSync(path, 'utf8'));
}

/** How long a task takes against a yardstick that does the same work: the best of many turns of each. */
function ratio(turns: number, task: () => void, yardstick: () => void): number {
  const runs = [
    { run: task, best: Number.POSITIVE_INFINITY },
    { run: yardstick, best: Number.POSITIVE_INFINITY },
  ];
  for (let turn = 0; turn < turns; turn++) {
    for (const each of runs) {
      const start = performance.now();
      each.run();
      each.best = Math.min(each.best, performance.now() - start);
    }
  }
  return runs[0].best / runs[1].best;
}

function startSchema(sections: readonly string[]): Schema {
  const schema = new Schema();
  for (const text of sections) schema.declare(text);
  return schema;
}

function startYardstick(sections: readonly string[]): protobuf.Root {
  const root = new protobuf.Root();
  for (const text of sections) protobuf.parse(text, root, { keepCase: true });
  return root;
}

/** Messages that may be empty, from the sections compiled first. */
function firstMessages(sections: readonly string[]): string[] {
  return sections
    .flatMap(text => readDeclarations(text))
    .filter(({ kind, body }) => kind === 'message' && !body.includes('required'))
    .slice(0, 100)
    .map(({ name }) => name);
}

function bagItem(index: number): Part<Messages['BackpackVO']> {
  const item = {
    id: 4_200_000 + index,
    gridId: index + 1,
    tempId: 310_001 + 7 * index,
    num: 1 + (index % 99),
    isBind: index % 2,
    isNew: index % 9 === 0,
    status: 0,
    args: '',
    canUseNum: -1,
  };
  if (index % 4) return item;
  const baseAttrs = [
    { key: 'attack', value: '128800' },
    { key: 'hp', value: '9350000' },
  ];
  const eq = { equipType: 3, equipId: item.id, equipTemplateId: item.tempId, power: '45210', level: 35, baseAttrs };
  return { ...item, eq };
}

export async function run(): Promise<BenchRow[]> {
  const sections = readStartUpSections();
  const names = firstMessages(sections);
  const start = ratio(
    20,
    () => {
      const schema = startSchema(sections);
      for (const name of names) schema.message(name)!.decode(schema.message(name)!.encode({}));
    },
    () => {
      const root = startYardstick(sections);
      for (const name of names) root.lookupType(name).decode(root.lookupType(name).encode({}).finish());
    },
  );

  const bag = { list: Array.from({ length: 200 }, (_, index) => bagItem(index)), openNum: 200, storageOpenNum: 60 };
  const type = startSchema(sections).message('BackpackList_C')!;
  const yardstick = startYardstick(sections).lookupType('BackpackList_C');
  const bytes = type.encode(bag);
  const buffer = Buffer.from(bytes);
  const decode = ratio(
    5000,
    () => type.decode(bytes),
    () => yardstick.decode(buffer),
  );
  const encode = ratio(
    5000,
    () => type.encode(bag),
    () => yardstick.encode(bag).finish(),
  );
  const unit = 'times protobufjs';
  return [
    { name: 'codec: decode a bag of 200 items', value: decode, limit: 1.3, unit },
    { name: 'codec: encode a bag of 200 items', value: encode, limit: 1.3, unit },
    { name: 'codec: start and reach 100 message types', value: start, limit: 0.1, unit },
  ];
}
