import { catalogText, notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { lightGreen } from '#core/text/wording';
import { openById } from '#data/openById';
import type { DisplayNode } from '#engine';
import type { LegionFightMain_C, LegionFightPanel_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { showItemIcon } from '#ui/items/showItemIcon';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { LayerManager } from '#ui/layers/LayerManager';
import { LegionFightConfig } from '../LegionFightConfig';
import type { LegionFightModule } from '../LegionFightModule';
import { Phase } from '../warRules';
import { LegionFightAttack } from './LegionFightAttack';
import { LegionFightMainUI } from './ui/LegionFightMainUI';

const RULES = 7000101;
const SIGN_UP_TERMS = 7000109;
const NO_GIFTS_YET = 7000110;

/** Each phase has its name, and the number of the picture of the fight button. */
const PHASES: Readonly<Record<number, { name: string; button: number } | undefined>> = {
  [Phase.SIGN_UP]: { name: '报名中', button: 1 },
  [Phase.ATTACK]: { name: '进攻期', button: 2 },
  [Phase.REWARD]: { name: '领奖期', button: 4 },
  [Phase.OVER]: { name: '活动结束', button: 4 },
};
const BACK_TO_ATTACK = 5;

/** The war's window, with two faces: how the war stands, and the attack that is under way. */
export class LegionFightMain extends LegionFightMainUI {
  readonly fightBox: LegionFightAttack;
  /** As the server has told it last. */
  attack: LegionFightPanel_C | undefined;

  constructor(private readonly module: LegionFightModule) {
    super();
    new FullScreenAdapter(this);
    const { boxTop, btn_close } = this;
    this.fightBox = boxTop.addChildAt(new LegionFightAttack(module), boxTop.indexOf(btn_close));
    this.btn_lb.visible = !GlobalFlags.wxiosHide;
    this.txt_addTime.format = seconds => `${TimeUtil.getTime0(seconds)}后+1`;
    this.txt_addTime.endHandler = this.txt_kqTime.endHandler = () => this.#goOn();
    showItemIcon(this.icon, LegionFightConfig.getInstance()._addItemVO);
    RedPointUtil.regUI(RedID.v230001, this.btn_jl);
    RedPointUtil.regUI(RedID.v230002, this.btn_cj);
    RedPointUtil.regUI(RedID.v230003, this.btn_lb);
    RedPointUtil.regUI(RedID.v230004, this.btn_zb);
    this.#bindControls();
  }

  /** Shows the overview. */
  showInfo(): void {
    const { msg } = LegionFightConfig.getInstance();
    if (!msg) return;
    this.#turnTo(false);
    this.txt_time.text = msg.time;
    this.txt_myPoint.text = `我的积分:${msg.point > 0 ? lightGreen(msg.point) : 0}`;
    this.txt_myRank.text = `我的排名:${msg.rank > 0 ? lightGreen(msg.rank) : '未参与'}`;
    this.#showPhase(msg);
    this.#showMatches(msg);
  }

  /** Shows the attack, and offers a bonus until one is bought. */
  showRoleInfo(): void {
    const { attack } = this;
    if (!attack) return;
    this.#turnTo(true);
    this.fightBox.dataSource = attack;
    if (!attack.addKey) LayerManager.subPanel.addChild(this.module.windows.bonuses).dataSource = attack;
  }

  #bindControls(): void {
    const { module } = this;
    const { windows } = module;
    const actions: [DisplayNode, () => unknown][] = [
      [this.btn_fight, () => module.attack()],
      [this.btn_close, () => (this.fightBox.visible ? module.backToOverview() : module.close())],
      [this.btn_tanHao, () => windows.rules.showInfo(catalogText(RULES))],
      [this.txt_more, () => windows.participants.showInfo()],
      [this.btn_rank, () => windows.ranking.showInfo()],
      [this.btn_jl, () => windows.rankGifts.showInfo()],
      [this.btn_cj, () => windows.successes.showInfo()],
      [this.btn_zb, () => windows.records.showInfo()],
      [this.btn_dh, () => module.onMallLabel_S()],
      [this.btn_lb, () => this.#openGifts()],
      [this.chatBox, () => openById(FunctionUIConst.UI_CHAT)],
    ];
    for (const [control, action] of actions) control.on('click', this, action);
  }

  /** Another match has come in, or another phase has begun: only the server knows. */
  #goOn(): void {
    this.txt_addTimeBg.visible = false;
    if (!this.fightBox.visible) this.module.backToOverview();
  }

  #openGifts(): void {
    if (LegionFightConfig.getInstance().msg?.state === Phase.SIGN_UP) notice1(catalogText(NO_GIFTS_YET));
    else this.module.onLegionFightGift_S();
  }

  #turnTo(isAttack: boolean): void {
    this.bg.skin = `res/bg/img_legionFightBg${isAttack ? 2 : ''}.png`;
    this.fightBox.visible = isAttack;
    this.topBox.visible = this.downBox.visible = this.chatBox.visible = !isAttack;
  }

  #showPhase({ state, legionId, endTime }: LegionFightMain_C): void {
    const { levelCondition, numCondition } = LegionFightConfig.getInstance().baseObj;
    const { name, button } = PHASES[state] ?? PHASES[Phase.OVER]!;
    this.btn_fight.skin = `legionFight/btn_${state === Phase.ATTACK && legionId ? BACK_TO_ATTACK : button}.png`;
    this.txt_limit.text = state === Phase.SIGN_UP ? catalogText(SIGN_UP_TERMS, levelCondition, numCondition) : '';
    this.txt_kqTime.format = seconds => name + TimeUtil.getTime0(seconds);
    this.txt_kqTime.countTo(endTime);
  }

  #showMatches({ state, matchNum, costTime }: LegionFightMain_C): void {
    this.needBg.visible = state === Phase.ATTACK;
    this.txt_need.text = matchNum;
    this.txt_need.color = matchNum > 0 ? ClientConst.LIGHT_GREEN : ClientConst.RED;
    this.txt_addTimeBg.visible = costTime > 0;
    this.txt_addTime.countDown(costTime);
  }
}
