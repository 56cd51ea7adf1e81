import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { EnumType, Schema } from '#core/net/codec/index';
import { type FieldDeclaration, readDeclarations, readFields } from '#core/net/codec/schemaText';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/**
 * What the server's whole protocol holds, how much of it is unknown here, and what the client needs beyond it. Unknown are
 * bodies that the client neither sends nor reads: their messages are declared empty, nine of their records not at all.
 * A slip in one of 6,000 fields shows as a wrong sum.
 */
const PROTOCOL: Readonly<Record<string, readonly [whole: number, unknown: number, added: number]>> = {
  sections: [246, 0, 0],
  messages: [2464, 9, 0],
  'messages with fields': [2046, 88, 1],
  enumerations: [32, 0, 0],
  members: [1082, 0, 0],
  optional: [5350, 194, 7],
  repeated: [903, 29, 1],
  required: [64, 5, 0],
  int32: [4076, 161, 7],
  int64: [7, 0, 0],
  bool: [73, 1, 0],
  string: [947, 30, 0],
  bytes: [14, 0, 0],
  record: [1180, 36, 1],
  enumeration: [20, 0, 0],
};

/** Messages whose field numbers do not run from 1 without a gap. */
const WITH_GAPS = [
  ...['BackpackVO', 'Exception_C', 'GetRanking_C', 'GongFaAct_C', 'HuntingPVPChallengeVO', 'JuBaoPenGet_C'],
  ...['JuBaoPenMain_C', 'LunDaoInfo_C', 'MiningReward_C', 'MonsterVO', 'PetUnlock_C', 'ReachDataVO', 'ReachRewardVO'],
  ...['RealmBattleVO', 'RobotReward_C', 'SmallMessageADD_C', 'StallShout_C', 'ThousandFightrLevelVO'],
  ...['UpdateInfo_reward_S', 'UserStatusChange_C'],
];

const sections = readdirSync(import.meta.dirname)
  .filter(file => file.endsWith('.proto'))
  .map(file => readFileSync(join(import.meta.dirname, file), 'utf8'));
const schema = new Schema();
for (const section of sections) schema.declare(section);
const declarations = sections.flatMap(readDeclarations);
const messages = declarations
  .filter(({ kind }) => kind === 'message')
  .map(declaration => ({ name: declaration.name, fields: readFields(declaration) }));

function typeKind({ type }: FieldDeclaration): string {
  const declared = schema.find(type);
  return declared instanceof EnumType ? 'enumeration' : declared ? 'record' : type;
}

function tally(things: readonly string[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const thing of things) counts[thing] = (counts[thing] ?? 0) + 1;
  return counts;
}

test('every field has a type, and no section holds the mark that parts sections in the library', () => {
  for (const { name } of messages) expect(() => schema.message(name)!.fields).not.toThrow();
  expect(sections.filter(section => section.includes('|'))).toEqual([]);
});

test('the sections add up to the protocol', () => {
  const fields = messages.flatMap(message => message.fields);
  const enumerations = declarations.flatMap(({ name }) => schema.enumeration(name) ?? []);
  const found = {
    sections: sections.length,
    messages: messages.length,
    'messages with fields': messages.filter(message => message.fields.length > 0).length,
    enumerations: enumerations.length,
    members: enumerations.reduce((sum, { members }) => sum + members.size, 0),
    ...tally(fields.map(({ rule }) => rule)),
    ...tally(fields.map(typeKind)),
  };
  const expected = Object.entries(PROTOCOL).map(([what, [whole, unknown, added]]) => [what, whole - unknown + added]);
  expect(found).toEqual(Object.fromEntries(expected));
});

test('field numbers run from 1 but where some are out of use', () => {
  const withGaps = messages.filter(({ fields }) => fields.some(({ id }, index) => id !== index + 1));
  expect(withGaps.map(({ name }) => name).sort()).toEqual(WITH_GAPS);
});

test('commands and messages bear the same names', () => {
  const withoutMessage = Object.keys(Cmd).filter(name => !schema.message(name));
  const neverBuilt = /^(YaYun|Junzhuang)/;
  expect(withoutMessage.filter(name => !neverBuilt.test(name))).toEqual([]);
  expect(messages.filter(({ name }) => /_[SCs]$/.test(name) && !(name in Cmd))).toEqual([]);
});

/** The client's own tables and the schema's enumerations list the same ids, but for these. */
const CLIENT_ONLY = {
  FUNCTION_JUN_XU_YA_YUN: 70609,
  FUNCTION_JUN_ZHUANG: 70223,
  UI_CHAT: 7040901,
  UI_JUN_XU_YA_YUN_ENTER: 7060900,
  UI_JUN_XU_YA_YUN: 7060901,
  UI_JUN_ZHUANG_LEVEL: 7022301,
  UI_JUN_ZHUANG_STAR: 7022302,
};
const SCHEMA_ONLY = { UI_DAILY_TASK_GET: 7060902, UI_SYSQ: 7022301 };

test('functions and windows have the same ids in the client and in the schema', () => {
  const members = ['FunctionConst', 'FunctionUIConst'].flatMap(name => [...schema.enumeration(name)!.members]);
  expect({ ...Object.fromEntries(members), ...CLIENT_ONLY }).toEqual({
    ...FunctionConst,
    ...FunctionUIConst,
    ...SCHEMA_ONLY,
  });
});
