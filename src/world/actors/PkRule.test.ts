/*
 * Checks who may be attacked and who counts as a friend, using plain records without a map or
 * drawn actors. The own role is set up before each test as 'me', with team, corps and camp 1 and
 * country 2, and the cases match or differ from these numbers. The rules read global game data, so
 * a test sets its mode, war list or buff first and asks afterwards.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { BuffConfig } from '#data/skills/BuffConfig';
import { BuffStateHolder } from '#data/skills/BuffStateHolder';
import { startGameData } from '#data/startGameData';
import { library } from '#local/content/library';
import { PkStatus, PkType } from '#tables/Enumerations';
import { MonsterKind } from '#tables/MonsterKind';
import { PkRule } from './PkRule';

/**
 * A blood of 1 keeps the default target alive; the rules refuse one without hp before they look at
 * the mode.
 */
const thing = (mType: string, fields: Partial<LiveThingVO> = {}) =>
  Object.assign(new LiveThingVO(), { UUID: 'other', mType, _blood: 1 }, fields);
const actor = (liveVO: LiveThingVO, liveType = 1) => ({ liveVO, liveType });

beforeEach(() => {
  startCore();
  startGameData();
  GameData.roleUUID = 'me';
  Object.assign(GameData.roleVO, { UUID: 'me', mType: 'p', teamId: 1, corpsId: 1, camp: 1, countryId: 2 });
  GameData.fightSceneVO.playerDic.set('outlaw', thing('p', { pkStatus: PkStatus.PK_STATUS_RED }));
});

// 'neither' means that both questions get a no. The monster of country 2 shares the role's
// country, so it may not be attacked, yet friendship looks only at its owner and camp. An 'o' in
// PK_EVIL is judged by its owner: 'outlaw' is red, while 'absent' is not found and so is no
// outlaw.
test.each<[mode: keyof typeof PkType, kind: string, fields: Partial<LiveThingVO>, verdict: string]>([
  ['PK_PEACE', 'm', {}, 'enemy'],
  ['PK_PEACE', 'p', {}, 'friend'],
  ['PK_NULL', 'p', {}, 'neither'],
  ['PK_ALL', 'p', { _blood: 0 }, 'neither'],
  ['PK_ALL', 'd', {}, 'neither'],
  ['PK_ALL', 'm', { owner: 'me' }, 'friend'],
  ['PK_ALL', 'm', { countryId: 2 }, 'neither'],
  ['PK_TEAM', 'p', { teamId: 1 }, 'friend'],
  ['PK_CORPS', 'p', { corpsId: 2 }, 'enemy'],
  ['PK_CAMP', 'm', { camp: 1 }, 'friend'],
  ['PK_EVIL', 'p', { pkStatus: PkStatus.PK_STATUS_GREEN }, 'friend'],
  ['PK_EVIL', 'o', { owner: 'outlaw' }, 'enemy'],
  ['PK_EVIL', 'o', { owner: 'absent' }, 'friend'],
])('in %s, "%s" with %o is: %s', (mode, kind, fields, verdict) => {
  GameData.roleVO.pkType = PkType[mode];
  const target = thing(kind, fields);
  expect([PkRule.isCanAttack(GameData.roleVO, target), PkRule.checkTargetIsFriend(target)]).toEqual([
    verdict === 'enemy',
    verdict === 'friend',
  ]);
});

test('in a war only its countries and carts can be picked', () => {
  const notice = vi.fn();
  useNotice(notice);
  GameData.declareWarCountry = [5];
  const monsters = [{ countryId: 3 }, { countryId: 5 }, { countryId: 3, monsterType: MonsterKind.BIAOCHE }];
  // Only the first is refused, with the one notice: country 5 is in the war list, and a cart
  // passes before that list is read.
  const picked = monsters.map(fields => !!PkRule.canAttackMouseTarget(actor(thing('m', fields)), true));
  expect(picked).toEqual([false, true, true]);
  expect(notice).toHaveBeenCalledOnce();
  // A liveType of 0 rules a monster out before its country is looked at.
  expect(PkRule.canAttackMouseTarget(actor(thing('m'), 0))).toBeUndefined();
});

test('a player in a state that forbids hits is safe', () => {
  ConfigManager.openLibrary(library({ buffState: [{ stateType: 40, type: 8 }] }));
  BuffConfig.getInstance().init();
  GameData.roleVO.pkType = PkType.PK_ALL;
  const target = thing('p');
  const verdicts = () => [PkRule.isCanAttack(GameData.roleVO, target), !!PkRule.canAttackMouseTarget(actor(target))];
  expect(verdicts()).toEqual([true, true]);
  const holder = new BuffStateHolder('other');
  holder.statusDict.set(40, 1);
  // The key has to be the target's UUID, by which its states are looked up.
  BuffConfig.allBuffedLiveDict.set('other', holder);
  expect(verdicts()).toEqual([false, false]);
});
