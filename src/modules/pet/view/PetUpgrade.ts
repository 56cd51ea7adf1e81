/*
 * Shows the hero in dataSource and turns the buttons into calls on the module. onData draws the
 * banner and then the rest through refreshSelectPet, and the onPet methods bring in later changes.
 * Browsing in the banner replaces dataSource. Release and reset share one dialog that asks first,
 * while squad changes go through #takeSlot. Leaving the page closes the slot box and the dialog
 * and removes the figure's effect.
 */
import { catalogText, notice1 } from '#core/globals';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import { Handler, type PointerInfo, pointer, type TooltipManager } from '#engine';
import type { PetLevelUp_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { AvatarEffectVO } from '#ui/effects/AvatarEffectVO';
import { followBag } from '#ui/items/followBag';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { PetUpgradeModule } from '../PetUpgradeModule';
import { canPay, IN_BATTLE, nextLevelCost, releaseReturn, skillLevelAt, skillLevelsOf, skillOf } from '../petRules';
import { askForSlot, BATTLE_SLOT, checkLeader, checkSlotOpen, isAssistSlot, slotMarkOf } from '../squad';
import { PetPassiveTip } from './PetPassiveTip';
import { PetSkillTip } from './PetSkillTip';
import { showExtraAttributes } from './parts/extraAttributes';
import { PetUpgradeUI } from './ui/pet/PetUpgradeUI';

const LEVEL_EFFECT = { playCount: 1, frameGap: 80, sk: 1 };
const LOCKED_TEXT = 7010502;

const store = () => PetDataManager.getInstance();
const gain = (count: number, share: number) =>
  `<span color='${ClientConst.GREEN}'>+${count}(${NumberUtil.performat(share)})</span>`;

/** One hero in full. Here he is levelled, reset, locked, released and put into the squad. */
export class PetUpgrade extends PetUpgradeUI {
  /**
   * The index of a button is its slot number; #offerSlots and the click handlers rely on this
   * order.
   */
  readonly #slotButtons = [this.btnSlot0, this.btnSlot1, this.btnSlot2];
  readonly #question = new SingleAlert();

  constructor(private readonly module: PetUpgradeModule) {
    super();
    this.banner.imgStage.skin = 'res/ui/pet/img_upBg.jpg';
    this.banner.browseHandler = hero => (this.dataSource = hero);
    this.btnUpgrade.on('click', this, () => module.levelUp(this.dataSource));
    this.btnLock.on('click', this, () => module.toggleLock(this.dataSource));
    this.btnFangsheng.on('click', this, this.#askRelease);
    this.btnReset.on('click', this, this.#askReset);
    // A double click skips the choice of a slot. If its first click has opened the slot box,
    // #takeSlot closes it once the checks pass.
    this.btnShangzhen.on('click', this, this.#offerSlots).on('doubleClick', this, this.#lead);
    for (const [slot, button] of this.#slotButtons.entries()) button.on('click', this, () => this.#takeSlot(slot));
    this.btnSkillTip.tooltip = new Handler(this, this.#explainSkill);
    this.btnPassiveTip.tooltip = new Handler(this, (tips: TooltipManager) => tips.showToolTip({}, PetPassiveTip));
    // attributeItem gives a free place quality 0, so the hint appears there, while a cell with a
    // real quality stays silent.
    this.itemBox1.clickHandler = cell => cell.dataSource?.itemVO?.quality || notice1('通过吞噬解锁');
    GuideID.regiestUI(GuideID.ID38, this.btnShangzhen);
    // What the player can pay shifts with the bag, so the cost is drawn apart from changes to the
    // hero.
    followBag(this, () => this.#showCost());
    this.on('leave', this, this.#rest);
  }

  onPetChange(id: string): void {
    if (id === this.dataSource.id) this.refreshSelectPet();
  }

  onPetRelease_C(id: string): void {
    // The banner picks the next hero, else the one before, and passes him back through
    // browseHandler, which sets dataSource.
    if (id === this.dataSource.id) this.banner.moveOn();
  }

  onPetLevelUp_C({ id, vo }: PetLevelUp_C): void {
    this.onPetChange(id);
    SoundPlayer.playSound('skill_ynz_qidao.mp3');
    // Without a vo, or at level 1 or below, the sound plays but no effect follows.
    if (!vo || vo.level <= 1) return;
    const { figure } = this.banner;
    // Clears an effect that may still be playing, so that quick level-ups do not pile up.
    figure.removeEffect();
    // The effect comes in two parts: layer 1 plays actId 0 and layer 0 plays actId 1.
    for (const layer of [1, 0])
      figure.addEffect(new AvatarEffectVO('fx_levelup', { ...LEVEL_EFFECT, layer, actId: 1 - layer }));
  }

  protected override onData(): void {
    // Needed besides the refresh that follows, because only show finds the hero's place and sets
    // the arrows.
    this.banner.show(this.dataSource);
    this.refreshSelectPet();
  }

  private refreshSelectPet(): void {
    const hero = this.dataSource;
    this.banner.refresh(hero);
    this.iconGrid.skin = slotMarkOf(hero);
    this.btnReset.disabled = hero.level <= 1;
    // Only battle disables the button. A locked hero can still be clicked, and #askRelease then
    // tells the player about the lock.
    this.btnFangsheng.disabled = hero.state === IN_BATTLE;
    this.btnLock.skin = hero.lock ? 'pet/btn_lock.png' : 'pet/btn_unlock.png';
    this.lblMainAttr.owner = hero.id;
    this.lblMainAttr.text = AttrUtil.getAttrDes2(hero.baseAttrs, '+', '\n');
    this.#showCost();
    this.#showSkill(hero);
    showExtraAttributes(this, hero);
  }

  #showCost(): void {
    const cost = nextLevelCost(this.dataSource);
    this.upCost.dataSource = cost;
    // No cost means that there is no further level to buy, so the cost and the button give way to
    // lblMax.
    this.upCost.visible = this.btnUpgrade.visible = !!cost;
    this.lblMax.visible = !cost;
    // The red dot is kept for a hero in battle, although the others can be levelled here too.
    RedPointUtil.showRedOn(this.btnUpgrade, this.dataSource.state === IN_BATTLE && canPay(cost));
  }

  #showSkill({ tid, level, quality, mindex }: PetInfo): void {
    const skillLevel = skillLevelAt(level);
    const skill = skillOf(tid, skillLevel);
    // Falsy unless the hero stands in an assist slot and his quality has a row; both assist texts
    // are then left out.
    const assisting = isAssistSlot(mindex) && store().getPetQuality(quality);
    const odds = assisting ? `协战侠客，释放概率为${NumberUtil.performat(assisting.assistSkill)}` : '';
    this.htmlSkill.text = skill
      ? `参战技能（Lv.${skillLevel}）：${odds}<br/>${skill.desc}`
      : `没有技能${store().getPetMode(tid)?.skillId ?? 0}等级${skillLevel}`;
    this.htmlExtSx.text = assisting
      ? `${assisting.qualityName}品质的协战侠客，额外属性只生效${NumberUtil.performat(assisting.assistExtraAtt)}`
      : '';
  }

  #explainSkill(tips: TooltipManager): void {
    const levels = skillLevelsOf(this.dataSource.tid);
    // Skill level 1 counts as reached from the start, so it gets no text here and PetSkillTipItem
    // can use its default.
    let reached = 1;
    for (const { star: heroLevel, skillLv } of store().getPetUpLevelList()) {
      // Only the first row with a higher skill level counts, so the list must run upwards. With
      // skillLv 1, 1, 2, 2, 3 the third and fifth rows set a text.
      if (skillLv <= reached) continue;
      reached = skillLv;
      // Skill level n sits at index n - 1.
      const level = levels[skillLv - 1];
      if (level) level.unlockText = `侠客${heroLevel}级解锁`;
    }
    tips.showToolTip(levels, PetSkillTip);
  }

  #askRelease(): void {
    const hero = this.dataSource;
    if (hero.lock) {
      notice1(catalogText(LOCKED_TEXT));
      return;
    }
    const { name } = store().getAllPetLevelMode(hero.level, hero.quality);
    const text = `放生侠客将返还<br/>${name}${gain(releaseReturn(hero), store().petBase.returnPer)}<br/>确认是否放生？`;
    // The hero is held from the time of the question, so a yes acts on him even if dataSource has
    // changed since.
    this.#question.show(text, { titleSkin: '放生', yesHandler: () => this.module.release(hero) });
  }

  #askReset(): void {
    const hero = this.dataSource;
    if (hero.level <= 1) {
      notice1('已是最低等级');
      return;
    }
    const { name, needNum } = store().getAllPetLevelMode(hero.level, hero.quality);
    // A quality without a row shows a price of 0.
    const price = store().getPetQuality(hero.quality)?.resettingConsume ?? 0;
    const { diamonds } = GameData.roleVO;
    this.#question.show(`重置侠客将返还<br/>${name}${gain(needNum, 10_000)}<br/>并保留吞噬等级，确认是否重置？`, {
      titleSkin: '重置',
      leftText: MoneyUtil.imgMoneyHtml() + HtmlUtil.colorGreenRed(diamonds, price, `${diamonds}/${price}`),
      yesHandler: () => this.module.reset(hero),
    });
  }

  #offerSlots(): void {
    // With nobody in battle there is no choice to offer, and the hero goes for the battle slot at
    // once.
    if (!GameData.battlePet) {
      this.#lead();
      return;
    }
    const own = PetDataManager.slotOf(this.dataSource.id);
    for (const [slot, button] of this.#slotButtons.entries()) button.disabled = slot === own;
    this.boxFight.visible = true;
    // Listens only while the box is open, so that a press outside closes it.
    pointer.on('press', this, this.#onPress);
  }

  #lead(): void {
    this.#takeSlot(BATTLE_SLOT);
  }

  #takeSlot(slot: number): void {
    // If either check fails, the box stays as it is and no request goes out.
    if (!checkLeader(slot) || !checkSlotOpen(slot)) return;
    // A hero who already holds this slot causes no request; the box just closes.
    if (PetDataManager.slotOf(this.dataSource.id) !== slot) askForSlot(this.dataSource, slot);
    this.#hideSlots();
  }

  #onPress({ target }: PointerInfo): void {
    if (!this.boxFight.contains(target)) this.#hideSlots();
  }

  #hideSlots(): void {
    this.boxFight.visible = false;
    // Takes the same event, owner and method as the call in #offerSlots, so that it removes that
    // very listener.
    pointer.off('press', this, this.#onPress);
  }

  #rest(): void {
    this.#hideSlots();
    this.#question.close();
    this.banner.figure.removeEffect();
  }
}
