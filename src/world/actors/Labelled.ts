/*
 * Joins a body to the parts seen over its head. Setters and timers change flags or parts and then
 * invalidate the display list; `updateDisplayList` measures the body, turns the flags into a
 * `HeadLook` and has the head stack its parts. The record in `liveVO` supplies names, camp and
 * life points, and without it nothing is stacked. The head enters and leaves the map together with
 * the body.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { escapeMarkup } from '#engine';
import { PkType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { FilterUtil } from '#ui/animation/FilterUtil';
import type { BloodBarMax } from '#world/overhead/BloodBarMax';
import { BarType } from '#world/overhead/BloodBarMini';
import type { Limited } from '#world/overhead/LimitNumVO';
import type { ThingMap } from '#world/things/ThingMap';
import { Figure } from './Figure';
import { type HeadLook, HeadTop } from './HeadTop';

const NAME_COLOR = '#eae4ce';
const NAME_MS = 5000;

/** A body with what is seen over its head. It decides when name and bar show; `head` holds and stacks the parts. */
export class Labelled extends Figure {
  readonly head = new HeadTop(this);

  /** The name shows for a while. */
  protected _showName = false;
  #showHP = false;
  #isSelectAttack = false;

  override init(record?: LiveThingVO, zoom = 1): void {
    super.init(record, zoom);
    this.hasName = !!record;
  }

  override setBG(map: ThingMap): void {
    super.setBG(map);
    this.head.enter(map);
  }

  override removeFromScene(): void {
    this.head.leave();
    super.removeFromScene();
  }

  /** Takes name and colours from the record. */
  refreshHeadTop(): void {
    const record = this.liveVO;
    if (!record) return;
    const { roleVO, roleUUID } = GameData;
    const names = record.owner && record.ownerName ? [record.name, record.ownerName] : [record.name];
    // Owned by the player's role, an actor counts as a friend in every PK mode. Otherwise the
    // camps must match and the mode must be PK_CAMP; the same camp in another mode still gives an
    // enemy bar.
    const isFriend = this.owner === roleUUID || (roleVO.pkType === PkType.PK_CAMP && record.camp === roleVO.camp);
    // The label is read as markup, so each name is escaped before joining. Escaping the joined
    // text would spoil the line break as well.
    this.setName(names.map(escapeMarkup).join('<br/>'), this.nameColor || NAME_COLOR);
    this.hpBarSpr?.setBloodBarType(isFriend ? BarType.friend : BarType.enemy);
  }

  /** For some seconds. Asking again does not make them more. */
  showName(): void {
    this._showName = true;
    this.invalidateDisplayList();
    if (!this.alwaysShowName) TimerManager.setTimeout(this.hideName, this, NAME_MS);
  }

  hideName(): void {
    // Needed when this is called ahead of time, as by `renew`: a timer left running would cut
    // short a name shown later.
    TimerManager.clearTimeout(this.hideName, this);
    this._showName = false;
    this.invalidateDisplayList();
  }

  get hpBarSpr(): BloodBarMax | undefined {
    return this.head.health.bar;
  }

  get showHP(): boolean {
    return this.#showHP;
  }
  set showHP(value: boolean) {
    if (value === this.#showHP) return;
    this.#showHP = value;
    // A new bar starts as a friend's; `refreshHeadTop` is what picks the type from owner and camp.
    if (value) this.addBar(BarType.friend);
    else this.head.health.dropBar();
    this.invalidateDisplayList();
  }

  /** The life points in digits. */
  get showBloodValue(): boolean {
    return !!this.head.health.digits;
  }
  set showBloodValue(value: boolean) {
    this.head.health.showDigits(value);
    this.invalidateDisplayList();
  }

  setHP(hp: number, max: number, immediate = false): void {
    if (this.liveVO) this.head.health.set(hp, max, immediate);
  }

  setHPList(life: Limited | undefined, anger?: Limited): void {
    if (!life) return;
    this.head.health.take(life, anger);
    if (anger) this.invalidateDisplayList();
  }

  sayContent(...said: Parameters<HeadTop['sayContent']>): void {
    this.head.sayContent(...said);
  }

  /** Shows or hides all but the body: name, bar and shadow. */
  set allVisibleExceptBody(value: boolean) {
    this.shadowAlpha = value ? 1 : 0;
    // Through `showHP` the bar itself is made or dropped, not just hidden. A true also sets
    // `alwaysShowName`, so the name then stays without a timer.
    this._showName = this.alwaysShowName = this.showHP = this.head.visible = value;
  }

  /** It is picked as a target. A monster shows its name from then on. */
  get isSelectAttack(): boolean {
    return this.#isSelectAttack;
  }
  set isSelectAttack(value: boolean) {
    this.#isSelectAttack = value;
    // No timer is started, so the name stays until `hideName` runs. This also happens when the
    // value is false.
    if (this.mType === LiveThingType.MONTYPE && !this.alwaysShowName) this._showName = true;
    this.invalidateSelectedView();
  }

  override updateSelectedView(): void {
    if (!this.bg || !this.liveVO) return;
    // Hovering and being picked share one filter, so it comes off only when neither holds.
    if (this.isMouseTarget || this.isSelectAttack) this.addFilter(FilterUtil.neutralFilter, false);
    else this.cleanFilter(FilterUtil.neutralFilter);
    this.invalidateDisplayList();
  }

  override updateDisplayList(): void {
    const record = this.liveVO;
    if (!record || !this.visible) return;
    // Has to precede the next line, which uses the measured height. With `rideChangeH` 0 and
    // `bodyHeight` 120 the head height is -120, which places the head above the actor, as y grows
    // downwards.
    if (this.needCalHeight) this.measureBody();
    this._headHeight = this.rideChangeH - this.bodyHeight;
    this.head.stack(this.headLook);
    if (record.fabaoList) DispatchManager.dispatchEventN(ModuleCommand.AVATAR_BODY_HEIGHT_CHANGE, record, this);
  }

  /** A name that is not wanted leaves a blank line, so that the title keeps its place. */
  protected get headLook(): HeadLook {
    const { nameTxt, isMouseTarget } = this;
    const name = nameTxt && (this.alwaysShowName || this._showName || isMouseTarget ? nameTxt.text : ' ');
    // A single space is truthy and survives the filter, while an empty title or a missing name
    // drops out. No title and an unwanted name give one blank line.
    const lines = [this.head.titleText, name ?? ''].filter(Boolean);
    return { lines, showsBar: this.showHP || isMouseTarget, showsIcons: true };
  }

  protected addBar(type: number): void {
    this.head.health.addBar(type, this.liveVO?.hp ?? 0, this.liveVO?.hpMax ?? 0);
  }

  protected override moved(): void {
    super.moved();
    // The parts over the head are not children of the actor, so they would stay behind without
    // this.
    this.head.follow();
  }

  protected override renew(): void {
    super.renew();
    this.hideName();
    this.head.clear();
    // Set on the fields, past the setters: `head.clear` has already dropped the bar, and a
    // subclass may delay what its `showHP` setter does.
    this.#showHP = this.#isSelectAttack = false;
  }
}
