import { DebugAlert } from '#core/DebugAlert';
import { log } from '#core/globals';
import { DropVO } from '#core/net/records/DropVO';
import { ObjectPool } from '#core/objects/ObjectPool';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SettingManager } from '#data/SettingManager';
import type { StoneDig_C } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Avatar } from '../actors/Avatar';
import { PathFinder } from '../paths/PathFinder';
import { dropKey } from './addDrop';
import { HangSearch } from './HangSearch';
import { Jumps } from './Jumps';
import { SceneRefresher } from './SceneRefresher';
import { disposeThing, findThing, release } from './sceneThings';

/** A skill that has been played, and whom it has hurt. */
interface PlayedSkill {
  readonly ownerId: string;
  readonly attackHurts?: readonly { readonly targetId: string }[] | undefined;
}

const { DROP_ITEM, MONTYPE, PLAYERTYPE } = LiveThingType;

/** What a boss drops of the equipment that has just come into the bag: of several alike one that lies nowhere yet. */
function dropOf(templateId: number, { mX, mY, UUID }: LiveThingVO): DropVO[] {
  const { playerDic } = GameData.mainSceneVO;
  const pieces = BagData.getInstance().getBagListBytempId(templateId);
  const item = pieces.find(({ id }) => !playerDic.has(dropKey({ id: `${id}`, templateId }))) ?? pieces[0];
  if (!item) {
    DebugAlert.alert_message(`掉落不存在的道具${templateId}`);
    return [];
  }
  const fields = { id: `${item.id}`, templateId, num: 1, x: mX, y: mY, dropId: UUID, dropTime: 1 };
  return [Object.assign(ObjectPool.getObject(DropVO), fields, { ownerIds: [GameData.roleVO.UUID] })];
}

/** Runs the main scene round the own role: its hunt and its jumps, deaths and what bosses drop. */
export class SceneController extends HangSearch {
  static getInstance(): SceneController {
    return single(SceneController);
  }

  readonly refresher = new SceneRefresher();
  readonly jumps = new Jumps();

  /** A skill of the main scene has done its damage: those who have no life left die. */
  onInjuryHandler({ ownerId, attackHurts }: PlayedSkill): void {
    const attacker = findThing(LayerManager.scene, ownerId, Avatar);
    for (const { targetId } of attackHurts ?? []) {
      const target = findThing(LayerManager.scene, targetId, Avatar);
      if (target?.liveVO && target.liveVO.hp <= 0) this.#kill(target, target.liveVO, attacker);
    }
  }

  /** An actor of any scene has died. */
  onDieHandler(actor: Avatar, attacker?: Avatar): void {
    actor.moveStop();
    actor.onStand();
    actor.disposeAllMagic();
    if (actor.liveVO?.UUID) this.#showDeath(actor, actor.liveVO);
    if (actor !== GameData.leadRole) return;
    log('主角死亡', `${TimeUtil.getClientTime()} ${attacker?.mParam ?? ''}`);
    this.dropTarget();
    actor.reachTarget();
    actor.onRemoveAllEff();
  }

  /** Lets the equipment of a dig fly out of its boss, and tells of what else it has brought. */
  handerDropItem({ equip, items }: StoneDig_C, boss: LiveThingVO): void {
    const { scene } = LayerManager;
    if (scene) {
      for (const { templateId } of [...equip].reverse()) {
        this.refresher.addSceneLiveThings({ drops: dropOf(templateId, boss) }, scene);
      }
    }
    if (items.length && !SettingManager.closeTips) DispatchManager.frameDispatch2(ModuleCommand.OPEN_EXTRA_GET, items);
  }

  /** From the fight scene if that has it, else from the main scene. */
  disposeLiveThingById(key: string): void {
    disposeThing(key);
  }

  /** Ends the hunt on this map. The next one begins at the first point of the chapter. */
  dispose(): void {
    this.stopSearch();
    this.jumps.cancel(true);
    this.hangPointArr = [];
    this.hangPointConf = GameData.tagpoint = undefined;
  }

  /** Stops the hunt and clears the main scene of monsters and drops. */
  stopHangClearMonsterDrops(): void {
    this.stopSearch();
    this.jumps.cancel();
    const { scene } = LayerManager;
    // Monsters go first: a boss leaves its drops behind.
    for (const kind of [MONTYPE, DROP_ITEM]) {
      const records = [...GameData.mainSceneVO.playerDic.values()].filter(({ mType }) => mType === kind);
      for (const key of records.map(({ UUID }) => UUID)) disposeThing(key, scene);
    }
  }

  #kill(target: Avatar, record: LiveThingVO, attacker: Avatar | undefined): void {
    if (this.role.targetLockId === record.UUID) {
      this.dropTarget();
      if (this.role.alreadyFindPath) this.role.reachTarget();
    }
    target.liveType = 0;
    this.onDieHandler(target, attacker);
    const drops = record.dropMesg;
    if (!drops) return;
    record.dropMesg = undefined;
    this.handerDropItem(drops, record);
    DispatchManager.dispatchEventN(ModuleCommand.BOSS_DIE, drops);
  }

  #showDeath(actor: Avatar, record: LiveThingVO): void {
    if (actor.onMainMap) PathFinder.instance.removePlayer(record.mX, record.mY, actor);
    record.dispatchHpChange();
    if (record.mType === PLAYERTYPE) {
      DispatchManager.dispatchEventN(ModuleCommand.REMOVE_ALL_BUFF, record.UUID, true);
      actor.onDead();
    } else {
      DispatchManager.dispatchEventN(ModuleCommand.REMOVE_ALL_BUFF, record.UUID);
      actor.showHP = false;
      release(actor);
    }
  }
}
