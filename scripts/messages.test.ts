/*
 * Checks the generated text as a whole, character for character, and then the place that an error
 * names for each kind of mistake in a schema.
 */
import { expect, test } from 'vitest';
import { messageTypes } from './messages';

const item = { path: 'src/proto/Item.proto', text: 'message Item {\n  required int32 id = 1;\n}\n' };

test('writes one interface for each message and one object for each enumeration', () => {
  // Bag_C uses Item, which only the second file declares, and gives number 4 before number 3. The
  // result must list the fields by number, while the members of Sex keep their written order.
  const text = `// What the player owns.
message Bag_C {
  repeated Item list = 1;
  optional Item best = 2;
  repeated bytes get = 4;
  optional Sex sex = 3;
  required Item first = 5;
}
message Bag_S{}
enum Sex {
  BOY = 1;
  GIRL = 0;
}`;
  expect(messageTypes([{ path: 'src/proto/Bag.proto', text }, item])).toBe(
    `export interface Bag_C { list: Item[]; best?: Item; sex: number; get: Uint8Array[]; first: Item }
export interface Bag_S {  }
export const Sex = { BOY: 1, GIRL: 0 } as const;
export type Sex = (typeof Sex)[keyof typeof Sex];
export interface Item { id: number }
export interface Messages { Bag_C: Bag_C; Bag_S: Bag_S; Item: Item }
`,
  );
});

// Blank lines and comments over several lines must count towards the line. In the fourth row Item
// is already known from the file read before.
test.each([
  ['message Bag {\n  optional int32 size = 1;\n  optional int32 = 2;\n}', 3, 'cannot read "optional int32 = 2;"'],
  ['message Bag {\n  /* one\n  two */ optional Thing size = 1;\n}', 3, 'Bag.size: there is no type Thing'],
  ['\nmessage Bag {\n  optional int32 a = 1;\n  optional int32 a = 2;\n}', 4, 'Bag.a = 2'],
  ['message Bag {}\n\nmessage Item {}', 3, 'Item is declared twice'],
  ['message Bag {}\n}\n', 2, 'cannot read "}"'],
])('names the file and the line of a mistake: %j', (text, line, mistake) => {
  expect(() => messageTypes([item, { path: 'src/proto/Bag.proto', text }])).toThrow(`Bag.proto:${line}: ${mistake}`);
});
