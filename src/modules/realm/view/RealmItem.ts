import { DispatchManager } from '#core/schedule/DispatchManager';
import { TaskConfig } from '#data/progress/TaskConfig';
import { MissionStatus, type MissionVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { fillBar } from './fillBar';
import { RealmItemUI } from './ui/RealmItemUI';

const GLOW = { url: 'res/animation/reamlKuangEff.json', name: 'reamlKuangEff' };

/** The card of a mission that stands before the next stage. A click on any card claims all that are done. */
export class RealmItem extends RealmItemUI {
  #mission: MissionVO | undefined;

  constructor() {
    super();
    this.on('click', this, () => DispatchManager.dispatchEventN(ModuleCommand.REALM_ITEM_GET_EVENT));
  }

  showInfo(mission: MissionVO): void {
    const { missionId, status, num, maxNum, rewards } = mission;
    const isDone = status === MissionStatus.COMPLETE;
    this.#mission = mission;
    this.bg.gray = isDone;
    this.img_state.skin = `realm/img_state${status}.png`;
    this.txt_level.text = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    fillBar(this, Math.min(num, maxNum), maxNum);
    this.grid.showItem(rewards[0], { ticked: status === MissionStatus.DELIVERY });
    this.grid.visible = rewards.length > 0;
    if (isDone) UIEffectManager.addUIEff(GLOW.url, this, 0, { name: GLOW.name, x: this.width / 2, y: this.height / 2 });
    else UIEffectManager.stopUIEff(GLOW.name, this);
  }

  /** Its mission, while that can be claimed. */
  onGetVO(): MissionVO | undefined {
    return this.#mission?.status === MissionStatus.COMPLETE ? this.#mission : undefined;
  }
}
