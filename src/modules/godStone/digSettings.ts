import { SettingManager } from '#data/SettingManager';
import { localStore } from '#engine';

/** Where the settings of digging stand in their stored list. */
export const DigSetting = {
  autoBroken: 0,
  quality: 1,
  powerUpStop: 2,
  and: 3,
  gouAttr1: 4,
  attr1prop1: 5,
  attr1prop2: 6,
  gouAttr2: 7,
  attr2prop1: 8,
  attr2prop2: 9,
  fightFullStop: 10,
  digQuick: 11,
  gouConsume: 12,
  consumeNum: 13,
} as const;

const TIPS_DAY = 'GodStoneCloseTipsTime';
const TIPS = 'GodStoneCloseTips';

/** It holds at once, and is stored with the next save. */
export function changeDigSetting(index: number, value: number | string): void {
  SettingManager.getInst().updateSet('base', 'base', index, value);
}

export function saveDigSetting(index: number, value: number): void {
  SettingManager.getInst().updateSaveSet('base', 'base', index, value);
}

function today(): string {
  const date = new Date();
  return `${date.getFullYear()}${date.getMonth()}${date.getDate()}`;
}

/** The player's choice to see no popups of a boss's items lasts for the day, on this device. */
export function keepCloseTips(isOn: boolean): void {
  SettingManager.closeTips = isOn;
  localStore.set(TIPS_DAY, today());
  localStore.set(TIPS, isOn ? '1' : '0');
}

export function restoreCloseTips(): void {
  keepCloseTips(localStore.get(TIPS_DAY) === today() && localStore.get(TIPS) === '1');
}
