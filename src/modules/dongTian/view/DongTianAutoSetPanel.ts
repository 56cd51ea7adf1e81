import { catalogText, notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { DongTianData } from '#data/home/DongTianData';
import { DOUBLE_TAP_MS } from '#engine';
import type { DongtianMain_C } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { Arrivals } from '#ui/layers/Arrivals';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { DongTianModule } from '../DongTianModule';
import { managerOrders } from '../landRules';
import { DongTianAutoSetItem } from './DongTianAutoSetItem';
import { DongTianAutoSetPanelUI } from './ui/DongTianAutoSetPanelUI';

const HELP = 7020801;
const ACTIONS = { trial: '试 用', idle: '自 动', working: '中 止', dismissed: '' };

function stateOf({ isUsed, autoTime, isAuto }: DongtianMain_C): keyof typeof ACTIONS {
  if (!isUsed) return 'trial';
  if (autoTime < TimeUtil.getServerTime()) return 'dismissed';
  return isAuto ? 'working' : 'idle';
}

/** The manager, who sends the workers by himself: what he collects, his trial, his start and stop. */
export class DongTianAutoSetPanel extends DongTianAutoSetPanelUI {
  readonly #question = new SingleAlert(this);
  #state: keyof typeof ACTIONS | undefined;

  constructor(private readonly module: DongTianModule) {
    super();
    this._list.cell = DongTianAutoSetItem;
    this.txt_no.format = seconds => `下次探寻倒计时：${TimeUtil.getTime9(seconds)}`;
    this.txt_time.format = seconds => `雇佣中：${TimeUtil.getTime12(seconds)}`;
    this.txt_no.endText = this.txt_time.endText = '';
    this.btn_go.on('click', this, this.#act);
    this.btn_xf.on('click', this, () => module.windows.renewal.open());
    this.tanHao.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '自动采集'));
  }

  showInfo(): void {
    const land = DongTianData.getInstance();
    land.getSetData();
    if (!land.msg) return;
    const state = stateOf(land.msg);
    const isTrial = state === 'trial';
    if (state !== this.#state) Arrivals.note(this.btn_go);
    this.#state = state;
    this._list.array = land.baoWuData;
    this.xfBox.visible = state === 'dismissed';
    this.btn_go.visible = !this.xfBox.visible;
    this.btn_xf.visible = this.btn_go.visible && !isTrial;
    this.btn_go.label = ACTIONS[state];
    RedPointUtil.showRedOn(this.btn_go, state === 'idle');
    this.txt_no.countTo(isTrial ? 0 : land.msg.nextTime);
    this.txt_time.countTo(isTrial ? 0 : land.msg.autoTime);
    if (!isTrial) return;
    this.txt_no.text = '暂未雇佣';
    this.txt_time.text = `${land.obj.autoCollectionDay}天`;
  }

  /** The next tap on this button takes back what the last one has done. */
  #act(): void {
    if (Arrivals.isNew(this.btn_go, DOUBLE_TAP_MS)) return;
    if (this.#state === 'trial') this.#offerTrial();
    else if (this.#state === 'working') this.module.stopManager();
    else this.#start();
  }

  #offerTrial(): void {
    const yesHandler = () => this.module.tryManager();
    this.#question.show('每个玩家只能试用一次，确定试用？', { yesHandler, okLabel: '开始试用', noLabel: '取消试用' });
  }

  #start(): void {
    const orders = managerOrders();
    if (orders.length) this.module.startManager(orders);
    else notice1('请先设定需采集的道具');
  }
}
