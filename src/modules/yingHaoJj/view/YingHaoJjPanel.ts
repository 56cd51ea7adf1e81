import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameParams } from '#launch/GameParams';
import type { AssembleGiftVO, AssembleMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { GiftType, isDayDue, isDue, isLevelDue, Page, Ranking, rankRewardOf, SOLD_OUT } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';
import { LevelPage } from './LevelPage';
import { RankFrame } from './RankFrame';
import { YingHaoJjLiBaoItem, YingHaoJjShouJiItem } from './rows';
import { type Anew, TaskPage } from './TaskPage';
import { YingHaoJjPanelUI } from './ui/YingHaoJjPanelUI';
import { YingHaoJjRankGiftPanel } from './YingHaoJjRankGiftPanel';
import { YingHaoJjRankPanel } from './YingHaoJjRankPanel';

const TAB_SKINS = [1, 2, 3, 4].map(number => `yingHaoJj/lb${number}.png`);

const isFreeToTake = ({ type, num, maxNum }: AssembleGiftVO) =>
  (type === GiftType.FREE || (type === GiftType.VIDEO && !!GameParams.h5vars.readAds)) && num < maxNum;

/** The event's four pages, its time and its red points. Once it has ended, only the first page is left. */
export class YingHaoJjPanel extends YingHaoJjPanelUI {
  readonly _param = FunctionUIConst.UI_YHJJ;
  readonly box1: LevelPage;
  readonly box2: TaskPage;
  _rankPanel: RankFrame<YingHaoJjRankPanel> | undefined;
  _rankGiftPanel: RankFrame<YingHaoJjRankGiftPanel> | undefined;

  constructor(private readonly module: YingHaoJjModule) {
    super();
    this.box1 = this.pages.addChild(new LevelPage(module));
    this.box2 = this.pages.addChild(new TaskPage(module));
    this._list3.cell = YingHaoJjShouJiItem;
    this._list4.cell = YingHaoJjLiBaoItem;
    this._list4.hold(({ uid }) => uid);
    this._list4.onButton(
      row => row.btn_buy,
      gift => module.takeGift(gift),
    );
    this.txt_time1.format = left => HtmlUtil.font(`${TimeUtil.getTime3(left)}后活动结束`, ClientConst.GREEN, 21);
    this.txt_time1.endText = HtmlUtil.font('已结束', ClientConst.RED, 23);
    this.txt_time1.endHandler = () => this.checkRed();

    this.btn_rank.clickHandler = () =>
      this.#popUp((this._rankPanel ??= new RankFrame(module, new YingHaoJjRankPanel(), 7)));
    this.btn_gift.clickHandler = () =>
      this.#popUp((this._rankGiftPanel ??= new RankFrame(module, new YingHaoJjRankGiftPanel(module), 5)));
    this.tab.labelSkin = TAB_SKINS.join();
    this.tab.selectHandler = index => index >= 0 && this.#turnTo(index);
    this.on('enter', this, () => (this.tab.selectedIndex = Page.LEVELS)).on('leave', this, this.#end);
  }

  showInfo({ endTime }: AssembleMain_C): void {
    this.txt_time1.countTo(endTime);
    this.tab.labelSkin = TAB_SKINS.slice(0, this.#isEnd ? 1 : undefined).join();
    if (this.#isEnd) this.tab.selectedIndex = Page.LEVELS;
    this.refresh();
    this.refreshRankData();
  }

  /** `anew` is what the page of the tasks chooses by itself. */
  refresh(anew?: Anew): void {
    const { state } = this.module;
    if (!state) return;
    const gifts = state.gift?.glist ?? [];
    this.box1.refresh();
    if (this.box2.visible) this.box2.refresh(anew);
    this.icon3.showItem(state.lv && { templateId: state.lv.propsId }, { type: 2 });
    this._list3.array = state.collection?.clist ?? [];
    this._list4.array = [...gifts].sort((a, b) => Number(a.status === SOLD_OUT) - Number(b.status === SOLD_OUT));
    this.refreshItem();
  }

  refreshItem(): void {
    this.box1.showHeld(this.module.heldPointItems);
    this.checkRed();
  }

  refreshRankData(): void {
    for (const frame of [this._rankPanel, this._rankGiftPanel]) if (frame?.onStage) frame.showInfo();
    this.checkRed();
  }

  checkRed(): void {
    const { state } = this.module;
    if (!state) return;
    const { lv, dailyTask, gift } = state;
    const isRankDue = Object.values(Ranking).some(type => rankRewardOf(state, type)?.status === RewardState.CLAIMABLE);
    const canUse = this.module.heldPointItems > 0 && !this.#isEnd;
    const reds = [
      canUse || lv?.lvRewards.some(isLevelDue) || lv?.box?.num || isRankDue,
      dailyTask?.dayilyTask.some(isDayDue) || dailyTask?.alist.some(isDue),
      false,
      gift?.glist.some(isFreeToTake),
    ];
    for (const [index, item] of this.tab.items.entries()) RedPointUtil.showRedOn(item, !!reds[index]);
    RedPointUtil.showRedOn(this.btn_gift, isRankDue);
  }

  get #isEnd(): boolean {
    return this.txt_time1.secondsLeft <= 0;
  }

  #turnTo(index: number): void {
    for (const [place, page] of [this.box1, this.box2, this.box3, this.box4].entries()) page.visible = place === index;
    this.btn_rank.visible = this.btn_gift.visible = index === Page.LEVELS;
    this.imgTitle.skin = `yingHaoJj/title${index + 1}.png`;
    this.refresh('day');
  }

  /** A frame's tabs stand where the window's own do. */
  #popUp(frame: TabFrame): void {
    if (frame.onStage) return;
    this.tab.visible = false;
    frame.once('leave', this, () => (this.tab.visible = true));
    LayerManager.subPanel.addChild(frame);
    this.module.onrefreshAssembleRankVO_S();
  }

  #end(): void {
    this.tab.selectedIndex = -1;
    for (const frame of [this._rankPanel, this._rankGiftPanel]) frame?.removeSelf();
  }
}
