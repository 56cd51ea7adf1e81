import { TaskConfig } from '#data/progress/TaskConfig';
import type { GuildAdVO, MissionVO } from '#proto';
import { MissionStatus } from '#tables/Enumerations';
import { RewardState, stateOfTask } from '#ui/rewards/RewardState';
import { LegionTaskRenderUI } from './ui/LegionTaskRenderUI';

export const isMission = (row: MissionVO | GuildAdVO): row is MissionVO => 'missionId' in row;

/** A task of the guild, or the reward for a video. */
export class LegionTaskRender extends LegionTaskRenderUI {
  protected override onData(): void {
    if (isMission(this.dataSource)) this.#showMission(this.dataSource);
    else this.#showVideo(this.dataSource);
  }

  #showMission({ missionId, rewards, num, maxNum, status }: MissionVO): void {
    const title = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    this.showTask({ title, rewards, done: num, needed: maxNum, state: stateOfTask(status) });
    if (status === MissionStatus.UNACCEPT) this.btn_go.visible = false;
    this.btnVideo.visible = false;
  }

  #showVideo({ reward, state }: GuildAdVO): void {
    this.showTask({ title: '广告激励', rewards: reward, done: 0, needed: 1, state });
    this.bar.visible = this.btn_go.visible = false;
    this.btnVideo.visible = state === RewardState.LOCKED;
  }
}
