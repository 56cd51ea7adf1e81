import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { DailyOnlineModule } from '../DailyOnlineModule';
import { DailyOnlinePanelUI } from './ui/DailyOnlinePanelUI';

/** The reward that is due. A click beside it closes it. */
export class DailyOnlinePanel extends DailyOnlinePanelUI {
  constructor(private readonly module: DailyOnlineModule) {
    super();
    this.btn_get.clickHandler = () => this.dataSource && module.claim(this.dataSource.id);
  }

  protected override onData(): void {
    this.itemBox.dataSource = this.dataSource.reward;
    this.txt_hint.visible = !!GameParams.h5vars.readAds && !GlobalFlags.wxiosHide;
    this.imgVideo.visible = this.module.needsVideo;
    this.btn_get.labelPadding = this.imgVideo.visible ? '0,0,0,24' : '';
  }
}
