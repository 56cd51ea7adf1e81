/*
 * Gives a player's actor its coloured name, emblem, effect, mount handling and a set of owned
 * actors. Owned actors copy its status when they are added and follow its visibility whenever that
 * is set. Changes of effect, mount height and direction go out as DispatchManager events for
 * others to act on. renew stops the effect, lets the owned actors go and sets its own fields back.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { LiveThingType } from '#data/roles/LiveThingType';
import { escapeMarkup, textures } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { BarType } from '#world/overhead/BloodBarMini';
import { Avatar } from './Avatar';
import { EndAct } from './Figure';
import type { HeadLook } from './HeadTop';
import { PkRule } from './PkRule';
import type { Player } from './Player';

const NAME_COLORS = { enemy: '#ff0000', hero: '#00f0ff', other: '#00ff48' };
const RIDER_HEIGHT = 43;

/** The actor of a player. Its heroes take its side, and hide with it. */
export class Role extends Avatar {
  static override readonly classType: string = 'com.scene.sceneElement.Role';

  /** The effect that winds round it, and the god level whose picture it bears; 0 for none. */
  dragonId = 0;
  positionId = 0;
  levelShow = 0;

  readonly #owned = new Map<string, Player>();
  #hasChangedMount = false;

  /** The actors that belong to it and are still there. */
  get owners(): Player[] {
    // An actor whose mParam no longer equals its key is dropped here, on each reading. A Map
    // allows entries to be deleted while it is iterated.
    for (const [key, actor] of this.#owned) if (actor.mParam !== key) this.#owned.delete(key);
    return [...this.#owned.values()];
  }

  addOwner(actor: Player): void {
    if (actor === this || !actor.liveVO || !this.liveVO) return;
    // The status is copied on every call, also for an actor that is already owned, so adding it
    // again refreshes it.
    actor.cloneOwnerStatus(this.liveVO);
    if (!this.owners.includes(actor)) this.#owned.set(actor.mParam, actor);
  }

  removeOwner(key: string): void {
    this.#owned.delete(key);
  }

  /**
   * The same id returns early, so a running effect is not started again. From 3 to 5, STOP goes
   * out with 3 and then PLAY with 5; from 3 to 0, only STOP.
   */
  setDragon(id: number): void {
    const before = this.dragonId;
    if (id === before) return;
    if (before > 0) DispatchManager.dispatchEventN(ModuleCommand.STOP_MAGIC_EFFECT, this, before);
    this.dragonId = id;
    if (id > 0) DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, this, id);
  }

  setPosition(level: number): void {
    this.positionId = level;
    this.head.setEmblem(level > 0 ? textures.find(`sceneRes/godLev${level}.png`) : undefined);
  }

  override onStand(): void {
    super.onStand();
    if (this.isAlive) this.fragmentEffect?.stop();
  }

  override toWalk(): void {
    // Without a record both numbers fall back to 0 and it runs. It walks only when unmounted and
    // with a server id above 0.
    const { horseId = 0, serverId = 0 } = this.liveVO ?? {};
    if (horseId > 0 || serverId <= 0) this.toRun();
    else super.toWalk();
  }

  /** It flinches in fights only. */
  override toHit(): void {
    if (this.onFightMap) super.toHit();
  }

  override toDie(): void {
    this.playAction(BodyAnimator.DIE, 0, 1, EndAct.hold);
    super.toDie();
  }

  /**
   * Answers true whatever the base class returns, and tells the direction even if it is unchanged.
   */
  override toturn(direction: number, slow = false): boolean {
    super.toturn(direction, slow);
    this.#tellDirection();
    return true;
  }

  override setRideHorse(id: number): void {
    // Compared before the super call, against the former id. The flag stays up until rideChangeH
    // is next set, so several changes before that lead to one height event.
    this.#hasChangedMount ||= id !== this.rideHorseId;
    super.setRideHorse(id);
  }

  /**
   * The getter is repeated because a subclass that overrides only the setter would read undefined.
   */
  override get rideChangeH(): number {
    return super.rideChangeH;
  }
  override set rideChangeH(value: number) {
    const isNewMount = this.#hasChangedMount;
    super.rideChangeH = value;
    // Lowered before the event, so a change of mount made by a listener still counts for the next
    // setting.
    this.#hasChangedMount = false;
    if (isNewMount) DispatchManager.dispatchEventN(SceneEvent.Role_Height_Change, this);
    this.#tellDirection();
  }

  /** The markup of its name, with its server's in front. */
  setNameTitle(): string {
    const { serverId, name = '' } = this.liveVO ?? {};
    const server = serverId ? `${ClientConst.ServerFix}${serverId}.` : '';
    return `<span style='font-size:16px'>${server}${escapeMarkup(name)}</span>`;
  }

  override refreshHeadTop(): void {
    const record = this.liveVO;
    if (!record) return;
    const isEnemy = !!PkRule.canAttackMouseTarget(this);
    const side = isEnemy ? 'enemy' : this.mType === LiveThingType.HERO ? 'hero' : 'other';
    // The first colour that is set wins: its own, then that of its pk status, then that of its
    // side, where enemy goes before hero.
    const color = this.nameColor || ClientConst.PkStatusColor[record.pkStatus] || NAME_COLORS[side];
    this.setName(this.setNameTitle(), color);
    if (!this.isLeadRole) this.hpBarSpr?.setBloodBarType(isEnemy ? BarType.enemy : BarType.friendlyRole);
    this.levelShow = record.level;
  }

  override setVisible(visible: boolean, applyToNode = true): void {
    super.setVisible(visible, applyToNode);
    for (const actor of this.owners) {
      // Set before setVisible, so that the call already finds it up to date.
      actor.ownerHide = !visible;
      actor.setVisible(visible, applyToNode);
    }
  }

  /** Lets go of what belongs to it, and ends its trail. */
  clear(): void {
    this.#owned.clear();
    this.fragmentEffect?.clear();
  }

  protected override get standingPose(): number {
    return this.flyState ? BodyAnimator.FLY_STAND : super.standingPose;
  }

  protected override get guessedHeight(): number {
    return this.isRideHorse ? RIDER_HEIGHT : super.guessedHeight;
  }

  /** Its name alone, without title and icons. */
  protected override get headLook(): HeadLook {
    const lines = this.nameTxt && (this.alwaysShowName || this._showName) ? [this.nameTxt.text] : [];
    return { lines, showsBar: this.showHP, showsIcons: false };
  }

  protected override renew(): void {
    // Comes before super.renew, so that STOP goes out before the base class resets the actor.
    this.setDragon(0);
    this.clear();
    super.renew();
    this.positionId = this.levelShow = 0;
    this.#hasChangedMount = false;
  }

  #tellDirection(): void {
    if (this.liveVO) DispatchManager.dispatchEventN(ModuleCommand.Role_Dir_Change, this.mParam, this.liveVO.dir);
  }
}
