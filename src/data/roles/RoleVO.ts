import { DispatchManager } from '#core/schedule/DispatchManager';
import type { BattleAttributeVO, LogoVO, UserLoginVO, UserResourceVO, UserVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { FighterVO } from './FighterVO';
import { watch } from './fields';
import { LiveThingType } from './LiveThingType';
import { RoleConst } from './RoleConst';

const PRIVILEGE_CARDS = {
  starPrivilege: [1],
  monthPrivilege: [2, 7, 8],
  godPrivilege: [3],
  tianfuPrivilege: [4],
  huntPrivilege: [5],
  minerPrivilege: [6],
} as const;

/** What is known of a player: the own one, another one on the scene, or one in a fight. */
export class RoleVO extends FighterVO {
  static override readonly classType: string = 'com.scene.sceneData.RoleVO';

  // What it owns.
  goldCoin = 0;
  unBindGold = 0;
  diamond = 0;
  diamondFill = 0;
  honor = 0;
  contribution = 0;
  /** Qi-blood; -1 until the server tells. */
  declare qx: number;
  qxMax = 0;
  qxLevel = 0;
  /** The experience in this level, -1 until the server tells, and how much the next one needs. */
  declare exp: number;
  declare expLimit: number;
  /** The experience. Nothing is counted when it is written here. */
  declare _exp: number;

  // Cards and VIP levels.
  huntPrivilege = 0;
  minerPrivilege = 0;
  declare taskVipLv: number;
  declare superVip: number;
  declare ptVipLevel: number;
  declare yellowVipLevel: number;
  declare blueVipLevel: number;
  isYellowVip = false;
  isYellowHighVip = false;
  isYellowYearVip = false;
  isBlueVip = false;
  isBlueHighVip = false;
  isBlueYearVip = false;

  // Contests.
  isPvp = 0;
  pvpLev = 0;
  pvpId = 0;
  pveId = 0;
  blessId = 0;
  declare killNum: number;
  forceLevel = 0;

  createRoleTime = 0;
  taskStartTime = 0;
  toPoint: { readonly x: number; readonly y: number } | undefined;
  private _zsd: number | undefined;

  static {
    watch(RoleVO, { superVip: 0, ptVipLevel: 0, yellowVipLevel: 0, blueVipLevel: 0, killNum: 0 }, role =>
      role.refreshHeadTop(),
    );
    watch(RoleVO, { sex: 1 }, role => role.#changeSex());
    watch(RoleVO, { pkStatus: -1 }, (role, before) => role.#pkStatusChanged(before));
    watch(RoleVO, { taskVipLv: 0 }, role => role.#taskVipChanged());
    // The own role watches these.
    watch(RoleVO, { qx: -1, exp: -1, expLimit: 0 });
  }

  get coins(): number {
    return this.unBindGold + this.goldCoin;
  }

  get diamonds(): number {
    return this.diamondFill + this.diamond;
  }

  get zsd(): number {
    return this._zsd ?? 0;
  }
  /** The first value is no change. */
  set zsd(value: number) {
    const change = value - (this._zsd ?? value);
    this._zsd = value;
    if (change && this.isOwn) DispatchManager.dispatchEventN(ModuleCommand.ZSDChange, change);
  }

  /** Takes what the server tells of a player on a scene. */
  updateUserVO(user: UserVO | undefined): void {
    if (!user) return;
    const { serverId, userId, nickName, head, level, stage, layer, vipLevel, logo, hp, corpsInfo, titleIds } = user;
    this.serverId = serverId;
    this.UUID = this.playerID = userId;
    if (head) {
      this.sex = head.sex;
      this.job = head.job;
      this.head = head.head;
      this.frame = head.frame;
    }
    this.name = nickName;
    this.countryId = 0;
    Object.assign(this, { level, stage, layer, vipLevel });
    this.updateLogoVO(logo);
    this.updateHPVO(hp);
    if (corpsInfo) {
      this.corpsId = corpsInfo.corpsId;
      this.corpsName = corpsInfo.corpsName;
      this.corpsPosition = corpsInfo.corpsPosition;
    }
    this.title = titleIds;
  }

  /** Takes which privilege cards the player holds. */
  updatePrivilege({ privilegeCardIds }: { readonly privilegeCardIds?: readonly number[] }): void {
    if (!privilegeCardIds) return;
    for (const [privilege, cards] of Object.entries(PRIVILEGE_CARDS)) {
      Object.assign(this, { [privilege]: cards.some(card => privilegeCardIds.includes(card)) ? 1 : 0 });
    }
  }

  updateUserResourceVO(resources: UserResourceVO | undefined): void {
    if (!resources) return;
    const { diamond, diamondFill, honor, contribution } = resources;
    this.unBindGold = Number(resources.unBindGold);
    this.goldCoin = Number(resources.goldCoin);
    Object.assign(this, { diamond, diamondFill, honor, contribution });
  }

  updateUserLoginVO(login: UserLoginVO | undefined): void {
    if (!login) return;
    this.createRoleTime = login.createTime;
    this.stage = login.reincarnationLev;
    this.power = Number(login.power);
    // The gain of experience is counted with the limit.
    this.expLimit = Number(login.expLimit);
    this.exp = Number(login.exp);
    this.pkType = login.pkType;
    this.taskVipLv = login.vipsLevel;
    this.qx = Number(login.qx);
    this.qxMax = Number(login.qxMax);
    this.qxLevel = login.qxLevel;
  }

  updateBattleAttributeVO(attributes: BattleAttributeVO | undefined): void {
    for (const { key, value } of attributes?.volist ?? []) this.setAttribute(key, value);
  }

  /** Puts other clothes and another mount on. Everybody is told unless `notify` is off. */
  updateLogoVO(logo: LogoVO | undefined, notify = true): void {
    if (!logo) return;
    this.clothId = RoleConst.getResIdBySex(logo.clothesId, this.sex, this.job);
    this.horseId = logo.horseId;
    if (notify) this.#logoChanged();
  }

  #logoChanged(): void {
    DispatchManager.dispatchEventN(ModuleCommand.Logo_Changed, this);
  }

  #changeSex(): void {
    const suited = (id: number) => RoleConst.getResIdBySex(id, this.sex, this.job);
    this.clothId = suited(this.clothId);
    this.weaponId = suited(this.weaponId);
    this.wingId = suited(this.wingId);
    this.#logoChanged();
  }

  /** The first status colours the name, and is no change. */
  #pkStatusChanged(before: number): void {
    this.refreshHeadTop();
    if (before >= 0 && this.mType === LiveThingType.PLAYERTYPE)
      DispatchManager.dispatchEventN(ModuleCommand.PKVALUE_CHANGE, this);
  }

  #taskVipChanged(): void {
    if (this.isOwn) DispatchManager.dispatchEventN(ModuleCommand.TASK_VIP_LEVEL_CHANGE, this.taskVipLv);
  }
}
