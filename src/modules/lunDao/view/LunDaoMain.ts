/*
 * Shows the state of the tournament: its title, the time left, an arch of phase markers and the
 * page of the running phase. `showInfo` takes a state, picks the page by `pageType` and hands the
 * state on through `refreshPage`, which can also be called alone to redraw the present page. The
 * pages are built once with the window and only swapped in and out of `infoBox`, so what they
 * remember outlives a change of phase.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { openById } from '#data/openById';
import type { DisplayNode } from '#engine';
import { ContestSummary, scoreWithChange } from '#modules/contest/view/ContestSummary';
import type { LunDaoMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { LunDaoConfig } from '../LunDaoConfig';
import type { LunDaoModule } from '../LunDaoModule';
import { LunDaoMianWeiPanel } from './LunDaoMianWeiPanel';
import { LunDaoPage1 } from './LunDaoPage1';
import { LunDaoPage2 } from './LunDaoPage2';
import { LunDaoPage3 } from './LunDaoPage3';
import { LunDaoPage4 } from './LunDaoPage4';
import { LunDaoPage5 } from './LunDaoPage5';
import { LunDaoMainUI } from './ui/LunDaoMainUI';
import { LunDaoTypeItemUI } from './ui/LunDaoTypeItemUI';

/** The markers of the phases stand in an arch. */
const MARKER_PLACES = [
  [52, 65],
  [166, 146],
  [301, 182],
  [436, 146],
  [547, 65],
] as const;
/**
 * The x of the button row, which moves right when the button of the previous tournament is
 * visible.
 */
const BUTTONS_X = { alone: 21, besidePrevious: 115 };

/** The page of a phase. */
export type PhasePage = DisplayNode & { showInfo(state: LunDaoMain_C): void };

/** The tournament's window: its phases, the page of the one that runs, and the ways to its other windows. */
export class LunDaoMain extends LunDaoMainUI {
  readonly _param = UI.UI_LUN_DAO;
  readonly page1 = new LunDaoPage1();
  readonly page2: LunDaoPage2;
  readonly page3: LunDaoPage3;
  readonly page4: LunDaoPage4;
  readonly page5: LunDaoPage5;
  readonly planes = new LunDaoMianWeiPanel();
  readonly endInfo = new ContestSummary({
    record: 'LunDaoResultVO',
    scoreText: scoreWithChange,
    showsRewards: true,
    top: [200, 217],
  });

  /**
   * Made at the first `showInfo`, because their names depend on the start time that comes with the
   * state.
   */
  #markers: readonly LunDaoTypeItemUI[] | undefined;
  #page: PhasePage | undefined;

  constructor(module: LunDaoModule) {
    super();
    new FullScreenAdapter(this);
    this.page2 = new LunDaoPage2(module);
    this.page3 = new LunDaoPage3(module);
    this.page4 = new LunDaoPage4(module);
    this.page5 = new LunDaoPage5(module);
    this.txt_time.format = seconds =>
      HtmlUtil.font(`庆典剩余时间:${TimeUtil.getTime0(seconds)}`, ClientConst.GREEN, 22);
    this.txt_time.endText = HtmlUtil.font('庆典已结束', ClientConst.RED, 22);
    this.txt_canYu.on('click', this, this.#showPlanes);
    // `as const` keeps each entry a fixed pair. As plain arrays, `id` would be typed as either a
    // control or an id.
    for (const [control, id] of [
      [this.btn_wj, UI.UI_LUN_DAO_WANG_JIE],
      [this.btn_shop, UI.UI_LUN_DAO_SHOP],
      [this.btn_log, UI.UI_LUN_DAO_LOG],
      [this.btn_rank, UI.UI_LUN_DAO_RANK],
      [this.btn_gift, UI.UI_LUN_DAO_GIFT],
      [this.btn_cai, UI.UI_LUN_DAO_CAI],
    ] as const) {
      control.on('click', this, () => openById(id));
    }
  }

  showInfo(state: LunDaoMain_C): void {
    const { index, group, startTime, endTime, pageType } = state;
    this.txt_jie.text = `第${index}届`;
    this.txt_type.text = `· ${LunDaoConfig.getInstance().groupName(group)} ·`;
    // The first tournament has none before it, so from the second on the button shows and the row
    // stands at 115 instead of 21.
    this.btn_wj.visible = index > 1;
    this.btnBox.x = this.btn_wj.visible ? BUTTONS_X.besidePrevious : BUTTONS_X.alone;
    // `endTime` counts in seconds and the clock in milliseconds, hence the factor.
    if (endTime * 1000 > TimeUtil.getMilliseconds()) this.txt_time.countTo(endTime);
    this.#markers ??= this.#makeMarkers(startTime);
    this.#markers.forEach(({ imgLit, imgDisc }, place) => {
      // Phases count from 1 and places from 0: with `pageType` 3 the marker at place 2 is lit and
      // the others are grey.
      imgLit.visible = place + 1 === pageType;
      imgDisc.gray = !imgLit.visible;
    });
    // A `pageType` outside 1 to 5 finds no page, and `infoBox` is then left without one.
    this.#turnTo([this.page1, this.page2, this.page3, this.page4, this.page5][pageType - 1]);
    this.refreshPage(state);
  }

  refreshPage(state: LunDaoMain_C): void {
    this.#page?.showInfo(state);
  }

  #turnTo(page: PhasePage | undefined): void {
    // A page that is already shown must stay where it is: adding it again could fire its 'enter',
    // at which `LunDaoPage4` drops its selected stage.
    if (page === this.#page) return;
    this.#page?.removeSelf();
    this.#page = page && this.infoBox.addChild(page);
  }

  #makeMarkers(startTime: number): LunDaoTypeItemUI[] {
    const labels = LunDaoConfig.getInstance().getTypeNameList(startTime);
    return labels.map((text, place) => {
      // There are five places, so the config may give at most five names; a sixth would throw
      // here.
      const [x, y] = MARKER_PLACES[place]!;
      const marker = this.boxTop.addChild(new LunDaoTypeItemUI()).move(x, y);
      marker.txt.text = text;
      return marker;
    });
  }

  #showPlanes(): void {
    const { msg } = LunDaoConfig.getInstance();
    if (msg) bringUp(this.planes)._list.array = msg.weiMian;
  }
}
