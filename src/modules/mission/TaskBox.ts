import { progressText } from '#core/text/wording';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { TaskConfig } from '#data/progress/TaskConfig';
import type { TaskKuVO } from '#data/progress/TaskKuVO';
import type { DisplayNode, Label } from '#engine';
import type { MissionVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { MissionStatus } from '#tables/Enumerations';
import type { MovieBitmap } from '#ui/animation/MovieBitmap';

/** The controls of the main screen that tell of the main mission. */
export interface TaskBoxView {
  readonly taskBox: DisplayNode;
  readonly txt_taskInfo: Label;
  readonly txt_taskJd: Label;
  /** How many of the first reward there are, and its cell. */
  readonly txt_taskLv: { text: string };
  readonly giftIcon: { dataSource: unknown };
  readonly effComplete: MovieBitmap;
}

const REWARD_SIZE = 3;
const COMPLETE_EFFECT = 'res/animation/taskComplete.json';

/** Shows a main mission on the main screen: its name, how far it has come, and the first reward. */
export class TaskBox {
  readonly #reward = new ItemGridVO();

  constructor(
    private readonly view: TaskBoxView,
    /** Lets somebody of the story speak. */
    private readonly talk: (task: TaskKuVO) => void,
  ) {
    this.#reward.type = REWARD_SIZE;
  }

  show(mission: MissionVO): void {
    this.#showCompletion(mission.status === MissionStatus.COMPLETE);
    this.#showProgress(mission);
    this.#showReward(mission);
  }

  #showCompletion(isComplete: boolean): void {
    const { effComplete } = this.view;
    effComplete.visible = isComplete;
    if (!isComplete) {
      effComplete.stop();
      return;
    }
    effComplete.loadAtlas(COMPLETE_EFFECT);
    effComplete.play(0);
  }

  #showProgress({ missionId, num, maxNum }: MissionVO): void {
    const tasks = TaskConfig.getInstance();
    const task = tasks.getMainMissionVOByTempId(missionId);
    if (!task) return;
    const entry = tasks.getTaskKuVOById(missionId);
    if (entry && Number(entry.npcText) > 0 && num === 0 && !tasks._hasTalkDic[missionId]) {
      tasks._hasTalkDic[missionId] = true;
      this.talk(entry);
    }
    const { txt_taskInfo, txt_taskJd } = this.view;
    txt_taskInfo.text = task.name ?? '';
    txt_taskJd.text = `(${progressText(num, maxNum)})`;
    txt_taskJd.color = num < maxNum ? ClientConst.RED : ClientConst.GREEN;
  }

  #showReward({ rewards }: MissionVO): void {
    const [first] = ItemConfig.getInstance().getItemVoByPropsVOs(rewards) ?? [];
    if (!first) return;
    this.view.txt_taskLv.text = `${first.num}`;
    this.#reward.itemVO = first;
    this.view.giftIcon.dataSource = this.#reward;
  }
}
