import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { readItems } from '#data/bag/headless';
import { ItemConfig } from '#data/items/ItemConfig';
import { passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { startModules } from '#modules/base/headless';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ReportManager } from './ReportManager';

let calls: [name: string, ...args: unknown[]][];
const heard =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args]);

/** Puts a reporter on the page that writes down what it is told. */
function provide(global: string, ...methods: string[]): void {
  vi.stubGlobal(
    global,
    methods.length ? Object.fromEntries(methods.map(name => [name, heard(`${global}.${name}`)])) : heard(global),
  );
}

beforeEach(() => {
  startModules();
  calls = [];
});
afterEach(() => {
  vi.unstubAllGlobals();
});

test('what was gained and spent goes with one event only', () => {
  readItems({ consumables: [{ id: 230102, name: '玄铁令' }] });
  provide('analytics', 'setSuperProperties', 'track');
  ReportManager.getInstance();
  const hold = (num: number) => {
    BagData.getInstance()._bagDic.set(1, Object.assign(ItemConfig.getInstance().itemVO(230102)!, { num }));
    DispatchManager.dispatchEventN(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [230102], []);
    calls = [];
    ReportManager.event('first', { a: 1 });
    ReportManager.event('second');
    passTime(200);
  };
  hold(5);
  expect(calls.map(([, first]) => first)).toMatchObject([
    { current_core_prop_xtl: 5, obt_resource: [{ obt_id: '230102', con_quantity: 5 }] },
    'first',
    { current_core_prop_xtl: 5, obt_resource: [] },
    'second',
  ]);
  hold(3);
  expect(calls[0]![1]).toMatchObject({
    current_core_prop_xtl: 3,
    con_resource: [{ con_id: '230102', con_quantity: 2 }],
  });
});

const purchase = {
  orderId: 'o1',
  type: RechargeType.DAIBI,
  typeId: 7,
  money: 6,
  xy: 0,
  totalRmb: 6,
  source: 0,
  isFirst: 0,
};

test.each([
  ['page', {}, 'wqreportEnterGame wqreportCreate wqreportLevelUp wqPayReport wqreportLogout'],
  ['shell', {}, 'callAppMethod callAppMethod callAppMethod callAppMethod callAppMethod reload'],
  [
    'mini',
    { onWXMini: true },
    'sdk.register sdk.uploadRoleInfo attribution.register sdk.uploadRoleInfo sdk.reportPay attribution.payment swan.restartMiniProgram',
  ],
  [
    'mini',
    { onTTMini: true },
    'sdk.register sdk.uploadRoleInfo sdk.uploadRoleInfo sdk.reportPay swan.restartMiniProgramSync',
  ],
])('a game is reported to its host: %s %o', (host, flags, expected) => {
  provide('swan', 'restartMiniProgram', 'restartMiniProgramSync');
  vi.stubGlobal('location', { reload: heard('reload') });
  Object.assign(GameGlobal, flags, { swan: Reflect.get(globalThis, 'swan') });
  if (host === 'page') for (const hook of expected.split(' ')) provide(hook);
  if (host === 'shell') for (const global of ['conch', 'callAppMethod']) provide(global);
  if (host === 'mini') provide('sdk', 'register', 'uploadRoleInfo', 'reportPay');
  provide('attribution', 'register', 'payment');

  const reports = ReportManager.getInstance();
  reports.onEnterGame();
  reports.onReportCreateRole();
  reports.onLevelUp(2);
  reports.wqPayReport(purchase, '代金券');
  reports.onExitGame();
  reports.onLogout();
  expect(calls.map(([name]) => name).join(' ')).toBe(expected);
});

test('the shell sees equal amounts for a first purchase only, and a reporter that throws stops nothing', () => {
  for (const global of ['conch', 'callAppMethod']) provide(global);
  const reports = ReportManager.getInstance();
  for (const change of [{ isFirst: 1, totalRmb: 36 }, {}, { type: RechargeType.FIRST_PAY }])
    reports.wqPayReport({ ...purchase, ...change }, '');
  expect(calls.map(([, , record]) => JSON.parse(record as string).totalRmb)).toEqual([6, 7]);

  vi.stubGlobal('callAppMethod', () => JSON.parse('{'));
  expect(() => reports.onLevelUp(3)).not.toThrow();
});
