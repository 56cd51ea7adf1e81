import { catalogText } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { MissionVO, ZaoHuaPack_C, ZaoHuaRaffleMain_C, ZaoHuaTask_C } from '#proto';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { isCell, prizesInOrder, showsGuarantee } from '#ui/raffle/raffleRules';
import { turnPointer } from '#ui/raffle/turnPointer';
import { buyDailyPack, dailyPacksInOrder } from '#ui/rewards/DailyPackRow';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import { Page } from '../Page';
import { QingLianConfig } from '../QingLianConfig';
import type { QingLianModule } from '../QingLianModule';
import { QingLianGrid } from './QingLianGrid';
import { QingLianPanelUI } from './ui/QingLianPanelUI';

const TAB_REDS = [RedID.v190002, RedID.v190003, RedID.v190004];

/** The middles of the cells from the hub, clockwise from the top. */
const RING_X = [0, 107, 166, 164, 107, -1, -100, -162, -160, -101];
const RING_Y = [-183.5, -144.5, -45.5, 53.5, 141.5, 184.5, 141.5, 52.5, -46.5, -145.5];

/** The event's three pages: the wheel, the tasks and the packs. */
export class QingLianPanel extends QingLianPanelUI {
  readonly _param = FunctionUIConst.UI_QING_LIAN;
  readonly cells = RING_X.map((x, index) =>
    this.circleBox.addChild(Object.assign(new QingLianGrid(), { x, y: RING_Y[index] })),
  );

  constructor(private readonly module: QingLianModule) {
    super();
    new FullScreenAdapter(this);
    this.desk.requests = {
      draw: times => module.onZaoHuaRaffle_S(times),
      claim: draws => module.onZaoHuaNumRewardGet_S(draws),
    };
    this._list2.onButton(
      row => row.btn_get,
      task => module.onZaoHuaTaskGet_S(task.missionId),
    );
    this._list2.onButton(
      row => row.btn_go,
      task => module.goToTask(task.missionId),
    );
    this._list3.hold(({ id }) => id);
    this._list3.onButton(
      row => row.btn_buy,
      pack => buyDailyPack(pack, RechargeType.QING_LIAN, id => module.onZaoHuaPackGet_S(id)),
    );
    this.btn_gl.clickHandler = () => OddsPopup.getInstance().showInfo(QingLianConfig.getInstance().getGaiLvData());
    this.tanHao.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(7071201), '说明'));
    this.txt_time2.format = left => `${HtmlUtil.font(TimeUtil.getTime0(left), '#2c925b', 22)}后任务重置`;

    for (const [index, red] of TAB_REDS.entries()) RedPointUtil.regUI(red, this._tab.items[index]!);
    this._tab.selectHandler = index => index >= 0 && this.showPage(index);
    this.on('enter', this, () => (this._tab.selectedIndex = Page.DRAW));
    this.on('leave', this, () => (this._tab.selectedIndex = -1));
  }

  showPage(index: number): void {
    const pages = [this.infoBox1, this.infoBox2, this.infoBox3];
    for (const [place, page] of pages.entries()) page.visible = place === index;
    this.module.askPage(index);
  }

  showInfo(state: ZaoHuaRaffleMain_C): void {
    const prizes = prizesInOrder(state);
    this.txt_time1.text = state.time;
    this.leiJiBg.visible = showsGuarantee(state);
    this.leiJiJd.show(state.currentAssure, state.assure);
    this.desk.show(state, QingLianConfig.getInstance().costItemVO);
    for (const [index, cell] of this.cells.entries()) cell.showInfo(prizes[index]);
  }

  /** It plays to its end also when the window closes. */
  playDraw(gridId: number, onEnd: () => void): void {
    const { lock, btn_check } = this.desk;
    const end = () => {
      lock.release();
      onEnd();
    };
    lock.run();
    if (isCell(gridId)) turnPointer(this.zhen, gridId - 1, btn_check.selected, end);
    else end();
  }

  showTaskInfo({ time, mvos }: ZaoHuaTask_C): void {
    this.txt_time2.stop();
    if (time > 0) this.txt_time2.countDown(time);
    else this.txt_time2.text = '';
    this.showTasks(mvos);
  }

  showTasks(tasks: readonly MissionVO[]): void {
    this._list2.array = missionsInOrder(tasks);
  }

  showGiftInfo({ time, packs }: ZaoHuaPack_C): void {
    this.txt_time3.text = time;
    this._list3.array = dailyPacksInOrder(packs);
  }
}
