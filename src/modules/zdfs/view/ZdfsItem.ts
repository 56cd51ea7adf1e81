import { HtmlUtil } from '#core/text/HtmlUtil';
import { progressText } from '#core/text/wording';
import { TaskConfig } from '#data/progress/TaskConfig';
import { ClientConst } from '#tables/ClientConst';
import { isDone, type LadderEntry } from '../ladder';
import { loopMovie } from './loopMovie';
import { ZdfsItemUI } from './ui/ZdfsItemUI';

/** A platform of the ladder, with the mission that is done on it. */
export class ZdfsItem extends ZdfsItemUI {
  /** What a click on the fly box hands in. */
  flyId = 0;

  /** Without an entry it is bare. */
  showInfo(entry: LadderEntry | undefined): void {
    this.flyId = entry?.flyId ?? 0;
    this.infoBg.visible = this.img_state.visible = !!entry;
    this.djfsBox.visible = this.flyId > 0;
    loopMovie(this.eff, 'djfs', this.flyId > 0);
    if (!entry) return;
    const { missionId, num, maxNum } = entry.mission;
    const done = isDone(entry.mission);
    const name = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    const progress = HtmlUtil.font(progressText(num, maxNum), done ? ClientConst.GREEN : ClientConst.RED, 22);
    this.txt_info.text = `${name}&nbsp;${progress}`;
    this.img_state.skin = done ? 'zdfs/img_ywc.png' : 'zdfs/img_wcrw.png';
  }
}
