import { WireRecord } from '#core/net/records/WireRecord';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { Grid } from '#data/map/Grid';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { DecorateVO } from '#data/scene/DecorateVO';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import type { HangJumpVO } from '#data/scene/HangJumpVO';
import type { MapPoint } from '#data/scene/points';
import { SceneConfig } from '#data/scene/SceneConfig';
import { ShadowConfig } from '#data/scene/ShadowConfig';
import type { DropVO, UserVO, ViewVO } from '#proto';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { LayerManager } from '#ui/layers/LayerManager';
import { HorsePet } from '../actors/HorsePet';
import type { Monster } from '../actors/Monster';
import type { Role } from '../actors/Role';
import { TileUtil } from '../paths/TileUtil';
import { Decorater } from '../things/Decorater';
import type { LiveThing } from '../things/LiveThing';
import { addDrop, dropKey } from './addDrop';
import { addHero } from './addHero';
import { addMonster } from './addMonster';
import { addPlayer } from './addPlayer';
import { debugLine } from './debugLine';
import type { FighterEntry, Gear, HeroEntry, MonsterEntry } from './entries';
import { Facing, type GameScene } from './GameScene';
import { addRecord, disposeThing, findThing } from './sceneThings';

const { DECORATER, HORSE } = LiveThingType;
/** In pixels a frame, before the mount's own factor. */
const MOUNT_SPEED = 13;
const DROP_LINES = 200;

const cellOf = ({ x, y }: MapPoint) => [Math.floor(x / SceneConst.GridW), Math.floor(y / SceneConst.GridH)] as const;
const logRemoval = (channel: string, what: () => string) =>
  debugLine(channel, () => `${TimeUtil.getClientTime()}后端移除${what()}`);

/** Empties a list and gives what it held. Messages of the server share their empty lists. */
const takeAll = <Entry>(list: Entry[] | undefined): Entry[] => (list?.length ? list.splice(0) : []);

function recycle(entry: object): void {
  if (entry instanceof WireRecord) ObjectPool.disposeObject(entry);
}

/** Turns what the server or a feature tells into the things of a scene, and takes them away again. */
export class SceneRefresher {
  /** The lists of monsters and drops are used up. */
  addSceneLiveThings(view: Partial<ViewVO>, scene: GameScene): void {
    for (const user of view.users ?? []) this.addOrUpdatePlayers(user, undefined, scene);
    for (const monster of takeAll(view.monsters)) {
      this.addMonsters(monster, undefined, scene);
      recycle(monster);
    }
    if (view.drops?.length) this.addDropList(view.drops, scene);
  }

  removeSceneLiveThings(view: Partial<ViewVO>, scene: GameScene): void {
    for (const { userId } of view.users ?? []) {
      if (userId === GameData.roleUUID) GameData.leadRole?.stopAllToStand();
      else this.#removeFighter(userId, scene);
    }
    for (const { id } of view.heros ?? []) this.removeCompanion(id, scene, '英雄');
    for (const { id } of view.monsters ?? []) {
      this.#removeFighter(id, scene);
      logRemoval('怪物', () => ` ${id}`);
    }
    this.#removeDrops(view.drops ?? [], scene);
    for (const { id } of view.pets ?? []) this.removeCompanion(id, scene, '侠客');
    for (const { id } of view.summoneds ?? []) this.removeCompanion(id, scene, '召唤物');
    if (!view.npcs?.length) return;
    logRemoval('SNPC', () => ` ${JSON.stringify(view.npcs)}`);
    DispatchManager.dispatchEventN(ModuleCommand.SNPC_REMOVED, view.npcs);
    for (const { id } of view.npcs) disposeThing(id, scene);
  }

  addOrUpdatePlayers(user: UserVO, fighter: Gear | undefined, scene: GameScene): Role | undefined {
    return addPlayer(user, fighter, scene);
  }

  addMonsters(monster: MonsterEntry, fighter: Gear | undefined, scene: GameScene): Monster | undefined {
    return addMonster(monster, fighter, scene);
  }

  /** The list is used up. */
  addDropList(drops: DropVO[], scene: GameScene): void {
    debugLine('掉落物', () => `${TimeUtil.getClientTime()}添加 ${JSON.stringify(drops)}`, DROP_LINES);
    for (const drop of takeAll(drops).reverse()) {
      addDrop(drop, scene);
      recycle(drop);
    }
  }

  addBattlePet(pets: readonly HeroEntry[], scene: GameScene): void {
    for (const pet of [...pets].reverse()) addHero(pet, scene);
  }

  /** Attackers stand on the left, the others mirrored, and all face the middle. */
  addTurnbaseRole(fighter: FighterEntry, scene: GameScene, isAttacker = true): void {
    const slot = TileUtil.posList[fighter.pos] ?? { x: 0, y: 0 };
    const x = isAttacker ? slot.x : -slot.x;
    const stand = { x, y: slot.y, direction: x > 0 ? Facing.LEFT : Facing.RIGHT };
    if (fighter.type === RoleType.user) addPlayer(Object.assign(fighter.data, stand), fighter, scene);
    else addMonster(Object.assign(fighter.data, stand, { pos: fighter.pos }), fighter, scene);
    this.addBattlePet(fighter.plist ?? [], scene);
  }

  /** The own mount on its way to or from the role: at a point of the stage, or without one on the role's cell. */
  addHorse(horseId: number, scene: GameScene, stagePoint?: MapPoint): HorsePet {
    const { roleVO } = GameData;
    const key = HORSE + roleVO.UUID;
    const record = scene.sceneVo.playerDic.get(key) ?? addRecord(scene, key, HORSE);
    Object.assign(record, { type: RoleType.horse, _blood: 100, _bloodLimit: 100, owner: roleVO.UUID });
    Object.assign(record, { clothId: horseId, countSpeed: MOUNT_SPEED });
    const [col, row] = stagePoint ? cellOf(scene.sceneBG.elementLayer.fromStage(stagePoint)) : [roleVO.mX, roleVO.mY];
    record.setPos(col, row, roleVO.dir);

    const horse = findThing(scene, key, HorsePet) ?? ObjectPool.getObject(HorsePet);
    if (!horse.liveVO) horse.init(record, scene.zoom || 1);
    horse.owner = record.owner;
    horse.liveType = 0;
    horse.needCalHeight = horse.canControl = true;
    horse.canBeHited = horse.alwaysShowName = horse.showHP = false;
    horse.setBG(scene.sceneBG);
    horse.setVisible(true, true);
    horse.setPos(Math.max(0, col), Math.max(0, row));
    horse.toturn(record.dir, false);
    horse.setEquipId(BodyAnimator.CLOTH, horseId);
    horse.setEquipId(BodyAnimator.SHADOW, ShadowConfig.getInstance().getShadowId(horseId));
    horse.refreshHeadTop();
    horse.onStand();
    return horse;
  }

  removeHorseOrPet(thing: LiveThing | string, scene: GameScene): void {
    disposeThing(typeof thing === 'string' ? thing : thing.mParam, scene);
  }

  /** Takes a hero or something summoned away. */
  removeCompanion(id: string, scene: GameScene, channel = '侠客'): void {
    if (scene.sceneVo.battlePetDic.remove(id)) DispatchManager.dispatchEventN(ModuleCommand.MYPET_REMOVE, id);
    disposeThing(id, scene);
    logRemoval(channel, () => ` ${id}`);
  }

  /** What belongs to the scene's map and to the chapter. */
  addSceneNpcElements(scene: GameScene): void {
    this.addDecoraters(SceneConfig.getInstance().getDecorateVOs(scene.sceneVo.sceneId ?? 0), scene);
    this.addJumps(GodStoneConfig.getInstance().getGuajiMode(GameData.chapter)?.jumps ?? []);
  }

  addDecoraters(decorations: ReadonlyMap<string, DecorateVO>, scene: GameScene): void {
    for (const decoration of decorations.values()) {
      const record = addRecord(scene, DECORATER + decoration.id, DECORATER);
      record.setPos(...cellOf(decoration));
      const thing = ObjectPool.getObject(Decorater);
      thing.init(record);
      thing.initVO(decoration);
      thing.setBG(scene.sceneBG);
      scene.sceneBG.checkAddToFieldAndMap(thing);
    }
  }

  addJumps(jumps: readonly HangJumpVO[]): void {
    const grid = Grid.instance;
    const cells = jumps.flatMap(jump => jump.rangNodes).filter(({ x, y }) => grid.contains(x, y));
    GameData.mainSceneVO.jumpVOs = jumps;
    GameData.mainSceneVO.jumpCell = new Set(cells.map(({ x, y }) => grid.getNode(x, y).name));
  }

  clearSceneNpcElements(mapId: number): void {
    for (const id of SceneConfig.getInstance().getDecorateVOs(mapId).keys()) {
      disposeThing(DECORATER + id, LayerManager.scene);
    }
  }

  #removeFighter(key: string, scene: GameScene): void {
    const record = scene.sceneVo.playerDic.get(key);
    if (record) DispatchManager.dispatchEventN(ModuleCommand.AVATAR_DISPOSE, record);
    disposeThing(key, scene);
  }

  #removeDrops(drops: readonly DropVO[], scene: GameScene): void {
    if (drops.length) logRemoval('掉落物', () => `掉落物 ${JSON.stringify(drops)}`);
    for (const drop of drops) {
      if (scene.sceneVo.playerDic.has(dropKey(drop))) disposeThing(dropKey(drop), scene);
      else debugLine('掉落物', () => `-空？-${drop.id}`);
    }
  }
}
