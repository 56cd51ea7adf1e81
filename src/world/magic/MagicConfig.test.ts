/*
 * Feeds short XML texts to MagicConfig and compares the records that come out. The helper wraps
 * the elements in a root and loads them into the shared instance; the tests then ask for entries
 * by skill and run, which is when a magic element is parsed. The last test looks at the special
 * records themselves, without XML.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { DirectUtil } from '#core/objects/DirectUtil';
import { parseXml } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { Alert } from '#ui/messages/Alert';
import { FOREVER } from './data/MagicEffect';
import { BulletData, FlightData, SectorBulletData } from './data/specialRecords';
import { MagicConfig } from './MagicConfig';

beforeEach(startCore);

function read(elements: string): MagicConfig {
  const config = MagicConfig.getInstance();
  config.initXml(parseXml(`<Magics>${elements}</Magics>`));
  return config;
}

test('the head replaces the angles and the speeds that it names', () => {
  // These are static and outlive the test, so they are put back at its end.
  const { angle, resDir2Angle } = DirectUtil;
  read('<head baseSpeed="0" fightSpeed="3" angle="1,2"/>');
  // A speed has to be above 0 to count: "0" leaves baseSpeed at 1.5, and the absent runSpeed stays
  // 250.
  expect([SceneConst.baseSpeed, SceneConst.fightBaseSpeed, SceneConst.runSpeed]).toEqual([1.5, 3, 250]);
  expect([DirectUtil.angle, DirectUtil.resDir2Angle]).toEqual([[1, 2], []]);
  Object.assign(DirectUtil, { angle, resDir2Angle });
});

test('the first element of a key holds, and a buff holds over a skill', () => {
  const config = read(`<magic skillId="1" runId="1" duration="10"/><magic skillId="1" runId="1" duration="20"/>
    <magic skillId="2" runId="1" duration="30"/><buff skillId="2" runId="1" duration="0" damageDelay="soon"/>
    <weather skillId="3" duration="40"/>`);
  expect(config.getMagicArgs(1)?.duration).toBe(10);
  // The buff is read at loading and already sits in magicHash, so the magic with 30 is never
  // looked up. A duration of 0 gives 3000, and a delay that is no number gives 0.
  expect(config.getMagicArgs(2)).toMatchObject({ skillId: 2, runId: 1, duration: 3000, damageDelay: 0 });
  expect(config.getWeather(3)?.duration).toBe(40);
  // Weather is read at the first getWeather and put in front, so this order depends on the call
  // above.
  expect(config.buffXmlList.map(element => element.name)).toEqual(['weather', 'buff']);
});

test('a missing skill is reported once and plays the fallback under its own ids', () => {
  const show = vi.spyOn(Alert, 'show').mockImplementation(() => undefined as never);
  const config = read('<magic skillId="0" runId="0"><effect effectID="5"/></magic>');
  // Asking for the fallback itself must not use it up: its element stays in the map for 777, while
  // other elements are removed once read.
  config.getMagicArgs(0, 0);
  const entry = config.getMagicArgs(777, 2);
  expect(entry).toMatchObject({ skillId: 777, runId: 2, effects: [{ effectID: '5', skillId: 777 }] });
  // The second call finds the entry in magicHash, which is why there is a single alert.
  expect(config.getMagicArgs(777, 2)).toBe(entry);
  expect(show.mock.calls).toEqual([['请配置技能特效magic id:777 runId:2']]);
  show.mockRestore();
});

test('the parts of a definition are sorted by when they start, and nested effects stay with their parent', () => {
  const entry = read(`<magic skillId="1" runId="1">
    <action actionIds="-1,5"><actid id="5"><effect effectID="a" startType="3"/></actid></action>
    <effect effectID="b" startType="3"/><effect effectID="c" startType="1" stopLast="1" angle=" "/>
    <effect effectID="d" startType="4" angle="0"/><sound id="e" startType="1"/>
    <demages><demage moveDistance="2"/><demage moveDistance="3"/><effect effectID="f"/></demages>
  </magic>`).getMagicArgs(1)!;
  // Effect "b" starts at 3, which is none of the sorted stages, so effects is undefined and not an
  // empty list. A blank angle is undefined, but "0" is a real 0. Distances add up: 2, then 2 + 3 =
  // 5.
  expect(entry).toMatchObject({
    actions: [{ actionIds: [-1, 5], actionHorseIds: undefined }],
    effects: undefined,
    arrowEndeffects: [{ effectID: 'c', timeOut: FOREVER, angle: undefined }],
    specialEffects: [{ effectID: 'd', angle: 0 }],
    arrowEndsounds: [{ id: 'e' }],
    demages: { demageVOs: [{ addMoveDistance: 2 }, { addMoveDistance: 5 }], effects: [{ effectID: 'f' }] },
  });
  expect(entry.actions![0]!.actIds?.get(5)?.effects).toMatchObject([{ effectID: 'a' }]);
});

// One special element gives a record, two give a list, and a type without a record class gives
// undefined. In type 6 a 0 falls back to the default, 32 for lineWidth and 1 for sk.
test.each([
  [0, '<special/>', undefined],
  [1, '<special sk="1"/><special needTurn="1"/>', [{ sk: 1 }, { sk: 0, needTurn: true, bulletID: 'null' }]],
  [2, '<special/>', { count: 1, timeGap: 100, moveSpeed: 0 }],
  [6, '<special lineWidth="0" sk="0"/>', { lineWidth: 32, sk: 1 }],
  [18, '<special playSpeed="40,80"/>', { playSpeed: [40, 80] }],
  [27, '<special attackRadius="9" moveRad="7" delay="3"/>', { attackRadius: 450, moveRad: 7, delay: 3, sk: 1 }],
])('the special record of type %i', (type, specials, magicData) => {
  const config = read(`<magic skillId="1" runId="1" magicType="${type}">${specials}</magic>`);
  expect(config.getMagicArgs(1)).toMatchObject({ magicData });
});

test('the editor is offered the fields of the base, then those of the kind', () => {
  const offered = new SectorBulletData().toObject();
  // The twelve fields of BulletData come first, so attackCount is the thirteenth.
  expect(Object.keys(offered).slice(0, 13)).toEqual([...Object.keys(new BulletData().toObject()), 'attackCount']);
  expect(offered).toMatchObject({ needTurn: 0, moveSpeed: 800, attackRadius: 450 });
  expect(new FlightData().toObject()).not.toHaveProperty('posType');
});
