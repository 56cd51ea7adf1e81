import { SettingManager, type Settings } from '#data/SettingManager';
import { isRecord } from '#platform/readRecord';

/** Where the two attribute filters of digging stand in their list: a switch, then two names. */
const FILTERS = [4, 7];

/** The settings in a text that the server has kept, brought up to date. Nothing for a text that holds none. */
export function readSettings(text: string): Settings | undefined {
  const manager = SettingManager.getInst();
  try {
    const stored: unknown = JSON.parse(text);
    if (!isRecord(stored)) throw new Error('The stored settings are no record');
    return manager.compatible(manager.settingData, stored);
  } catch (fault) {
    console.warn(fault);
    return undefined;
  }
}

/** The attributes that the filters ask for which are switched on. Only the server reads them. */
export function chosenAttributes({ base: { base } }: Settings): string[] {
  const active = FILTERS.filter(place => Number(base[place]) === 1);
  return active
    .flatMap(place => base.slice(place + 1, place + 3))
    .filter(Boolean)
    .map(String);
}
