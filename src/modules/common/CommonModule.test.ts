import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { library } from '#local/content/library';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { startModules } from '../base/headless';
import { CommonModule, type TabValues } from './CommonModule';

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

test('who cannot pay is shown how to get more', () => {
  Object.assign(GameData.roleVO, { goldCoin: 40, unBindGold: 60, diamond: 5, diamondFill: 3 });
  const raised: unknown[] = [];
  const { OPEN_WINDOW_BY_ID, OPEN_RECHARGE_TIPS } = ModuleCommand;
  DispatchManager.addEventListener(OPEN_WINDOW_BY_ID, (id, params) => raised.push([id, params]), raised);
  DispatchManager.addEventListener(OPEN_RECHARGE_TIPS, () => raised.push('recharge'), raised);
  const costs: [type: number, amount: number][] = [
    [1, 100],
    [2, 8],
    [3, 4],
    [1, 101],
  ];
  expect(costs.map(cost => CommonModule.isMeet(...cost))).toEqual([true, true, false, false]);
  expect(raised).toEqual(['recharge', [FunctionUIConst.UI_PROPS_GET_WAY, [40002, 1]]]);
});

test('tabs as values are chosen among the open ones', () => {
  functions().addFuncOpen([{ id: 2 }, { id: 3 }]);
  const tabs = (): TabValues[] => [1, 2, 3].map(id => [id, id === 1 ? 70110 : id, '', '', false]);
  const chosen = (mode: number, id: number) => {
    const [isOpen, shown] = CommonModule.getLabelDatas(mode, id, tabs());
    return [isOpen, shown?.length, shown?.find(tab => tab[4])?.[0]];
  };
  expect([chosen(1, 3), chosen(1, 9), chosen(2, 9), chosen(1, 1)]).toEqual([
    [true, 3, 3],
    [true, 3, 2],
    [true, 2, 2],
    [false, undefined, undefined],
  ]);
});
