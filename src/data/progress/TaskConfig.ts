import { DebugAlert } from '#core/DebugAlert';
import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import { GuideID } from './GuideID';
import { type TaskKuRow, TaskKuVO } from './TaskKuVO';
import { TextLinkParser } from './TextLinkParser';

/** A main task: a row of the table "task", and what the task library adds when it is first asked for. */
export interface MainTask {
  readonly id: number;
  /** The main tasks after and before it, 0 or less for none. */
  readonly nextId: number;
  preId?: number;
  type?: number;
  name?: string;
  map?: number;
  parameter1?: number;
  stayTime?: number;
}

/** What somebody says in the story: a row of the table "plotTalk". */
export interface PlotTalk {
  readonly id: number | string;
  /** The speaker, and the picture of his body. */
  readonly name: string;
  readonly show: number | string;
  readonly text: string;
}

const STAY_TIME = 5;

/** The chain of main tasks, the library of all tasks, and their talks. */
export class TaskConfig {
  static getInstance(): TaskConfig {
    return single(TaskConfig);
  }

  /** The player's main task. */
  currMainTaskId = 0;
  /** The main tasks whose talk the player has seen. */
  readonly _hasTalkDic: Record<number, boolean> = {};

  readonly #mainTasks = ConfigManager.getJsonList<MainTask>(ConfigManager.TASK_CONFIG);
  readonly #mainTaskById = new Map(this.#mainTasks.map(task => [Number(task.id), task]));
  #library?: ReadonlyMap<number, TaskKuVO>;
  #talks?: ReadonlyMap<string, PlotTalk>;

  constructor() {
    for (const task of [...this.#mainTasks].sort((a, b) => a.id - b.id)) this.#link(task);
  }

  /** How many main tasks the player has to do up to one, the present one included; -1 when it is done. */
  getTaskNum(id: number): number {
    const current = this.#mainTasks.findIndex(task => task.id === this.currMainTaskId);
    if (current < 0) return -1;
    const last = this.#mainTasks.findIndex(task => task.id === id);
    if (last < 0) return this.#mainTasks.length - current;
    return last < current ? -1 : last - current + 1;
  }

  getMainMissionVOByTempId(id: number): MainTask | undefined {
    const task = this.#mainTaskById.get(id);
    if (task && !task.type) this.#complete(task);
    return task;
  }

  getTaskKuVOById(id: number): TaskKuVO | undefined {
    this.#library ??= new Map(
      ConfigManager.getJsonList<TaskKuRow>(ConfigManager.TASK_KU_CONFIG).map(row => [
        Number(row.id),
        new TaskKuVO(row),
      ]),
    );
    return this.#library.get(id);
  }

  getTalkVO(id: number | string): PlotTalk | undefined {
    this.#talks ??= new Map(ConfigManager.getJsonList<PlotTalk>(ConfigManager.plotTalk).map(row => [`${row.id}`, row]));
    return this.#talks.get(`${id}`);
  }

  /** Leads the player to a task, by its guide or to its place. */
  clickTaskHandle(id: number): void {
    const task = this.getTaskKuVOById(id);
    if (task?.guide) GuideID.trigger(task.guide);
    else if (task?.link) TextLinkParser.parseText(task.link);
  }

  #link({ id, nextId }: MainTask): void {
    if (!(nextId > 0)) return;
    const next = this.#mainTaskById.get(nextId);
    if (next) next.preId = id;
    else DebugAlert.alert_message(`不存在任务${id}的后置任务${nextId}`);
  }

  #complete(task: MainTask): void {
    const entry = this.getTaskKuVOById(task.id);
    if (!entry) {
      DebugAlert.alert_message(`任务库中不存在主线任务${task.id}`);
      return;
    }
    const { type, name, parameter1: map, parameter2 } = entry;
    Object.assign(task, { type, name, map, parameter1: Number(parameter2), stayTime: STAY_TIME });
  }
}
