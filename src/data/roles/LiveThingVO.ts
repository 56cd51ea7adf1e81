import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { ObjectPool } from '#core/objects/ObjectPool';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { later } from '#engine';
import type { HPVO, LimitVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { hasField, renew, watch } from './fields';
import { LiveThingFields, type Place } from './LiveThingFields';
import { LiveThingType } from './LiveThingType';
import { RoleConst } from './RoleConst';

const LAST_LEVEL_OF_BEGINNERS = 40;
const SLOWEST = 50;

/** The texts that the server may write by their names: no ids, and not the markup that follows from a name. */
const TOLD_TEXTS: ReadonlySet<string> = new Set<keyof LiveThingFields>([
  'name',
  'ownerName',
  'headName',
  'corpsName',
  'unionTitle',
  'title',
  'color',
  'grade',
  'mapName',
  'args',
]);

const raise = (event: string, ...values: unknown[]) => DispatchManager.dispatchEventN(event, ...values);

/** What is known of one thing on a scene: a player, a monster, a hero, a drop. */
export class LiveThingVO extends LiveThingFields {
  static readonly classType: string = 'com.scene.sceneData.LiveThingVO';
  /** The kinds of NPCs that can be collected. */
  static readonly collectIdDict: ReadonlySet<number> = new Set([2, 6]);

  inPool = false;

  private _speed = 0;
  private _stage = 0;
  private _signShow = false;
  private _zunWeiId: number[] = [];
  /** What the server tells under keys that are no fields. */
  private others: Map<string, string> | undefined;

  static {
    const overhead = { name: '', headName: '', corpsName: '', level: 0, vipLevel: 0, evolutStar: 0, douqiLevel: 0 };
    const more = { godLev: 0, winner: 0, petTitle: 0, petFront: 0, plzPer: 0, shield: 0, energyBallNum: 0 };
    const devil = { devildomPoint: -1, devildomflag: 0, devildomflagTime: 0 };
    watch(LiveThingVO, { ...overhead, ...more, ...devil }, thing => thing.refreshHeadTop());
    watch(LiveThingVO, { title: '' }, thing => thing.#readTitles());

    const cards = { starPrivilege: 0, monthPrivilege: 0, godPrivilege: 0, tianfuPrivilege: 0 };
    watch(LiveThingVO, cards, () => raise(ModuleCommand.PRIVILEGE_LEVEL_CHANGE));
    watch(LiveThingVO, { superVLevel: -1 }, (thing, before) => thing.#superVipChanged(before));
    watch(LiveThingVO, { atkSpeed: 0 }, thing => raise(ModuleCommand.ATTACK_SPEED_CHANGE, thing));
    watch(LiveThingVO, { status: 0 }, thing => raise(ModuleCommand.AVATAR_STATUS_CHANGE, thing));
    watch(LiveThingVO, { countryPosition: 0 }, thing => thing.#countryPositionChanged());
    watch(LiveThingVO, { corpsPosition: 0 }, thing => thing.#corpsPositionChanged());
    watch(LiveThingVO, { camp: 0 }, thing => thing.#campChanged());

    watch(LiveThingVO, { hpVO: undefined }, (thing, before) => thing.#takeHp(before));
    watch(LiveThingVO, { angleVO: undefined }, thing => thing.#takeAngle());
    // Players watch these.
    watch(LiveThingVO, { sex: 1, clothId: 0, pkStatus: -1 });
  }

  get myClass(): typeof LiveThingVO {
    return this.constructor as typeof LiveThingVO;
  }

  /** Whether it is the player's own role. */
  get isOwn(): boolean {
    return this.UUID !== '' && this.UUID === GameData.roleUUID;
  }

  /** The name with the server's in front, as players of several servers see it. */
  get nickName(): string {
    return `${ClientConst.ServerFix}${this.serverId}.${this.name}`;
  }

  get isNewPlayer(): boolean {
    return this.level <= LAST_LEVEL_OF_BEGINNERS;
  }

  get jobStr(): string {
    return RoleConst.jobName[this.job] ?? '';
  }

  /** The realm; rebirths count where none is told. */
  get stage(): number {
    return this._stage || this.reincarnationLev;
  }
  set stage(value: number) {
    this._stage = value;
    this.refreshHeadTop();
  }

  /** Whether it bears its sign. Some always do. */
  get signShow(): boolean {
    return this._signShow;
  }
  set signShow(value: boolean) {
    this._signShow = value || GameData.alwayshow.has(this.UUID);
  }

  /** The noble ranks that it holds, the lowest first. */
  get zunWeiId(): readonly number[] {
    return this._zunWeiId;
  }
  set zunWeiId(ranks: number[] | undefined) {
    const before = this._zunWeiId;
    if (ranks === before) return;
    this._zunWeiId = (ranks ?? []).sort((a, b) => a - b);
    if (ranks?.length) raise(ModuleCommand.ZUNWEI_LEVEL_CHANGE, ranks, before);
  }

  getMaxZunWeiId(): number {
    return this._zunWeiId.at(-1) ?? 0;
  }

  get speed(): number {
    return this._speed;
  }
  /** A speed below 0 says nothing. */
  set speed(value: number) {
    if (value < 0) return;
    const { runSpeed, priceSpeed, GridW } = SceneConst;
    this._speed = Math.max(SLOWEST, value);
    this.countSpeed = (runSpeed * priceSpeed) / this._speed;
    this.pixSpeed = GridW / this.countSpeed;
    raise(ModuleCommand.AVATAR_SPEED_CHANGE, this);
  }

  get hp(): number {
    return this._blood;
  }
  set hp(value: number) {
    if (value === this._blood) return;
    this.changeValue = value - this._blood;
    this._blood = Math.max(0, value);
    if (this.hpVO) this.hpVO.value = `${value}`;
    this.#hpChanged();
  }

  get hpMax(): number {
    return this._bloodLimit;
  }
  set hpMax(value: number) {
    if (value === this._bloodLimit) return;
    this._bloodLimit = value;
    if (this.hpVO) this.hpVO.valueLimit = `${value}`;
    this.#hpChanged();
  }

  /** The share of the life points that is left, 0 to 1. */
  get hpPer(): number {
    return this._bloodLimit ? this._blood / this._bloodLimit : 0;
  }

  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    if (value === this._angle) return;
    this._angle = Math.max(0, value);
    if (this.angleVO) this.angleVO.value = `${value}`;
    this.#hpChanged();
  }

  get angleMax(): number {
    return this._angleMax;
  }
  set angleMax(value: number) {
    if (value === this._angleMax) return;
    this._angleMax = Math.max(0, value);
    if (this.angleVO) this.angleVO.valueLimit = `${value}`;
    this.#hpChanged();
  }

  get canColelct(): boolean {
    return this.UUID !== '' && this.remainTime <= 0;
  }

  get canAutoCollect(): boolean {
    return this.canColelct && this.isCollect;
  }

  setIsCollect(): void {
    this.isCollect = this.type === RoleType.npc && LiveThingVO.collectIdDict.has(this.subType);
  }

  /** Says who it is. A suffix tells things apart that the server knows by one id. */
  setUUID(id: string, typeLetter: string, suffix: number | string = 0): void {
    this.playerID = id;
    this.UUID = suffix ? `${id}_${suffix}` : id;
    this.mType = typeLetter;
    this.isRobot = this.UUID.includes('rob');
  }

  setPos(column: number, row: number, dir = -1): void {
    this.mX = column;
    this.mY = row;
    if (dir >= 0) this.dir = dir;
  }

  checkSuit(): void {
    this.suitId = 0;
  }

  /** The cell for the next companion. They go round. */
  getNextCorner(): Place | undefined {
    const corner = this.cornerPos[this.petPosInx];
    this.petPosInx = (this.petPosInx + 1) % (this.cornerPos.length || 1);
    return corner;
  }

  clear(): void {
    this.cornerPos = [];
    this.petPosInx = 0;
  }

  /** Takes a value that the server names by its key. One that is no field of the record is kept by that key. */
  setAttribute(key: string, text: string): void {
    const value = Number(text);
    const isNumber = typeof this.#field(key) === 'number' && Number.isFinite(value);
    if (isNumber) Object.assign(this, { [key]: value });
    else if (TOLD_TEXTS.has(key)) Object.assign(this, { [key]: text });
    else (this.others ??= new Map()).set(key, text);
  }

  /** A value that the server has named by its key. */
  getAttribute(key: string): number | string | undefined {
    const value = this.#field(key);
    return typeof value === 'number' || TOLD_TEXTS.has(key) ? (value as number | string) : this.others?.get(key);
  }

  /** Takes the life points and the anger of a player or monster. Those of heroes are told otherwise. */
  updateHPVO(message: HPVO | undefined): void {
    if (!message || this.mType === LiveThingType.PET) return;
    this.hpVO = message.hp;
    this.angleVO = message.angle;
    this.allHPVO = message;
    TimerManager.clearTimeout(this.dispatchHpChange, this);
  }

  dispatchHpChange(): void {
    raise(ModuleCommand.AVATAR_BLOOD_CHANGE, this, false);
  }

  updateHeadTopInfo(): void {
    raise(ModuleCommand.REFRESH_HEADTOP_INFO, this);
  }

  /** From now on it is as new. */
  renew(): void {
    renew(this, single(this.myClass));
  }

  /** Ends its use. It waits in its pool. */
  dispose(): void {
    if (!this.inPool) ObjectPool.disposeObject(this);
    const { inPool } = this;
    this.renew();
    this.inPool = inPool;
    later.clear(this);
    TimerManager.clearTimeout(this.dispatchHpChange, this);
  }

  /** What is shown over its head is shown anew at the end of the frame. */
  protected refreshHeadTop(): void {
    later.add(this, this.updateHeadTopInfo);
  }

  /** A field that the server may write by its name. */
  #field(key: string): unknown {
    return hasField(this, key) ? (this as Record<string, unknown>)[key] : undefined;
  }

  #hpChanged(): void {
    TimerManager.setTimeout(this.dispatchHpChange, this, 0);
  }

  #takeHp(before: LimitVO | undefined): void {
    const { value = '0', valueLimit = '0' } = this.hpVO ?? {};
    if (before && this.hpVO && before.value === value && before.valueLimit === valueLimit) return;
    this._blood = Math.max(0, Number(value));
    this._bloodLimit = Number(valueLimit);
    this.#hpChanged();
  }

  #takeAngle(): void {
    const angle = Number(this.angleVO?.value ?? 0);
    const angleMax = Number(this.angleVO?.valueLimit ?? 0);
    if (angle === this._angle && angleMax === this._angleMax) return;
    this._angle = angle;
    this._angleMax = angleMax;
    this.#hpChanged();
  }

  #readTitles(): void {
    const ids = this.title ? this.title.split(',') : [];
    this.titleArr = ids.map(id => `res/animation/title/title${Number(id)}.json`);
    this.refreshHeadTop();
  }

  #superVipChanged(before: number): void {
    if (this.isOwn) raise(ModuleCommand.SUPER_V_LEVEL_CHANGE, this.superVLevel, before);
    else this.refreshHeadTop();
  }

  #countryPositionChanged(): void {
    this.refreshHeadTop();
    if (this.isOwn) raise(ModuleCommand.COUNTRY_POSITION_CHANGE, this);
  }

  #corpsPositionChanged(): void {
    this.unionTitle = '';
    this.refreshHeadTop();
    if (this.isOwn) raise(ModuleCommand.ROLE_LEGION_POSITION_CHANGE);
  }

  #campChanged(): void {
    if (this.isOwn || DebugLog.isOpenPanel) log('阵营变', `${this.UUID}|${this.name}--${this.camp}`);
    raise(ModuleCommand.CAMP_ID_CHANGE, this);
    this.refreshHeadTop();
  }
}
