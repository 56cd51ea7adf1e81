import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { DOUBLE_TAP_MS } from '#engine';
import type { TaoistCoupleChallenge_C, TaoistCoupleVO } from '#proto';
import { TimeLimitPackType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { followBag } from '#ui/items/followBag';
import { Arrivals } from '#ui/layers/Arrivals';
import { SideWindow } from '#ui/layers/SideWindow';
import { type CompanionRow, DaoLvConfig } from '../DaoLvConfig';
import { BATCH, gainText, getDesc, giftsOf, isHeld } from '../daoLvRules';
import type { TaoistCoupleModule } from '../TaoistCoupleModule';
import { DaoLvAddPanel } from './DaoLvAddPanel';
import { DaoLvTiaoZhanPanel } from './DaoLvTiaoZhanPanel';
import { DaoLvRolePanelUI } from './ui/DaoLvRolePanelUI';

const BY_ITEMS = 7;

/** What unlocks a companion, and how far the player has come. */
function requirementOf(row: CompanionRow, { needVal, needMax }: TaoistCoupleVO): string {
  const item = row.unlockType === BY_ITEMS && ItemConfig.getInstance().getItemVoByStr(row.unlockFactor);
  const [done, needed] = item ? [ItemConfig.getNumByTempId(item.tempId), item.needNum] : [needVal, needMax];
  return (item ? item.name : (row.unlockText ?? '')) + HtmlUtil.colorGreenRed(done, needed, `(${done}/${needed})`);
}

/** One companion: her favour, her next talent, and the gifts that she takes or what unlocks her. */
export class DaoLvRolePanel extends DaoLvRolePanelUI {
  readonly bonuses = new SideWindow(() => new DaoLvAddPanel());
  readonly challenges = new SideWindow(
    () => new BaseTitleFrame({ titleSkin: 'daoLv/img_title4.png', panelView: new DaoLvTiaoZhanPanel(this.module) }),
  );
  readonly #config = DaoLvConfig.getInstance();
  #companion: TaoistCoupleVO | undefined;
  /** What the server last said of her ladder. */
  #ladder: TaoistCoupleChallenge_C | undefined;

  constructor(private readonly module: TaoistCoupleModule) {
    super();
    this._list.follow(gift => `${this.companionId} ${gift}`, {
      select: gifts => gifts.findIndex(gift => isHeld(Number(gift))),
    });
    this._list.selectHandler = () => this.#markGiftButton();
    this.btn_left.on('click', this, () => this.#turn(-1));
    this.btn_right.on('click', this, () => this.#turn(1));
    this.btn_zl.on('click', this, this.#give);
    this.btn_unLock.on('click', this, () => module.onTaoistCoupleUnlock_S(this.companionId));
    this.btn_fight.on('click', this, this.#openChallenges);
    for (const control of [this.btn_xiang, this.numBox]) control.on('click', this, this.#openBonuses);
    followBag(this, () => this.refresh(), { currencies: false });
    GuideID.regiestUI(GuideID.ID32, this.btn_zl);
  }

  /** The companion on show. */
  get companionId(): number {
    return this.#companion?.id ?? 0;
  }

  showInfo(companion: TaoistCoupleVO): void {
    if (companion.id !== this.companionId) this.#ladder = undefined;
    this.#companion = companion;
    this.btn_left.visible = !!this.#neighbour(-1);
    this.btn_right.visible = !!this.#neighbour(1);
    const row = this.#config.baseDic.get(companion.id);
    if (!row) return;
    this.txt_next.owner = this.txt_attr.owner = companion.id;
    this.plate.show(row.name, row.quality);
    this.bodySp.setEquipId(BodyAnimator.CLOTH, row.resourceId);
    this.bodySp.startPlay();
    this.#showFavour(companion);
    this.#showNextTalent(companion);
    this.#showBoxes(row, companion);
    this._list.array = giftsOf(row);
    this.#markGiftButton();
    this.module.onTaoistCoupleChallenge_S(companion.id);
  }

  /** The server has told of the companions anew. */
  renew(): void {
    const known = this.#config.getCompanion(this.companionId);
    if (known && this.onStage) this.showInfo(known);
  }

  showFightInfo(ladder: TaoistCoupleChallenge_C): void {
    this.#ladder = ladder;
    for (const record of [this.#companion, this.#config.getCompanion(this.companionId)]) {
      if (record) record.canFight = ladder.canFight;
    }
    this.challenges.shown?.panelView.showInfo(ladder.levelId, this.companionId);
    RedPointUtil.showRedOn(this.btn_fight, ladder.canFight);
  }

  /** After a gift: one that has run out gives the selection to the first that is held. */
  leaveSpentGift(): void {
    if (isHeld(Number(this._list.selectedItem ?? 0))) return;
    this._list.startOver();
    Arrivals.note(this.btn_zl);
  }

  /** Her favour has risen by a level. */
  showEffect(): void {
    const behindDigits = { x: -44, y: -39, centred: false, index: 0 };
    UIEffectManager.addUIEff('res/animation/DaoLvHeartFullEff.json', this.numBox, 1, behindDigits);
    UIEffectManager.addUIEff('res/animation/DaoLvHeartUpEff.json', this, 1, { x: 40, centred: false });
  }

  refresh(): void {
    this._list.refresh();
    this.#markGiftButton();
  }

  #showFavour({ favorability, favorabilityExp }: TaoistCoupleVO): void {
    const { levelDic, maxLv } = this.#config;
    const isTop = favorability >= maxLv;
    const needed = levelDic.get(favorability || 1)?.goodOpinion ?? 0;
    this.hgdNum.text = `${favorability}`;
    this.jd.show(favorabilityExp, needed, isTop ? '' : `${favorabilityExp}/${needed}`);
    this.txt_manJi.visible = isTop;
    this.nextBox.visible = !isTop;
    this.txt_next.text = gainText(levelDic.get(favorability + 1)?.attribute);
  }

  #showNextTalent({ id, favorability }: TaoistCoupleVO): void {
    const config = this.#config;
    const talent = config.getTianFuVO(id, favorability);
    const level = talent && config.levelDic.get(talent.lv);
    const bonus = level?.talentAttribute ? config.getAttrStr(id, level.talentAttribute) : level?.attribute;
    this.txt_need.text = talent ? `好感度等级达到${talent.lv}级` : '';
    this.txt_attr.text = gainText(bonus, 23);
    this.txt_desc.text = talent ? getDesc(talent) : '';
  }

  #showBoxes(row: CompanionRow, companion: TaoistCoupleVO): void {
    const { favorability, unlock, canFight, needVal, needMax } = companion;
    const isTop = favorability >= this.#config.maxLv;
    this.txt_max.visible = isTop;
    this.zlBox.visible = !isTop && favorability > 0;
    this.unLockBox.visible = !isTop && favorability === 0;
    this.btn_fight.visible = unlock === 1;
    RedPointUtil.showRedOn(this.btn_fight, canFight);
    this.txt_unLockNeed.text = requirementOf(row, companion);
    this.btn_unLock.disabled = needVal < needMax;
  }

  #markGiftButton(): void {
    RedPointUtil.showRedOn(this.btn_zl, isHeld(Number(this._list.selectedItem ?? 0)));
  }

  #neighbour(step: number): TaoistCoupleVO | undefined {
    const { companions } = this.#config;
    return companions[companions.findIndex(({ id }) => id === this.companionId) + step];
  }

  #turn(step: number): void {
    const neighbour = this.#neighbour(step);
    if (neighbour) this.showInfo(neighbour);
  }

  #give(): void {
    const gift = Number(this._list.selectedItem ?? 0);
    // Another gift may just have taken the place of the one that has run out.
    if (!gift || Arrivals.isNew(this.btn_zl, DOUBLE_TAP_MS)) return;
    const count = Math.min(ItemConfig.getNumByTempId(gift), this.btn_check.selected ? BATCH : 1);
    if (!count) {
      Shortfall.showSource(gift);
      DispatchManager.dispatchEventN(ModuleCommand.CHECK_LIMIT_GIFT, TimeLimitPackType.DAO_LV_HAO_GAN);
    } else if (this.module.onTaoistCoupleGift_S(this.companionId, gift, count)) {
      const { jd } = this;
      UIEffectManager.addUIEff('res/animation/daoLvEff.json', jd, 1, { x: jd.width / 2, y: jd.height / 2 });
    }
  }

  #openBonuses(): void {
    this.bonuses.open().showInfo(this.companionId);
  }

  #openChallenges(): void {
    this.challenges.open().panelView.showInfo(this.#ladder?.levelId, this.companionId);
  }
}
