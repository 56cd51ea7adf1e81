import { SettingManager } from '#data/SettingManager';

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

/** It holds at once, and is stored with the next save. */
export function changeDigSetting(index: number, value: number | string): void {
  SettingManager.getInst().updateSet('base', 'base', index, value);
}

export function saveDigSetting(index: number, value: number): void {
  SettingManager.getInst().updateSaveSet('base', 'base', index, value);
}
