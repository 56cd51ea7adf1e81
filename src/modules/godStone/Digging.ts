import { DebugAlert } from '#core/DebugAlert';
import { catalogText, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { RunScope } from '#core/schedule/RunScope';
import { BagData } from '#data/bag/BagData';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import type { MapPoint } from '#data/scene/points';
import type { StoneDig_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { TimeLimitPackType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { cellCentre } from '#world/things/cellCentre';
import type { GodStoneModule } from './GodStoneModule';
import { bossPlace } from './hunt/bossPlace';
import { actorOf, allActors, mainMap } from './hunt/mainScene';
import { makeRoom } from './hunt/makeRoom';
import { type DigResult, newMonsterId, spawnBoss } from './hunt/spawn';

/** A boss comes so long after its token has landed, and at the latest so long after the reply. */
const BOSS_MS = { afterToken: 250, atLatest: 1500 };
const MOST_BOSS_HP = 5;
const UNSEEN_CHECK_MS = 30;
/** By then all that a boss has dropped has landed. */
const LAST_CHECK_MS = 1000;
const TICKETS_FULL = 7060204;

const countOf = (tempId: number) => BagData.getInstance().getItemTotalNumByTempId(tempId);

function bestQuality({ equip, num }: StoneDig_C): number {
  const qualities = equip.map(({ templateId }) => ItemConfig.getInstance().itemVO(templateId)?.quality ?? 0);
  return equip.length ? Math.max(...qualities) : num;
}

/** Spends tokens, and stages what the server has rolled: a token flies, and a boss comes that carries the result. */
export class Digging {
  #scope = new RunScope();
  /** The last dig, while its boss has yet to come. */
  #owed: DigResult | undefined;
  #bossId = '';

  constructor(private readonly module: GodStoneModule) {}

  /** From the request until the boss has let go of what it carries. */
  get isUnderWay(): boolean {
    return this.#isWaiting || this.#scope.has('boss') || !!actorOf(this.#bossId)?.liveVO?.dropMesg;
  }

  /** Equipment that is still in the bag comes first. */
  onDigStone(isManual = false): void {
    const { decisions } = this.module;
    const { isTurnFight, diging, currBossId } = GlobalFlags;
    if (this.isUnderWay || (!isTurnFight && (diging || currBossId))) return;
    if (decisions.hasPieces) {
      GlobalFlags.diging = true;
      decisions.chkReplaceEquip();
    } else if (SettingManager.autoDig || (isManual && !isTurnFight)) {
      this.#request();
    }
  }

  /** Stops the automatic digging if the player wants no duel ticket to be wasted, and tells whether it did. */
  stopAtFullTickets(): boolean {
    const isFull =
      SettingManager.fightFullStop && countOf(ClientConst.douFaProp) >= DouFaConfig.getInstance().ticketCap;
    if (!isFull) return false;
    notice1(catalogText(TICKETS_FULL));
    this.module.dispatch(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    return true;
  }

  onStoneDig_C(message: StoneDig_C): void {
    // A second tap on the button has cleared the flag, but not the dig.
    GlobalFlags.diging ||= this.#isWaiting;
    this.#scope.stop('reply');
    this.#owed = Object.assign(message, { uuid: newMonsterId() });
    GlobalFlags.digQuality = bestQuality(message);
    if (message.num > 0) this.module.dispatch(ModuleCommand.DIG_STONE_NUM_CHANGE, message.num);
    if (GlobalFlags.isTurnFight) this.#skipBoss();
    else this.#throwToken();
  }

  /** If it is the dig's, no reply will come. */
  onRefusal(): void {
    if (this.#isWaiting && !Connection.getInstance().isWaitingOn(Cmd.StoneDig_S)) this.stopWaiting();
  }

  /** No reply will come. */
  stopWaiting(): void {
    this.#scope.stop('reply');
    GlobalFlags.diging = false;
  }

  /** Each drop that lands asks for a check. A boss without any must end its dig all the same. */
  onBossDie({ uuid }: DigResult): void {
    this.module.hangUp.forget(uuid);
    this.module.decisions.checkLater(LAST_CHECK_MS);
  }

  stop(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    this.#owed = undefined;
  }

  get #isWaiting(): boolean {
    return this.#scope.has('reply');
  }

  #request(): void {
    const tokens = countOf(ClientConst.digProps);
    if (!tokens) {
      this.#runOut();
      return;
    }
    if (SettingManager.autoDig && this.stopAtFullTickets()) return;
    const { isTurnFight } = GlobalFlags;
    const size = isTurnFight && !SettingManager.gouConsume ? 1 : SettingManager.consumeNum;
    if (!this.module.sendOnce({ num: Math.min(tokens, size) }, Cmd.StoneDig_S, Cmd.StoneDig_C)) return;
    if (!isTurnFight) MoneyUtil.btnDig?.playFight();
    GlobalFlags.diging = true;
    this.module.decisions.cancelCheck();
    this.#scope.after(REPLY_LIMIT, () => this.stopWaiting(), 'reply');
  }

  #runOut(): void {
    notice1('道具不足');
    Shortfall.offer(ClientConst.digProps, { gift: TimeLimitPackType.STONE });
    this.module.dispatch(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
  }

  #throwToken(): void {
    if (!GlobalFlags.diging) {
      DebugAlert.alert_message('没有在打boss中');
      this.#skipBoss();
      return;
    }
    const scope = this.#scope;
    const point = bossPlace();
    const [button, map] = [MoneyUtil.btnDig, mainMap()];
    scope.after(SettingManager.getTime2(BOSS_MS.atLatest), () => this.#addBoss(point), 'boss');
    if (!point || !button || !map) return;
    const { x, y } = button.fromStage(map.elementLayer.toStage(cellCentre(point.x, point.y)));
    button.onFlyLingPai(x, y, { x: point.x, y: point.y, onEnd: () => scope.has('boss') && this.#onTokenLanded(point) });
  }

  #onTokenLanded(point: MapPoint): void {
    this.#scope.after(SettingManager.getTime2(BOSS_MS.afterToken), () => this.#addBoss(point), 'boss');
    for (const actor of allActors()) if (actor.leftTime >= 0) actor.reachTarget();
    this.module.hangUp.fightBossState = true;
  }

  #addBoss(aim?: MapPoint): void {
    const point = bossPlace(aim);
    const result = this.#owed;
    this.#owed = undefined;
    if (result && point) {
      const hp = this.module.hangUp.testFight ? 1 : Math.max(1, Math.min(GlobalFlags.digQuality, MOST_BOSS_HP));
      makeRoom(point, this.#scope);
      spawnBoss(GodStoneConfig.getInstance().getBoss(), point, hp, result);
    }
    const hasCome = !!result && !!actorOf(result.uuid);
    this.module.hangUp.fightBossState = hasCome;
    if (hasCome) GlobalFlags.currBossId = this.#bossId = result.uuid;
    else this.#skipBoss();
  }

  /** What was dug is decided on without a show. */
  #skipBoss(): void {
    this.#owed = undefined;
    this.module.decisions.checkLater(UNSEEN_CHECK_MS);
  }
}
