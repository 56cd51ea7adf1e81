import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { MissionVO, XianTuPackMain_C, XianTuRewardMain_C, XianTuTaskMain_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { Price } from '#ui/controls/PriceButton';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import { RewardState, stateOfGoal, stateOfTask } from '#ui/rewards/RewardState';
import type { CountdownLine } from '#ui/text/CountdownLine';
import type { XianTuModule } from '../XianTuModule';
import { Claim, firstWaiting, Page, type TrackStep } from '../xianTuRules';
import { XianTuPanelUI } from './ui/XianTuPanelUI';
import { XianTuItem1 } from './XianTuItem1';
import { XianTuItem3 } from './XianTuItem3';

const TAB_REDS = [RedID.v150001, RedID.v150002, RedID.v150003];
const SCROLL_MS = 300;

function countDown(line: CountdownLine, seconds: number, tail: string): void {
  line.format = left => HtmlUtil.font(TimeUtil.getTime0(left), '#2c925b', line.fontSize) + tail;
  line.endText = '';
  line.countDown(seconds);
}

/** The event's three pages. The first two share a head, in which the pass is sold. */
export class XianTuPanel extends XianTuPanelUI {
  readonly _param = FunctionUIConst.UI_XIAN_TU;
  /** The next track goes to the step at which something waits. */
  #goesOn = true;
  readonly #mount = new RoleDisplay(0, 1, 0.4);

  constructor(private readonly module: XianTuModule) {
    super();
    this._list1.cell = XianTuItem1;
    this._list3.cell = XianTuItem3;
    this._list2.follow(({ missionId }) => missionId);
    this._list3.follow(({ id }) => id);
    this._list2.onButton(
      row => row.btn_get,
      task => module.onXianTuTaskGet_S(task.missionId),
    );
    this._list2.onButton(
      row => row.btn_go,
      task => module.goToTask(task.missionId),
    );
    this._list3.onButton(
      row => row.btn_buy,
      pack => module.buy(pack.id, pack.rmb),
    );
    this.btn_buy1.clickHandler = () => module.buyPass();
    this.cellGift.btn_claim.on('click', this, () => module.onXianTuPackGet_S(Claim.FREE));
    this.cellTotal.btn_claim.on('click', this, () => module.onXianTuPackGet_S(Claim.PAID));

    for (const [index, red] of TAB_REDS.entries()) RedPointUtil.regUI(red, this._tab.items[index]!);
    this._tab.selectHandler = index => index >= 0 && this.showPage(index);
    this.on('enter', this, () => (this._tab.selectedIndex = Page.TRACK));
    this.on('leave', this, () => (this._tab.selectedIndex = -1));
  }

  showPage(index: number): void {
    for (const [place, page] of [this.page1, this.page2, this.page3].entries()) page.visible = place === index;
    this.boxHead.visible = index !== Page.PACKS;
    this.#goesOn = true;
    this.module.askPage(index);
  }

  showXianTuInfo(track: XianTuRewardMain_C): void {
    const { XianTuRewardVOs: vos, score, state, resShow } = track;
    const steps = vos.map(
      (vo, index): TrackStep => ({
        vo,
        isFirst: !index,
        isReached: score >= vo.score,
        isNextReached: vos[index + 1] && score >= vos[index + 1]!.score,
        hasPass: state === 1,
        claim: type => this.module.onXianTuRewardGet_S(vo.id, type),
      }),
    );
    this.#showHead(track);
    this._list1.array = steps;
    if (this.#goesOn) this._list1.scrollTo(firstWaiting(steps), SCROLL_MS);
    this.#goesOn = false;
    this.#showMount(resShow);
  }

  showTaskInfo(tasks: XianTuTaskMain_C): void {
    this.#showHead(tasks);
    this.showTasks(tasks.mvos);
  }

  showTasks(tasks: readonly MissionVO[]): void {
    const done = tasks.filter(({ status }) => stateOfTask(status) !== RewardState.LOCKED).length;
    this.txt_jd2.text = `已完成：${HtmlUtil.font(`${done}/${tasks.length}`, '#2d3f48', 27)}`;
    this._list2.array = missionsInOrder(tasks);
  }

  showGiftInfo(packs: XianTuPackMain_C): void {
    const { buyNum, needNum, time } = packs;
    this.showGifts(packs);
    this.txt_top.text = `还需购买${Math.max(needNum - buyNum, 0)}次仙途礼包可领取积福奖励`;
    this.bar.show(buyNum, needNum);
    countDown(this.txt_time, time, '后礼包重置，祝福奖励进度不重置');
    this._list3.array = packs.packs;
  }

  showGifts({ freeGift, freeState, reward, state, buyNum, needNum }: XianTuPackMain_C): void {
    this.cellGift.show(freeGift, stateOfGoal(!!freeGift, freeState === 1));
    this.cellTotal.show(reward[0], stateOfGoal(buyNum >= needNum, state === 1));
  }

  #showHead({ state, money, time }: XianTuRewardMain_C | XianTuTaskMain_C): void {
    this.btn_buy1.showPrice(Price.cash(money));
    this.btn_buy1.visible = state === 0;
    this.imgBought.visible = state === 1;
    countDown(this.txt_time1, time, '后活动重置');
  }

  #showMount(id: number): void {
    this.boxCaption.visible = !!id;
    this.#mount.removeSelf();
    if (!id) return;
    this.boxMount.addChild(this.#mount).setEquipId(BodyAnimator.HORSE, id);
    this.#mount.startPlay();
  }
}
