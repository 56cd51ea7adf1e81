/*
 * Checks TaskConfig against small tables that are opened anew before each test: the count of main
 * tasks left, the completion of a task from the library, and the way a click leads to one.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { library } from '#local/content/library';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TaskConfig } from './TaskConfig';

beforeEach(() => {
  startCore();
  const task = [
    { id: 1, nextId: 2 },
    { id: 2, nextId: 5 },
    { id: 5, nextId: 9 },
  ];
  const taskKu = [
    { id: 2, type: 8, name: '除妖', parameter1: 301, parameter2: '11,12' },
    { id: 5, type: 3, guide: 7, link: '2_7011001' },
    { id: 6, type: 3, link: '2_7011001' },
  ];
  // This has to come before the first getInstance(), as TaskConfig reads "task" while it is
  // constructed.
  ConfigManager.openLibrary(library({ task, taskKu, plotTalk: [{ id: 3, name: '道人' }] }));
});

test('counts the main tasks that are left', () => {
  const tasks = TaskConfig.getInstance();
  const counts = () => [1, 2, 5].map(id => tasks.getTaskNum(id));
  expect(counts()).toEqual([-1, -1, -1]);
  tasks.currMainTaskId = 2;
  // Task 2 is at index 1: task 1 lies before it, task 2 gives 1 - 1 + 1 = 1 and task 5 gives 2 - 1
  // + 1 = 2.
  expect(counts()).toEqual([-1, 1, 2]);
});

test('completes a main task from the library', () => {
  const tasks = TaskConfig.getInstance();
  expect(tasks.getMainMissionVOByTempId(2)).toMatchObject({ preId: 1, type: 8, name: '除妖', map: 301, stayTime: 5 });
  // Without a row in taskKu the task stays as it was, and as no task leads to it, it has no preId.
  expect(tasks.getMainMissionVOByTempId(1)).toEqual({ id: 1, nextId: 2 });
  expect([tasks.getMainMissionVOByTempId(9), tasks.getTaskKuVOById(9)]).toEqual([undefined, undefined]);
  expect(tasks.getTaskKuVOById(2)).toMatchObject({ isAttack: true, monsTempIds: [11, 12], link: '' });
  expect([tasks.getTalkVO('3')?.name, tasks.getTalkVO(4)]).toEqual(['道人', undefined]);
});

test('leads to a task by its guide, else to its place', () => {
  const heard: unknown[][] = [];
  for (const event of [ModuleCommand.FORCE_START_GUIDE, ModuleCommand.OPEN_WINDOW_BY_ID]) {
    DispatchManager.addEventListener(event, (...all: unknown[]) => heard.push([event, all[0]]), { event });
  }
  // The guide of 5 wins over its link; 2 has neither and 9 has no row, so both dispatch nothing.
  for (const id of [5, 6, 2, 9]) TaskConfig.getInstance().clickTaskHandle(id);
  expect(heard).toEqual([
    [ModuleCommand.FORCE_START_GUIDE, 7],
    [ModuleCommand.OPEN_WINDOW_BY_ID, 7011001],
  ]);
});
