import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { clock, later } from '#engine';
import type { LogoVO, UserSimpleVO } from '#proto';
import { RoleType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { watch } from './fields';
import { RoleGradeConfig } from './RoleGradeConfig';
import { RoleVO } from './RoleVO';

/** What is known of the player's own role. There is one for the whole run. */
export class LeadRoleVO extends RoleVO {
  static override readonly classType: string = 'com.scene.sceneData.LeadRoleVO';

  override type = RoleType.user;
  /** The role stands on its scene. */
  isEnterScene = false;
  /** The open day of the server. */
  serverDay = 0;
  /** The world's level, which some buffs tell of. */
  worldLevel = 0;

  // Real money that was paid: on this day of the server, and in all.
  rmb = 0;
  totalRmb = 0;
  hadRecharge = false;
  rechargeTime = 0;
  getRechargeIds: number[] = [];
  supportIds: number[] = [];

  // Growth.
  /** The way that the role has chosen, and the body that belongs to it. */
  zdType = 0;
  fsId = 0;
  horseTid = 0;
  stoneLevel = 0;
  lingZhenLv = 0;
  zodiacEquipLv = 0;
  /** The stage of the adventure that it has reached. */
  gkId = 0;

  autoRecycleTime = 0;
  autoMeltingTime = 0;
  storageTime = 0;
  recycleTime = 0;

  /** The last experience came from a fight. */
  lastExpAtk = false;
  // What the player has seen of the experience, and what was counted of it while digging.
  preExp = -1;
  preLv = -1;
  preExp2 = -1;
  preLv2 = -1;
  preExplimit = 0;
  /** Gains that are not shown yet. */
  digExp = 0;
  changeQxExp = 0;
  #limitChanged = false;
  /** A new limit has come in this frame. */
  #isLimitNew = false;
  /** Experience has come in this frame that digging did not bring. */
  #isExpSeen = false;

  // The store fills by itself.
  godStoreFullEndTime = 0;
  godStoreCdTime = 0;
  private _godStoreSpeed = 0;
  private _godStoreMax = 0;

  static {
    watch(LeadRoleVO, { level: 0 }, (role, before) => role.#levelChanged(before));
    watch(LeadRoleVO, { exp: -1 }, (role, before) => role.#expChanged(before));
    watch(LeadRoleVO, { expLimit: 0 }, (role, before) => role.#expLimitChanged(before));
    watch(LeadRoleVO, { qx: -1 }, (role, before) => role.#qxChanged(before));
    watch(LeadRoleVO, { clothId: 0 }, (role, before) => role.#keepClothes(before));
    watch(LeadRoleVO, { yellowVipLevel: 0, blueVipLevel: 0 }, role => role.#qqVipChanged());
  }

  override renew(): void {
    GlobalFlags.myLogoRes = [];
    super.renew();
  }

  /** The experience, when it came from a fight. */
  get attackExp(): number {
    return this.exp;
  }
  set attackExp(value: number) {
    this.exp = value;
    this.lastExpAtk = true;
  }

  /** How much the store holds now. */
  get godStore(): number {
    if (!this.godStoreCdTime) return 0;
    const left = Math.max(0, this.godStoreFullEndTime - clock.steady());
    return (this._godStoreMax * (this.godStoreCdTime - left)) / this.godStoreCdTime;
  }
  set godStore(value: number) {
    this.changeGodStore(value);
  }

  /** How much comes in a second. */
  get godStoreSpeed(): number {
    return this._godStoreSpeed;
  }
  set godStoreSpeed(value: number) {
    const held = this.godStore;
    this._godStoreSpeed = value;
    this.changeGodStore(held);
  }

  get godStoreMax(): number {
    return this._godStoreMax;
  }
  set godStoreMax(value: number) {
    const held = this.godStore;
    this._godStoreMax = value;
    this.changeGodStore(held);
  }

  /** Works out anew when the store is full. Below 0 it holds what it holds. */
  changeGodStore(value = -1): void {
    const held = value < 0 ? this.godStore : value;
    const share = this._godStoreMax ? Math.min(1, Math.max(0, held / this._godStoreMax)) : 0;
    this.godStoreCdTime = this._godStoreSpeed ? (this._godStoreMax / this._godStoreSpeed) * 1000 : 0;
    this.godStoreFullEndTime = clock.steady() + this.godStoreCdTime * (1 - share);
    later.add(this, this.#godStoreChanged);
  }

  /** Takes what the login tells of the role. The scene tells the rest. */
  updateUserSimpleVO(simple: UserSimpleVO | undefined): void {
    if (!simple) return;
    const { serverId, userId, head, nickName, fsId, zdType, level, vipLevel, logo } = simple;
    this.serverId = Number(serverId);
    this.playerID = userId;
    if (head) {
      this.sex = head.sex;
      this.job = head.job;
      this.headGrade = head.grade;
      this.head = head.head;
      this.frame = head.frame;
      this.popId = head.popId;
    }
    this.name = nickName;
    this.countryId = this.currCountryId = 0;
    Object.assign(this, { fsId, zdType, level, vipLevel });
    this.updateLogoVO(logo, false);
    this.hpVO = { value: '100', valueLimit: '100' };
  }

  override updateLogoVO(logo: LogoVO | undefined, notify = true): void {
    if (logo) GameData.myHorseID = logo.horseId;
    super.updateLogoVO(logo, notify);
  }

  /** Counts what digging has brought, after `_exp` was written with it. */
  appendDigExp(): void {
    const [gain, levels] = this.#gainSince(this.preLv2, this.preExp2);
    if (levels) this.preLv2 = this.level;
    if (gain) this.preExp2 = this.exp;
    this.digExp += gain;
  }

  /** The experience from digging that is to be shown. */
  getDigExp(): number {
    const gain = this.digExp;
    this.digExp = 0;
    return gain;
  }

  /** The qi-blood that is to be shown. */
  getQxExp(): number {
    const gain = this.changeQxExp;
    this.changeQxExp = 0;
    return gain;
  }

  /** Whether the gold pays for something, with `unBindOnly` without the bound gold. */
  goldEnough(amount: number, unBindOnly = false): boolean {
    return (unBindOnly ? this.unBindGold : this.coins) >= amount;
  }

  /** Whether the diamonds pay for something, with `paidOnly` only those that were bought. */
  diamondEnough(amount: number, paidOnly = false): boolean {
    return (paidOnly ? this.diamondFill : this.diamonds) >= amount;
  }

  #levelChanged(before: number): void {
    if (this.expLimit && before) {
      // The limit of the old level, which the next may share. A new one may also come before its level.
      if (!this.#isLimitNew) this.preExplimit = this.expLimit;
      this.preLv = before;
      this.preLv2 = this.#isExpSeen ? this.level : before;
    }
    this.refreshHeadTop();
    later.add(this, this.#showGain);
  }

  #expChanged(before: number): void {
    this.lastExpAtk = false;
    if (this.expLimit && before >= 0) this.preExp = before;
    this.preExp2 = this.exp;
    this.preLv2 = this.level;
    this.#isExpSeen = true;
    later.add(this, this.#showGain);
  }

  #expLimitChanged(before: number): void {
    this.preExplimit = before;
    this.#limitChanged = this.#isLimitNew = true;
    later.add(this, this.#showGain);
  }

  #qxChanged(before: number): void {
    if (before >= 0) this.changeQxExp += this.qx - before;
  }

  #showGain(): void {
    this.#isExpSeen = this.#isLimitNew = false;
    const [gain, levels] = this.#gainSince(this.preLv, this.preExp);
    if (levels) this.preLv = this.level;
    if (!gain) return;
    this.preExp = this.exp;
    DispatchManager.dispatchEvent(ModuleCommand.AVATAR_EXP_CHANGE, [gain, levels]);
  }

  /** How much experience has come since a level and an amount in it, and how many levels. */
  #gainSince(level: number, exp: number): [gain: number, levels: number] {
    if (level > 0 && this.preExplimit && (level !== this.level || this.#limitChanged)) {
      this.#limitChanged = false;
      const between = RoleGradeConfig.getInstance().expLimits.slice(level, this.level - 1);
      const passed = between.reduce((sum, limit) => sum + limit, 0);
      return [this.preExplimit - exp + this.exp + passed, this.level - level];
    }
    return [exp >= 0 ? Math.max(0, this.exp - exp) : 0, 0];
  }

  /** The pictures of the own clothes stay loaded. */
  #keepClothes(before: number): void {
    const others = GlobalFlags.myLogoRes.filter(id => id !== `${before}`);
    GlobalFlags.myLogoRes = this.clothId > 0 ? [...others, `${this.clothId}`] : others;
    DispatchManager.dispatchEvent(ModuleCommand.MY_LOGO_CHANGE);
  }

  #qqVipChanged(): void {
    this.refreshHeadTop();
    DispatchManager.dispatchEventN(ModuleCommand.LEAD_QQVIP_CHANGED);
  }

  #godStoreChanged(): void {
    DispatchManager.dispatchEventN(ModuleCommand.GODSTORE_CHANGE);
  }
}
