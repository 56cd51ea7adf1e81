import { UserVO as UserRecord } from '#core/net/records/UserVO';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { TweenMin } from '#core/tween/TweenMin';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import type { MapPoint } from '#data/scene/points';
import { startGameData } from '#data/startGameData';
import { stage } from '#engine';
import { LoadPhases } from '#game/LoadPhases';
import { SceneModule } from '#modules/scene/SceneModule';
import type { LimitVO, UserVO } from '#proto';
import { PkType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { BattlePet } from '#world/actors/BattlePet';
import type { LeadRole } from '#world/actors/LeadRole';
import type { Monster } from '#world/actors/Monster';
import type { Role } from '#world/actors/Role';
import type { MonsterEntry } from '#world/scene/entries';
import { Facing, type GameScene } from '#world/scene/GameScene';
import { findThing } from '#world/scene/sceneThings';

const OWN_ID = '1';
const FIRST_BODY = 1_011_000;
const FIRST_STAGE = 201_006;
const FULL_HP = 1000;

const full = (): LimitVO => ({ value: `${FULL_HP}`, valueLimit: `${FULL_HP}` });

/** A player as the server would tell of one. */
export function madeUpUser(fields: Partial<UserVO> = {}, clothesId = FIRST_BODY): UserVO {
  const userId = fields.userId ?? `p${IdGenerator.newID()}`;
  const look = { logo: { userId, clothesId, horseId: 0 }, head: { job: 1, sex: 1, head: 0, frame: 0 } };
  const plain = { userId, nickName: '过路人', level: 30, stage: 1, hp: { hp: full() }, direction: Facing.RIGHT };
  return Object.assign(new UserRecord(), plain, look, fields);
}

/** A monster in the same way. */
export function madeUpMonster(templateId: number, fields: Partial<MonsterEntry> = {}): MonsterEntry {
  return { id: `m${IdGenerator.newID()}`, templateId, level: 0, hp: full(), direction: Facing.LEFT, ...fields };
}

/**
 * The game's own scenes without a login, for galleries, tests and the bench. It needs a content server and nothing else.
 * Places are cells on the main scene, and in the fight pixels from the middle of the upper edge.
 */
export class StagedScene {
  /** Loads the tables and puts the own role on the map of a chapter. */
  static async open(chapter = 1): Promise<StagedScene> {
    startGameData();
    FrameManager.getInstance().startFrameLoop();
    TweenMin.init();
    if (LayerManager.fix?.parent !== stage) LayerManager.createLayers();
    await new Promise<void>(done => new LoadPhases(done).start());
    const { roleVO } = GameData;
    GameData.roleUUID = OWN_ID;
    GameData.chapter = chapter;
    roleVO.setUUID(OWN_ID, LiveThingType.PLAYERTYPE);
    roleVO.updateUserVO(madeUpUser({ userId: OWN_ID, nickName: '云中客' }));
    Object.assign(roleVO, { isEnterScene: true, pkType: PkType.PK_PEACE });
    GlobalFlags.canStopAll = true;
    SceneModule.getInstance().onStartUpScene();
    return new StagedScene();
  }

  readonly module = SceneModule.getInstance();
  readonly controller = this.module.sceneController;
  readonly refresher = this.controller.refresher;
  readonly main = this.module.mainScene;
  readonly fight = this.module.fightScene;
  readonly role: LeadRole = this.main.role!;

  /** Where things are put: into the fight while that is shown. */
  get scene(): GameScene {
    return this.fight.onStage ? this.fight : this.main;
  }

  /** A cell, seen from the own role's. */
  beside(columns: number, rows: number): MapPoint {
    return { x: GameData.roleVO.mX + columns, y: GameData.roleVO.mY + rows };
  }

  goToChapter(chapter: number): void {
    GameData.chapter = chapter;
    const mapId = GodStoneConfig.getInstance().getGuajiMode(chapter)?.mapId ?? 0;
    DispatchManager.dispatchEvent(ModuleCommand.START_CHANGE_MAP, mapId);
  }

  /** Shows the fight scene over the main one. Settles when its pictures are there. */
  openFight(mapId = FIRST_STAGE): Promise<void> {
    stage.addChildAt(this.fight, stage.indexOf(this.main) + 1);
    return new Promise(done => {
      DispatchManager.addEventListener(SceneEvent.MapoLoadComplete, done, this);
      this.fight.startLoadMap(mapId);
    });
  }

  closeFight(): void {
    this.fight.removeSelf();
  }

  addPlayer(at: MapPoint, fields: Partial<UserVO> = {}, clothesId?: number): Role {
    return this.refresher.addOrUpdatePlayers(madeUpUser({ ...at, ...fields }, clothesId), undefined, this.scene)!;
  }

  addMonster(templateId: number, at: MapPoint, fields: Partial<MonsterEntry> = {}): Monster {
    return this.refresher.addMonsters(madeUpMonster(templateId, { ...at, ...fields }), undefined, this.scene)!;
  }

  addHero(templateId: number, userId = OWN_ID, fightType?: number): BattlePet {
    const id = `o${IdGenerator.newID()}`;
    this.refresher.addBattlePet([{ id, userId, templateId, fightType }], this.scene);
    return findThing(this.scene, id, BattlePet)!;
  }
}
