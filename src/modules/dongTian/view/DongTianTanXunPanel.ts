import { notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { DongTianData } from '#data/home/DongTianData';
import { GuideID } from '#data/progress/GuideID';
import type { DongTianModule } from '../DongTianModule';
import { Closed } from '../landRules';
import { DongTianTanXunSubView } from './DongTianTanXunSubView';
import { DongTianTanXunPanelUI } from './ui/DongTianTanXunPanelUI';

/** The lands of those nearby, and of friends. */
export class DongTianTanXunPanel extends DongTianTanXunPanelUI {
  readonly nearby: DongTianTanXunSubView;
  readonly friends: DongTianTanXunSubView;

  constructor(private readonly module: DongTianModule) {
    super();
    this.nearby = this.sections.addChild(new DongTianTanXunSubView('周围家园', module));
    this.friends = this.sections.addChild(new DongTianTanXunSubView('道友家园', module));
    this.txt_time.format = TimeUtil.getTime5;
    this.txt_time.endText = '';
    this.txt_time.endHandler = () => (this.btn_refresh.disabled = false);
    this.btn_refresh.on('click', this, this.#refresh);
    this.on('leave', this, this.#leave);
  }

  protected override onData(): void {
    const { nearby, daoyou, remainTime } = this.dataSource;
    this.btn_refresh.disabled = remainTime > 0;
    this.txt_time.countDown(remainTime);
    this.nearby.dataSource = nearby;
    this.friends.dataSource = daoyou;
    const first = this.nearby._list.cellAt(0);
    if (first) GuideID.regiestUI(GuideID.ID24, first.btn_go);
  }

  #refresh(): void {
    if ((DongTianData.getInstance().msg?.rnum ?? 0) > 0) this.module.exploreAnew();
    else notice1('刷新次数不足');
  }

  #leave(): void {
    this.txt_time.countDown(0);
    this.module.tellClosed(Closed.EXPLORATION);
  }
}
