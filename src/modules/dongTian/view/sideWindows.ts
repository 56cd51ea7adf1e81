import { GuideID } from '#data/progress/GuideID';
import type { DisplayNode } from '#engine';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { SideWindow } from '#ui/layers/SideWindow';
import type { DongTianModule } from '../DongTianModule';
import { DongTianAutoSetPanel } from './DongTianAutoSetPanel';
import { DongTianGuanLiPanel } from './DongTianGuanLiPanel';
import { DongTianJuBaoPanel } from './DongTianJuBaoPanel';
import { DongTianRecordPanel } from './DongTianRecordPanel';
import { DongTianRefreshTip } from './DongTianRefreshTip';
import { DongTianSuperRefresh } from './DongTianSuperRefresh';
import { DongTianTanXunPanel } from './DongTianTanXunPanel';
import { DongTianXuFeiPanel } from './DongTianXuFeiPanel';
import { DongTianZiYuanInfo } from './DongTianZiYuanInfo';

const framed = <Panel extends DisplayNode>(title: number, panelView: Panel, windowId = 0) =>
  new BaseTitleFrame({ titleSkin: `dongTian/img_title${title}.png`, windowId, panelView });

function workerFrame(module: DongTianModule) {
  const frame = framed(4, new DongTianGuanLiPanel(module), 7020702);
  GuideID.regiestUI(GuideID.ID57, frame.btnClose);
  return frame;
}

/** All that comes up over the land. */
export const sideWindows = (module: DongTianModule) => ({
  workers: new SideWindow(() => workerFrame(module)),
  exploration: new SideWindow(() => framed(6, new DongTianTanXunPanel(module), 7020703)),
  detail: new SideWindow(() => framed(9, new DongTianZiYuanInfo(module), 7020705)),
  bowl: new SideWindow(() => framed(8, new DongTianJuBaoPanel(module))),
  log: new SideWindow(() => framed(3, new DongTianRecordPanel(module))),
  manager: new SideWindow(() => new DongTianAutoSetPanel(module)),
  renewal: new SideWindow(() => new DongTianXuFeiPanel()),
  refreshTip: new SideWindow(() => new DongTianRefreshTip(module)),
  videoRefresh: new SideWindow(() => new DongTianSuperRefresh()),
});
