import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { library } from '#local/content/library';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../BaseModule';
import { startModules } from '../headless';

/** Writes down what it is asked for. */
class Asked extends BaseModule {
  readonly asked: unknown[][] = [];
  override openWindow(...all: [id: number, params?: unknown]): void {
    this.asked.push(all);
  }
  override closeWindow(id: number): void {
    this.asked.push(['close', id]);
  }
}
class Later extends Asked {}

const functions = () => FuncOpenManager.getInstance();

beforeEach(() => {
  startModules();
  ConfigManager.openLibrary(library({ openFunction: [{ id: 70110, type: 9, parameter: 5 }] }));
  functions().init();
});

test('a window opens when its function is open, else the player reads what opens it', () => {
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  const module = Asked.getInstance();
  module.addOpenWindowIds(70110, 7011001, 7099901);
  const open = (id: number, params?: unknown) =>
    DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, [id, params]);
  for (const id of [70110, 7011001, 7099901, 1]) open(id);
  expect([module.asked.splice(0), notices.length]).toEqual([[[7099901, undefined]], 2]);
  functions().addFuncOpen([{ id: 70110 }]);
  open(7011001, [1, 2]);
  expect([module.asked, notices[0]]).toEqual([[[7011001, [1, 2]]], '新手等级5级开放']);
});

test('the module that asked last for an id has it, and closes it unless another one does', () => {
  const [first, last] = [Asked.getInstance(), Later.getInstance()];
  const close = (id: number) => DispatchManager.dispatchEvent(ModuleCommand.CLOSE_WINDOW_BY_ID, id);
  first.addOpenWindowIds(5);
  last.addOpenWindowIds(5);
  close(5);
  first.addCloseWindowIds(5);
  close(5);
  expect([first.asked, last.asked]).toEqual([[['close', 5]], [['close', 5]]]);
});
