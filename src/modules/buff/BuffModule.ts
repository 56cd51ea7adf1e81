import { DebugAlert } from '#core/DebugAlert';
import { BattleBuffVO as BuffRecord } from '#core/net/records/BattleBuffVO';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { BuffConfig } from '#data/skills/BuffConfig';
import type { BuffInstance } from '#data/skills/BuffInstance';
import { BuffStateHolder } from '#data/skills/BuffStateHolder';
import { StatusType } from '#data/skills/StatusType';
import { Handler, stage } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';
import type { AddBattleBuff_C, BattleBuffVO, BuffInfo_C, BuffListInfo_C, RemoveBattleBuff_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { debugLine } from '#world/scene/debugLine';
import { BaseModule } from '../base/BaseModule';
import { BuffPanel_mobile } from './view/BuffPanel_mobile';

const CHECK_MS = 200;
const FOREVER = -1;
/** How long a buff of the console lasts unless it is told. */
const TRIAL_MS = 5000;
/** The types of a list of buffs that add them. The others take them away. */
const ADDING_LISTS: readonly number[] = [1, 3];

export interface ClientBuffOptions {
  readonly num?: number;
  /** Empty for the own role. */
  readonly actorId?: string;
  readonly attackerId?: string;
  /** Stands for "{0}" in its description. */
  readonly ext?: number;
}

const ownId = () => GameData.roleUUID ?? '';
const holderOf = (actorId: string) => BuffConfig.allBuffedLiveDict.get(actorId);
const rowOf = (buffId: number) => BuffConfig.getInstance().getBuffById(buffId);

function ensureHolder(actorId: string): BuffStateHolder {
  if (!holderOf(actorId)) BuffConfig.allBuffedLiveDict.set(actorId, new BuffStateHolder(actorId));
  return holderOf(actorId)!;
}

/** The own role counts also while it is between two maps. */
const isPresent = (actorId: string) =>
  actorId === GameData.roleUUID ||
  [GameData.fightSceneVO, GameData.mainSceneVO].some(one => one.playerDic.has(actorId));

function timeOfDay(): string {
  const now = new Date();
  return `${now.getHours()}:${now.getMinutes()}:${now.getSeconds()} ${now.getMilliseconds()}`;
}

/** Keeps the buffs of all actors: takes them from the server, and ends them when their time is over. */
export class BuffModule extends BaseModule {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.AddBattleBuff_C, this.onAddBattleBuff_C);
    this.addSocketListener(Cmd.RemoveBattleBuff_C, this.onRemoveBattleBuff_C);
    this.addSocketListener(Cmd.BuffListInfo_C, this.onBuffListInfo_C);
    this.addSocketListener(Cmd.BuffInfo_C, this.onBuffInfo_C);
    this.addMessageListener(ModuleCommand.AVATAR_BUFF_ADD, this.#veilUnits);
    this.addMessageListener(ModuleCommand.DELETE_ALL, this.#dropHolder);
    this.addMessageListener(ModuleCommand.REMOVE_ALL_BUFF, this.#onRemoveAll);
    this.addMessageListener(ModuleCommand.ADD_AND_REMOVE_BUFF, this.#onCommand);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#forgetOwn);
    this.addMessageListener(ModuleCommand.SHOW_BUFF_STATE, this.showBuffPanel);
    this.addMessageListener(ModuleCommand.AVATAR_DISPOSE, this.#closeList);
    this.addMessageListener(ModuleCommand.REFRESH_BUFF_EFFECT, this.#replay);
    this.addMessageListener(ModuleCommand.CHANGE_SCENE_COMPLETE, this.#replayOwn);
    this.addMessageListener(SceneEvent.Role_Height_Change, this.#onHeightChange);
  }

  /** From now on buffs run out. */
  initClientBuff(): void {
    TimerManager.setInterval(this.onBuffCd, this, CHECK_MS);
  }

  addClientBuff(buffId: number, expireMs = FOREVER, options: ClientBuffOptions = {}): void {
    if (!buffId) return;
    const { num = 1, attackerId, ext } = options;
    const actorId = options.actorId || ownId();
    const row = rowOf(buffId);
    if (!row) {
      DebugAlert.alert_message(`不存在的buff${buffId}`);
      return;
    }
    debugLine('buff', () => `${actorId}前端添加buff：${buffId} ${num} ${row.name ?? ''}`);
    ensureHolder(actorId).addBattleBuff(new BuffRecord(buffId, `${expireMs}`, num, ext ? [`${ext}`] : []), attackerId);
  }

  removeClientBuff(buffId: number, actorId = ''): void {
    holderOf(actorId || ownId())?.removeBuffs([buffId]);
  }

  addPlayerBuffs(actorId: string, buffs: readonly BattleBuffVO[]): void {
    for (const buff of buffs) ensureHolder(actorId).addBattleBuff(buff);
  }

  addPlayerBuff(actorId: string, buff: BattleBuffVO): void {
    if (Number(buff.expireTime) !== 0) this.addPlayerBuffs(actorId, [buff]);
  }

  removePlayerAllBuff(actorId: string): void {
    holderOf(actorId)?.removeAllBuffs();
    this.#dropHolder(actorId);
  }

  removePlayerAllBattleBuff(actorId: string): void {
    holderOf(actorId)?.removeAllBattleBuffs();
  }

  removeBuffByStateType(actorId: string, stateTypes: number | readonly number[]): void {
    for (const stateType of [stateTypes].flat()) holderOf(actorId)?.removeBuffByStateType(stateType);
  }

  isAddStatus(actorId: string, stateType: number): boolean {
    return !!holderOf(actorId)?.hasStatus(stateType);
  }

  isAddBuff(actorId: string, buffId: number): boolean {
    return !!holderOf(actorId)?.isAddBuff(buffId);
  }

  /** The ms that are left, or -1 without the buff. */
  getBuffTime(actorId: string, buffId: number): number {
    return holderOf(actorId)?.getBuffDelayTime(buffId) ?? -1;
  }

  hasBuffType(actorId: string, type: number): boolean {
    return !!holderOf(actorId)?.hasBuffType(type);
  }

  getLeadRoleBuffList(): BuffInstance[] {
    return holderOf(ownId())?.buffs ?? [];
  }

  onBuffInfo_S(buffId: number): void {
    this.askFor({ buffId }, Cmd.BuffInfo_S);
  }

  /** Lists the buffs of an actor in a tooltip. */
  showBuffPanel(actorId: string): void {
    if (!inAppShell()) GameParams.hasShowTips = true;
    stage.raise('showTip', new Handler(null, () => LayerManager.tip.showToolTip(actorId, BuffPanel_mobile)));
  }

  private onBuffCd(): void {
    for (const [actorId, holder] of [...BuffConfig.allBuffedLiveDict]) {
      if (isPresent(actorId)) holder.updateBuff(FrameManager.currentTimer);
      else this.removePlayerAllBuff(actorId);
    }
  }

  private onAddBattleBuff_C({ targetId, buff, attackerId }: AddBattleBuff_C): void {
    const row = rowOf(buff.id);
    if (!row) {
      DebugAlert.alert_message(`不存在的buff配置${buff.id}`);
      return;
    }
    debugLine('buff', () => `${targetId}被后端+bufId：${buff.id} ${buff.num} ${row.name ?? ''}${timeOfDay()}`);
    ensureHolder(targetId).addBattleBuff(buff, attackerId);
  }

  private onRemoveBattleBuff_C({ targetId, buffId }: RemoveBattleBuff_C): void {
    debugLine('buff', () => `${targetId}后端移除buff：${buffId}`);
    holderOf(targetId)?.removeBuffs(buffId);
  }

  private onBuffListInfo_C({ type, buffList }: BuffListInfo_C): void {
    for (const id of buffList) {
      if (ADDING_LISTS.includes(type)) this.addClientBuff(id);
      else this.removeClientBuff(id);
    }
  }

  private onBuffInfo_C(message: BuffInfo_C): void {
    this.dispatch(ModuleCommand.ROLE_BUFF_REFRESH, message);
  }

  /** What belongs to a fighter is invisible for as long as he is. */
  #veilUnits(actorId: string, { buffMode: { id }, isForever, timeLeft }: BuffInstance): void {
    const fighters = GameData.fightSceneVO.playerDic;
    if (!StatusType.INVISIBLE.includes(id) || fighters.get(actorId)?.mType !== LiveThingType.PLAYERTYPE) return;
    for (const { owner, UUID } of fighters.values()) {
      if (owner === actorId && UUID !== actorId)
        this.addClientBuff(id, isForever ? FOREVER : timeLeft, { actorId: UUID });
    }
  }

  #dropHolder(actorId: string): void {
    BuffConfig.allBuffedLiveDict.delete(actorId);
  }

  #onRemoveAll(actorId: string, battleOnly = false): void {
    if (battleOnly) this.removePlayerAllBattleBuff(actorId);
    else this.removePlayerAllBuff(actorId);
  }

  /** The words behind "@@buf" in the chat. */
  #onCommand([id, adds = '1', ms, num, actorId, attackerId, ext]: readonly string[]): void {
    const options = { num: Number(num) || 1, actorId, attackerId, ext: Number(ext) };
    if (Number(adds) > 0) this.addClientBuff(Number(id), Number(ms) || TRIAL_MS, options);
    else this.removeClientBuff(Number(id));
  }

  /** After the next login the server tells of those that are left. */
  #forgetOwn(): void {
    this.removePlayerAllBuff(ownId());
  }

  #closeList({ UUID }: { readonly UUID: string }): void {
    if (holderOf(UUID) && LayerManager.tip.currTip instanceof BuffPanel_mobile) LayerManager.tip.closeAll();
  }

  #replay(actorId: string): void {
    holderOf(actorId)?.refreshBuffEffect();
  }

  #replayOwn(): void {
    this.#replay(ownId());
  }

  #onHeightChange({ mParam }: { readonly mParam: string }): void {
    this.#replay(mParam);
  }
}
