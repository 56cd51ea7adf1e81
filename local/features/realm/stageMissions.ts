/*
 * Builds three missions for each step between two stages, and one task list for each step. The
 * role's stage picks the list, so moving up a stage changes the missions without any further call.
 */
import type { Player } from '#local/Player';
import { taskRow } from '#local/samples/goals';
import { type Task, TaskList } from '#local/TaskList';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { roleGrade } from '../items/realms';
import { TALENT_MATERIAL } from '../tianFu/talents';

interface StageTask extends Task {
  readonly name: string;
  /** Where it is done. */
  readonly window: number;
}

const FIRST_ID = 220_000;

const levelOf = ({ role }: Player) => role.level;

/**
 * Ids leave room for ten per grade, so grades cannot collide: grade 3 gives 220031 to 220033. If
 * the next stage's row has level 30, the first mission asks for level 28; the second asks for 3000
 * coins.
 */
function tasksOf(grade: number, cap: number): StageTask[] {
  const id = FIRST_ID + 10 * grade;
  const level = cap - 2;
  const coins = 1000 * grade;
  return [
    {
      id: id + 1,
      name: `等级达到${level}级`,
      counts: levelOf,
      need: level,
      reward: `${ClientConst.QI_BLOOD},${500 * grade}`,
      window: FunctionUIConst.UI_STONE_AUTO,
    },
    {
      id: id + 2,
      name: `获得${coins}铜钱`,
      counts: `gained ${ClientConst.COIN}`,
      need: coins,
      reward: `${TALENT_MATERIAL},${10 * grade}`,
      window: FunctionUIConst.UI_MAO_XIAN,
      atFirst: 'done',
    },
    {
      id: id + 3,
      name: `穿戴装备${grade}次`,
      counts: 'EquipInstall_S',
      need: grade,
      reward: `${ClientConst.DIAMOND_BIND},50`,
      window: FunctionUIConst.UI_BACKAPACK,
      atFirst: 'claimed',
    },
  ];
}

/** Three stand between each stage and the next. */
const tasks = roleGrade.slice(1).map(({ grade, level }) => tasksOf(grade - 1, level));
/**
 * Index 0 belongs to stage 1. The names keep the progress of the stages apart.
 */
const lists = tasks.map((rows, index) => new TaskList(`stage${index + 1}`, rows));
const none = new TaskList<StageTask>('topStage', []);

/**
 * There is one list fewer than there are stages, so the highest falls through to the empty list.
 */
export const stageMissionsOf = ({ role }: Player) => lists[role.stage - 1] ?? none;

export const taskKu = tasks.flat().map(taskRow);
