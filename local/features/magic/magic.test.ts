import { expect, test } from 'vitest';
import { ConfigManager } from '#core/resources/ConfigManager';
import { numbersOf, type TableRow } from '#core/resources/rows';
import { stageScene } from '#modules/scene/headless';
import { MagicConfig } from '#world/magic/MagicConfig';

/** What the client asks for by number: effects, the attacks of treasures and hidden weapons, and the revival. */
const NAMED = [100, 101, 1000, 1007, 10_000, 10_001, 1001, 1003, 4001, 4002, 4003, 4004, 4005, 4006, 4007, 10_003];

/** The numbers in one column of a table, also those in lists. */
const idsIn = (table: string, column: string) =>
  ConfigManager.getJsonList<TableRow>(table).flatMap(row => numbersOf(row[column]).filter(Boolean));

test('the file defines, once each, all that the tables and the client name', async () => {
  await stageScene();
  const { magicXmlList, buffXmlList, magicXMLMap } = MagicConfig.getInstance();
  const defined = [...magicXmlList, ...buffXmlList].map(element => Number(element.get('skillId')));
  const skills = [
    ...idsIn('skillGuaJi', 'id'),
    ...idsIn('clothSoul', 'skill'),
    ...idsIn('monster', 'skillId2'),
    ...idsIn('pet', 'skillId'),
  ];
  const effects = [...idsIn(ConfigManager.BUFF_XML, 'effect'), ...idsIn(ConfigManager.SKILL_STATE, 'eff')];

  expect([...NAMED, ...skills, ...idsIn('mifa', 'skillId'), ...effects].filter(id => !defined.includes(id))).toEqual(
    [],
  );
  expect(defined.filter((id, index) => defined.indexOf(id) !== index)).toEqual([]);
  expect(magicXMLMap?.has('0_0')).toBe(true);
  expect(skills.filter(id => NAMED.includes(id))).toEqual([]);

  // The hunt plays no damage that a controller has to time.
  const entries = skills.map(id => MagicConfig.getInstance().getMagicArgs(id)!);
  const unplayable = entries.filter(one => one.demageStartType > 1);
  expect(unplayable.map(one => one.skillId)).toEqual([]);
});
