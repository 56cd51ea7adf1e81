/*
 * Runs the player's own actor through hunting, finding its way and collecting, and announces
 * changes of these states through `DispatchManager`. When an attack ends, either a follow-up
 * registered beforehand runs, or control returns and a search for the next target is raised
 * shortly after. The ways of stopping end a collection too, though `stopAll` does so only once
 * `canStopAll` is set. Changes of cell refresh the cells kept for the heroes in the record.
 */
import { log } from '#core/globals';
import type { Point } from '#core/objects/MathUtil';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { TweenMin } from '#core/tween/TweenMin';
import type { Cell } from '#data/map/Cell';
import type { Listener } from '#engine';
import { SexProtocol } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { TileUtil } from '#world/paths/TileUtil';
import { Role } from './Role';

const HEROES = 4;
const BAR_STAYS_MS = 2000;
const SEARCH_MS = 20;
const POSITION_MS = 10;

/** The player's own actor on the main scene, which hunts by itself. There is one for the whole run. */
export class LeadRole extends Role {
  static override readonly classType = 'com.scene.sceneElement.LeadRole';

  /** It has come to the point at which it hunts. */
  hasReachTag = true;

  #isFight = false;
  /**
   * Undefined until first set, so even a first false counts as a change and raises `AUTO_FIND`.
   */
  #isFind: boolean | undefined;
  #collectId = '';
  #afterAttack: (() => unknown) | undefined;

  /** It hunts by itself. That and `isFind` end each other. */
  get isFight(): boolean {
    return this.#isFight;
  }
  set isFight(value: boolean) {
    if (value === this.#isFight) return;
    this.#isFight = value;
    // The own field is already set here, so listeners to the other event see the new state. Going
    // from finding to hunting raises `AUTO_FIND` with false, then `AUTO_FIGHT` with true. Setting
    // either to false leaves the other alone, so the two setters cannot call each other endlessly.
    if (value && this.isFind) this.isFind = false;
    DispatchManager.dispatchEventN(ModuleCommand.AUTO_FIGHT, value);
  }

  /** It finds its way by itself. */
  get isFind(): boolean {
    return !!this.#isFind;
  }
  set isFind(value: boolean) {
    if (value === this.#isFind) return;
    this.#isFind = value;
    if (value) this.isFight = false;
    DispatchManager.dispatchEventN(ModuleCommand.AUTO_FIND, value);
  }

  /** The key of whom it collects from, who is marked. */
  get collectId(): string {
    return this.#collectId;
  }
  set collectId(key: string) {
    if (key === this.#collectId) return;
    // Both actors are looked up while the old key is still held. The new key is stored even if no
    // actor has it; then nobody is marked.
    const [before, next] = [this.actorOf(this.#collectId), this.actorOf(key)];
    this.#collectId = key;
    if (before) before.isSelectAttack = false;
    if (next?.liveVO) next.isSelectAttack = true;
  }

  /** The bar goes a while after it was told to, whatever is asked meanwhile. */
  override get showHP(): boolean {
    return super.showHP;
  }
  override set showHP(value: boolean) {
    if (value) super.showHP = true;
    else TweenMin.delayCall(BAR_STAYS_MS, this.#hideBar, this);
  }

  /** Says what it does after its present attack, in place of looking for a target. */
  setAttackComplete(caller: object, method: Listener, args: readonly unknown[] = []): void {
    // Only one follow-up is held; a second call before the attack ends replaces the first.
    this.#afterAttack = () => method.apply(caller, args as never[]);
  }

  override onAttackComplete(_args?: unknown): void {
    const next = this.#afterAttack;
    // Cleared before it runs, so that a follow-up may register another one without losing it.
    this.#afterAttack = undefined;
    if (next) {
      next();
      // With a follow-up, neither `canControl` nor the search is touched; that is left to what was
      // called.
      return;
    }
    this.canControl = true;
    if (this.animUnLock) this.onStand();
    TimerManager.setTimeout(this.#searchNext, this, SEARCH_MS);
  }

  /** Before it has entered a scene, only its digging ends. */
  override stopAll(): void {
    GlobalFlags.diging = false;
    this.#logStop('stopAll');
    if (!GlobalFlags.canStopAll) return;
    super.stopAll();
    this.#stopCollecting();
  }

  override stopAllForNewAction(endsHunt = true): void {
    this.#logStop('stopAllForNewAction');
    super.stopAllForNewAction();
    // With `endsHunt` false the present action and any collecting stop, but both automatic modes
    // stay as they are.
    if (endsHunt) this.isFight = this.isFind = false;
    this.#stopCollecting();
  }

  override stopAllToStand(): void {
    this.#logStop('stopAllToStand');
    super.stopAllToStand();
    this.#stopCollecting();
  }

  override setPos(column: number, row: number, offsetX = 0, offsetY = 0): void {
    super.setPos(column, row, offsetX, offsetY);
    this.#findHeroCells({ x: column, y: row });
  }

  override syncCell(cell: Point): void {
    super.syncCell(cell);
    this.#findHeroCells(cell);
  }

  override syncStartPath(_cell: Cell, corners: readonly Cell[], announce = true): void {
    // The parent's method is not called: the start of a path is only announced, and with
    // `announce` false nothing happens.
    if (announce) DispatchManager.dispatchEventN(ModuleCommand.User_Start_Walk, this.mParam, corners);
  }

  override syncMovePath(cell: Cell, announce = true): void {
    super.syncMovePath(cell, announce);
    // Told even when `announce` is false, as that flag is only handed to the parent.
    this.tellPosition();
  }

  /** Raises `Role_Postion_Change` in a moment, once for a burst of cells. */
  tellPosition(): void {
    TimerManager.setTimeout(this.#raisePosition, this, POSITION_MS, `${this.mParam}checkCurrentStepNode`, true);
  }

  override toDie(): void {
    // Keeps sound and event from repeating while it already lies in the dying pose.
    if (this.pose === BodyAnimator.DIE) return;
    super.toDie();
    // Anything but BOY, a missing record included, gets the second sound.
    SoundPlayer.playSound(this.liveVO?.sex === SexProtocol.BOY ? 'Action_deathman.mp3' : 'Action_deathwoman.mp3');
    DispatchManager.dispatchEventN(ModuleCommand.LeadRole_Die_Action);
  }

  protected override get endedPose(): number {
    return this.pose;
  }

  protected override goOn(): void {
    if (this.alreadyFindPath) this.toRun();
    else super.goOn();
  }

  protected override legBegun(): void {
    if (this.isRideHorse) SoundPlayer.playSound('runRide.mp3');
    else SoundPlayer.playSound('walk.mp3', 2);
  }

  protected override renew(): void {
    // A hide still pending from before would otherwise take the bar away in the next use.
    TweenMin.killDelayCall(this.#hideBar, this);
    this.#afterAttack = undefined;
    super.renew();
  }

  #hideBar(): void {
    // Goes to the parent's setter, since the one of this class would only start another delay.
    super.showHP = false;
  }

  #searchNext(): void {
    DispatchManager.dispatchEventN(ModuleCommand.LeadSearchNext);
  }

  #raisePosition(): void {
    DispatchManager.dispatchEventN(ModuleCommand.Role_Postion_Change, this);
  }

  #findHeroCells({ x, y }: Point): void {
    // Replaces the whole list on each call; without a record there is nowhere to keep it.
    if (this.liveVO) this.liveVO.cornerPos = TileUtil.getRangCell(x, y, [], HEROES);
  }

  #stopCollecting(): void {
    if (!this.collectId) return;
    // Raised before the key is emptied, so a listener called at once can still read whom it was.
    // Emptying the key then takes off the mark.
    DispatchManager.dispatchEventN(ModuleCommand.STOP_COLLECT_NPC);
    this.collectId = '';
  }

  #logStop(how: string): void {
    log('stopTag', `${how} ${TimeUtil.getHMMM()}`);
  }
}
