/*
 * Sets up the cases that take place on fight scenes: two line-ups that differ only in their map,
 * the damage numbers, and a preview inside a panel. A line-up opens its fight first, then adds the
 * user's side, the monsters and the treasures, in that order, since each step needs what the one
 * before it made.
 */
import { ObjectPool } from '#core/objects/ObjectPool';
import { GameData } from '#data/GameData';
import { UIFightScene } from '#modules/scene/UIFightScene';
import { RoleType } from '#tables/Enumerations';
import { LayerManager } from '#ui/layers/LayerManager';
import { FaBao } from '#world/actors/FaBao';
import { Player } from '#world/actors/Player';
import { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { findThing } from '#world/scene/sceneThings';
import { madeUpMonster, madeUpUser, type StagedScene } from '../../StagedScene';
import { showNumbers } from './actorCases';
import type { SceneCases } from './SceneGallery';

const STAGES = { plain: 201_006, layered: 201_007 };
const [WOLF, BEAR] = [1002, 2001];
const HEROES = [104, 107, 110];

function addTreasures(owner: Player): void {
  for (const [index, quality] of [3, 5, 7].entries()) {
    const treasure = BitmapSceneMap.instance.fabaoLayer.addChild(ObjectPool.getObject(FaBao));
    treasure.init();
    treasure.mode = { resId: 1001 + index, quality };
    // Of the three treasures, only the last has bingDong set. They stand at -70, 25 and 120 from
    // the owner's x.
    treasure.bingDong = index === 2;
    treasure.setPix(owner.pixx - 70 + 95 * index, owner.pixy - 360);
  }
}

const lineUp = (mapId: number) => async (staged: StagedScene) => {
  const { refresher, fight } = staged;
  const userId = GameData.roleVO.UUID;
  // The heroes get the ids o0, o1 and o2, and their index serves as fightType too.
  const plist = HEROES.map((templateId, fightType) => ({ id: `o${fightType}`, userId, templateId, fightType }));
  await staged.openFight(mapId);
  refresher.addTurnbaseRole({ type: RoleType.user, pos: 5, data: madeUpUser({ userId }), plist }, fight);
  for (const pos of [1, 5, 3]) {
    refresher.addTurnbaseRole(
      { type: RoleType.monster, pos, data: madeUpMonster(pos === 5 ? BEAR : WOLF) },
      fight,
      false,
    );
  }
  // The owner is found by the user id given to the line-up above, so this must come after it.
  addTreasures(findThing(fight, userId, Player)!);
};

/** What stands on the scenes that are pictures. */
export const fightCases: SceneCases = {
  fight: lineUp(STAGES.plain),
  layeredFight: lineUp(STAGES.layered),
  async fightNumbers(staged) {
    await staged.openFight();
    // Three columns 230 apart around the middle, in rows of 160: index 4 stands at 0, 580.
    const placeOf = (index: number) => ({ x: 230 * (index % 3) - 230, y: 420 + 160 * Math.floor(index / 3) });
    showNumbers(staged, index => staged.addMonster(WOLF, placeOf(index)));
  },
  preview() {
    const preview = UIFightScene.getInst();
    preview.addMonster(BEAR);
    preview.addSceneTo(LayerManager.panel, 60, 390);
    // Each attack gets this same function as its callback, so the next begins whenever one reports
    // its end.
    const play = () => preview.attackMuti(play);
    play();
  },
};
