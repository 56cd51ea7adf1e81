/*
 * Checks the codec from both sides: its bytes against those of protobufjs, its reading of
 * hand-made and damaged bytes, and its refusals of bad values and schemas. Most tests share one
 * compiled type and one full message, which they leave unchanged. Tests that depend on when types
 * are resolved build their own schema.
 */
import protobuf from 'protobufjs';
import { expect, test, vi } from 'vitest';
import { Schema } from './index';

/**
 * The schema covers the awkward cases: number 300 needs a tag of two bytes (300 * 8 + 2 = 2402), a
 * field is itself called message, and the enumeration lists 1 before 0, so a default of 1 shows
 * that the order decides and not the number.
 */
const section = `
message Bag {
  repeated Item list = 1;
  optional int32 size = 2; // grids
  optional string owner = 4;
  optional int64 score = 5;
  optional Sex sex = 6;
  repeated int32 opened = 7;
  repeated string notes = 8;
  optional bytes extra = 9;
  optional Item best = 10;
}
message Item { required int32 id = 1; optional bool fresh=2; optional string message = 3; optional Item part = 300; }
message Empty{}
enum Sex {
  BOY = 1;
  GIRL = 0;
}`;

function compile(text = section) {
  const schema = new Schema();
  schema.declare(text);
  return (name: string) => schema.message(name)!;
}

const bag = compile()('Bag');
/**
 * Pairs on both sides of the points where a number grows by a byte, such as 127 and 128, then the
 * ends of the 32-bit range and -1.
 */
const numbers = [0, 1, 127, 128, 16383, 16384, 2097151, 2097152, 268435455, 268435456, 2147483647, -1, -2147483648];
/**
 * The owner mixes characters of one to four bytes, 7 is no member of Sex, and the long note
 * exceeds both the writer's first buffer and the number of units that the reader joins at once.
 */
const fullBag = {
  list: numbers.map(id => ({ id, fresh: id % 2 === 0, message: '名剑'.repeat(id & 7) })),
  size: 0,
  owner: 'Zoë 玩家 😀',
  score: 2 ** 53 - 1,
  sex: 7,
  opened: numbers,
  notes: ['', 'x'.repeat(10_000), '字'.repeat(300)],
  extra: new Uint8Array([0, 255, 10]),
  best: { id: 5, part: { id: 6, part: { id: 7 } } },
};

test('writes the bytes that protobufjs writes, and reads them back', () => {
  const yardstick = protobuf.parse(section, { keepCase: true }).root.lookupType('Bag');
  // 2^32 is the first value that needs the writer's upper half, and 2^49 the first that takes
  // eight bytes. The last one is the lowest safe integer.
  const scores = [0, 127, 128, 2 ** 32 - 1, 2 ** 32, 2 ** 49 - 1, 2 ** 49, -1, -(2 ** 40), 1 - 2 ** 53];
  for (const message of [{}, fullBag, ...scores.map(score => ({ score }))]) {
    const bytes = bag.encode(message);
    expect(Buffer.from(bytes).equals(yardstick.encode(message).finish())).toBe(true);
    // Decoding makes an array for every list field, so the expected value starts with three empty
    // ones.
    expect(bag.decode(bytes)).toEqual({ list: [], opened: [], notes: [], ...message });
  }
});

test('makes no code from strings, which some hosts forbid', () => {
  const forbid = () => {
    throw new Error('code from strings');
  };
  vi.stubGlobal('Function', forbid);
  vi.stubGlobal('eval', forbid);
  try {
    // Compiled anew under the stubs, so that reading the schema and arranging the fields are
    // covered as well as the codec.
    const type = compile()('Bag');
    expect(type.decode(type.encode(fullBag)).owner).toBe(fullBag.owner);
  } finally {
    vi.unstubAllGlobals();
  }
});

test('accepts the numbers of a list packed into one run', () => {
  // 0x3a is field 7 as a run, here three bytes holding 5 and 128 (0x80, 1). 0x38 is the same field
  // as a single number, and its 9 joins the same list.
  expect(bag.decode(new Uint8Array([0x3a, 3, 5, 0x80, 1, 0x38, 9])).opened).toEqual([5, 128, 9]);
});

test('an absent field reads as its default and is not written, one set to it is', () => {
  const empty = bag.decode(new Uint8Array());
  expect([empty.size, empty.owner, empty.sex, empty.best, empty.opened]).toEqual([0, '', 1, undefined, []]);
  expect(Object.hasOwn(empty, 'size')).toBe(false);
  // The defaults lie on the prototype, so a decoded message does not gain fields when it is
  // written again.
  expect(bag.encode(empty)).toHaveLength(0);

  const zero = bag.decode(bag.encode({ size: 0, owner: '' }));
  expect([Object.hasOwn(zero, 'size'), Object.hasOwn(zero, 'owner')]).toEqual([true, true]);
});

test('create copies a message with its records and lists', () => {
  const original = bag.create({ list: [{ id: 1 }], opened: [1], owner: undefined });
  const copy = bag.create(original);
  (copy.list as { id: number }[])[0].id = 2;
  (copy.opened as number[]).push(2);
  expect(original).toEqual({ list: [{ id: 1 }], opened: [1], notes: [] });
  // A copied record is a message too, with defaults of its own type.
  expect((copy.list as { message: string }[])[0].message).toBe('');
  expect(Object.hasOwn(copy, 'owner')).toBe(false);
});

test.each([
  [{ size: '3' }, 'Bag.size must be a whole number of 32 bits, not string'],
  [{ size: 2 ** 31 }, 'Bag.size'],
  [{ size: 0.5 }, 'Bag.size'],
  [{ score: 2 ** 53 }, 'Bag.score'],
  [{ owner: 3 }, 'Bag.owner must be a text, not number'],
  [{ opened: 3 }, 'Bag.opened must be a list'],
  [{ opened: [null] }, 'Bag.opened'],
  [{ best: [] }, 'Bag.best must be a record'],
  [{ best: { fresh: true } }, 'Item.id is missing'],
  [{ list: [{ id: 1, fresh: 1 }] }, 'Item.fresh must be true or false'],
])('refuses to write %j', (message, mistake) => {
  expect(() => bag.encode(message)).toThrow(mistake);
  expect(bag.verify(message)).toContain(mistake);
  // All types write through one writer, so this also shows that a refused message does not spoil
  // the next one.
  expect(bag.verify(fullBag)).toBeUndefined();
});

// The first byte is number * 8 + wire type: 0x22 is owner, 0x10 size, 0x52 best, 0x12 size with
// the form of a text, and 0x7b number 15 with wire type 3.
test.each([
  ['a length past the end', [0x22, 5, 65], 'past the end'],
  ['a length of four thousand million', [0x22, 0xff, 0xff, 0xff, 0xff, 0x0f], 'past the end'],
  ['a number past the end', [0x10, 0x80], 'past the end'],
  ['a number past the end of its record', [0x52, 2, 0x08, 0x80, 1], 'past the end'],
  ['a number without end', [0x10, ...Array(11).fill(255)], 'does not end'],
  ['a text where a number belongs', [0x12, 1, 65], 'size has the form of another type'],
  ['a wire type that is not in use', [0x7b], 'wire type 3'],
  ['field number 0', [0, 0], 'no field number'],
  ['a record without its required field', [0x52, 0], 'Item.id is missing'],
])('refuses to read %s', (_, bytes, mistake) => {
  expect(() => bag.decode(new Uint8Array(bytes))).toThrow(mistake);
});

test('refuses records that are nested without end, on both sides', () => {
  const item: Record<string, unknown> = { id: 1 };
  // A record that contains itself would recurse until the stack overflows if depth were not
  // limited.
  item.part = item;
  expect(() => bag.encode({ best: item })).toThrow('nested too deeply');

  // The writer refuses to nest this deeply, so the bytes are built from inside out with a bytes
  // field, which looks the same on the wire as a record with the same number.
  const shell = compile('message Shell { optional int32 id = 1; optional bytes part = 300; }')('Shell');
  let part = new Uint8Array([0x08, 1]);
  for (let depth = 0; depth < 100; depth++) part = shell.encode({ id: 1, part });
  expect(() => compile()('Item').decode(part)).toThrow('nested too deeply');
});

test('passes over fields that the schema lacks', () => {
  // Number 15 in each wire type that can be skipped: a number, eight bytes, a run of two and four
  // bytes. The size after them is read properly only if each skip ends at the right place.
  const unknown = [0x78, 1, 0x79, ...Array(8).fill(1), 0x7a, 2, 1, 1, 0x7d, 1, 1, 1, 1];
  expect(bag.decode(new Uint8Array([...unknown, 0x10, 3])).size).toBe(3);
});

test('a text cut within a character keeps the rest', () => {
  // The two characters take three and four bytes, so six bytes cut off the last one.
  const bytes = new TextEncoder().encode('剑😀').subarray(0, 6);
  expect(bag.decode(new Uint8Array([0x22, 6, ...bytes])).owner).toBe('剑\ufffd');
  expect(bag.decode(bag.encode({ owner: '剑\ud83d' })).owner).toBe('剑\ufffd');
});

test('ten thousand damaged frames give whole messages or errors', () => {
  // A fixed seed makes every run damage the same bytes. The products stay below 2^53, so they are
  // exact.
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  // A damaged score could decode to a number beyond the safe range, which `verify` refuses. The
  // long notes would fill most of the frame and draw the damage away from its structure.
  const { score, notes, ...rest } = fullBag;
  const frame = bag.encode({ ...rest, notes: ['剑', 'note'] });
  let refused = 0;
  for (let i = 0; i < 10_000; i++) {
    const damaged = frame.slice(0, i % 3 ? frame.length : random(frame.length));
    // Writes one to four random bytes; every third frame is also cut short.
    for (let hits = random(4); hits >= 0; hits--) damaged[random(damaged.length)] = random(256);
    try {
      expect(bag.verify(bag.decode(damaged))).toBeUndefined();
    } catch (error) {
      // An expectation that fails inside the try lands here as well, and its message does not
      // match, so the test still fails.
      expect((error as Error).message).toMatch(/^Bag cannot be read: /);
      refused++;
    }
  }
  expect(refused).toBeGreaterThan(5000);
});

test('types may name later ones, which are looked for at first use', () => {
  const schema = new Schema();
  schema.declare('message Early { optional Late late = 1; }');
  const early = schema.message('Early')!;
  // The failed attempt stores no field table, so the same type works once Late is declared.
  expect(() => early.decode(new Uint8Array())).toThrow('Early.late: there is no type Late');
  schema.declare('enum Late { FIRST = 4; }');
  expect(early.decode(new Uint8Array()).late).toBe(4);
  expect(schema.enumeration('Late')!.members.get('FIRST')).toBe(4);
});

test.each([
  ['message A { optional int32 a = 1 }', 'cannot read "optional int32 a = 1"'],
  ['message A { optional int32 a = 1; optional int32 b = 1; }', 'A.b = 1'],
  ['message A { optional int32 a = 1; optional int32 a = 2; }', 'A.a = 2'],
  ['message A { optional int32 a = 0; }', 'no field number'],
  ['message A { optional float a = 1; }', 'no type float'],
  ['message A {} message A {}', 'declared twice'],
  ['message A {} }', 'cannot read "}"'],
  ['enum A {}', 'no members'],
  ['enum A { B = 1; B = 2; }', 'A.B = 2'],
])('refuses the schema %s', (text, mistake) => {
  // Some mistakes surface while declaring, others only when the fields are first asked for, hence
  // the access to `fields`.
  expect(() => compile(text)('A').fields).toThrow(mistake);
});
