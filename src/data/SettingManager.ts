import { ObjectUtil } from '#core/objects/ObjectUtil';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { later, localStore } from '#engine';
import { GameParams } from '#launch/GameParams';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { GameData } from './GameData';

type Value = number | string;

/** The settings as the server keeps them, in one text. What the entries of the lists mean tells `updateProp`. */
export interface Settings {
  speed: number;
  base: { base: Value[]; agree: number[]; sound: number[]; attribute: string[] };
  sprite: { base: Value[] };
  baoJia: { base: Value[] };
  /** What features keep with them. */
  [feature: string]: unknown;
}

type Lists = Record<string, unknown>;

const SECTIONS = ['base', 'sprite', 'baoJia'];
const FILTERS: readonly Value[] = [0, 1, 1, 1, 1, '', 1, '0', 1];
const DEFAULTS: Settings = {
  speed: 1,
  base: {
    base: [0, 1, 0, 0, 0, '', '', 0, '', '', 0, 1, 1, 1, 1],
    agree: [1, 1, 1, 1, 0],
    sound: [1, 10, 1, 100],
    attribute: [],
  },
  sprite: { base: [...FILTERS] },
  baoJia: { base: [...FILTERS] },
};

const TIPS_DAY = 'GodStoneCloseTipsTime';
const TIPS = 'GodStoneCloseTips';

function today(): string {
  const date = new Date();
  return `${date.getFullYear()}${date.getMonth()}${date.getDate()}`;
}

const isOn = (value: unknown) => Number(value) === 1;
const text = (value: Value | undefined) => `${value ?? ''}`;
const atLeastOne = (value: Value | undefined) => Number(value) || 1;

/** A list that was stored by an older version, with the entries that have come since. */
function complete<T>(list: T[] | undefined, defaults: readonly T[]): T[] {
  return [...(list ?? []), ...defaults.slice(list?.length ?? 0)];
}

/**
 * What the player has set. Features read the flags on the class.
 *
 * A change is stored when `SAVE_SETTING` is raised: the settings module sends it to the server.
 */
export class SettingManager {
  static playSpeed = 1;
  /** A recorded fight plays at speed 1, whatever the player has chosen. */
  static playsRecording = false;
  /** Digging goes on by itself. */
  static autoDig = false;
  /** The automatic digging has been interrupted, and is to go on afterwards. */
  static preAutoDig = false;
  /** 1 once the server has told the settings. */
  static dataGeted = 0;
  static hideWeather = false;

  /** Skills do not shake the map. */
  static closeQuake = false;

  // Digging.
  /** Equipment that a better one replaces is taken apart. */
  static autoBroken = false;
  static quality = 1;
  static powerUpStop = false;
  /** Both attribute filters must hold, not only one. */
  static and = false;
  static gouAttr1 = false;
  static attr1prop1 = '';
  static attr1prop2 = '';
  static gouAttr2 = false;
  static attr2prop1 = '';
  static attr2prop2 = '';
  /** It stops when no more arena items can be held. */
  static fightFullStop = false;
  static digQuick = false;
  static gouConsume = false;
  static consumeNum = 1;
  static fightDetail = false;

  // The spirit front: the same for its own filters.
  static autoForget = false;
  static qualityLZ = 1;
  static powerUpStopLZ = false;
  static andLZ = false;
  static gouAttr1LZ = false;
  static attr1propLZ = '';
  static gouAttr2LZ = false;
  static attr2propLZ = '';
  static actQuickLZ = false;
  static gouConsumeLZ = false;
  static consumeNumLZ = 1;

  // The treasure armour.
  static autoActiveBJ = false;
  static autoForgetBJ = false;
  static qualityBJ = 1;
  static powerUpStopBJ = false;
  static andBJ = false;
  static gouAttr1BJ = false;
  static attr1propBJ = '';
  static actQuickBJ = false;
  static gouConsumeBJ = false;
  static consumeNumBJ = 1;

  // Sound: 0 or 1, and 0 to 100.
  static openMusice = 1;
  static musiceValue = 10;
  static openSound = 1;
  static soundValue = 100;

  static getInst(): SettingManager {
    return single(SettingManager);
  }

  /** What a boss brings besides its equipment gets no popup. The player's choice lasts for the day, on this device. */
  static get closeTips(): boolean {
    return localStore.get(TIPS_DAY) === today() && localStore.get(TIPS) === '1';
  }
  static set closeTips(isOn: boolean) {
    localStore.set(TIPS_DAY, today());
    localStore.set(TIPS, isOn ? '1' : '0');
  }

  static get fightSpeed(): number {
    return SettingManager.playsRecording ? 1 : SettingManager.playSpeed;
  }

  /** How long something in a fight takes. */
  static getTime(ms: number): number {
    return SettingManager.fightSpeed > 1 ? ms / 2 : ms;
  }

  /** How long something takes while digging. */
  static getTime2(ms: number): number {
    return SettingManager.digQuick && SettingManager.autoDig ? ms / SceneConst.monthCardDigSpeed : ms;
  }

  readonly defaultValue = ObjectUtil.clone(DEFAULTS);
  settingData = ObjectUtil.clone(DEFAULTS);

  constructor() {
    Object.assign(SettingManager, { playSpeed: 1, autoDig: false, dataGeted: 0, autoActiveBJ: false });
    SettingManager.playsRecording = SettingManager.preAutoDig = false;
    this.refresh();
  }

  /** Completes settings that were stored by an older version of the game. */
  compatible(_current: Settings | undefined, loaded: Partial<Settings>): Settings {
    const { base, sprite, baoJia } = this.defaultValue;
    const sections = {
      base: {
        ...base,
        ...loaded.base,
        base: complete(loaded.base?.base, base.base),
        sound: complete(loaded.base?.sound, base.sound),
      },
      sprite: { ...loaded.sprite, base: complete(loaded.sprite?.base, sprite.base) },
      baoJia: { ...loaded.baoJia, base: complete(loaded.baoJia?.base, baoJia.base) },
    };
    return Object.assign(loaded, sections) as Settings;
  }

  refresh(): void {
    this.updateProp();
  }

  /** Puts the settings on the class, and the sound settings into force. */
  updateProp(): void {
    const { base, sprite, baoJia } = this.settingData;
    this.#readDigging(base.base);
    this.#readSprite(sprite.base);
    this.#readArmour(baoJia.base);
    this.#readSound(base.sound);
  }

  /** Tells a desktop client whether the game can be heard. */
  checkSoundValue(): void {
    const isHeard = SettingManager.openMusice || SettingManager.openSound ? 1 : 0;
    if (GameParams.onPC) DispatchManager.dispatchEventN(ModuleCommand.SOUND_VALUE_CHANGE_EVENT, isHeard);
  }

  /** Changes an entry of a list, or with an index below 0 what stands under the key. It is not stored. */
  updateSet(section: string, key: string, index: number, value: unknown): void {
    if (!SECTIONS.includes(section)) return;
    const lists = this.#listsOf(section, key);
    if (index >= 0) (lists[key] as unknown[])[index] = value;
    else lists[key] = value;
    this.updateProp();
    if (section !== 'base') return;
    if (key === 'sound') this.checkSoundValue();
    DispatchManager.dispatchEvent(ModuleCommand.SETTING_HANGUP_CHANGE);
  }

  /** The same, and has it stored with all other changes of the frame. */
  updateSaveSet(section: string, key: string, index: number, value: unknown): void {
    this.updateSet(section, key, index, value);
    later.add(this, this.eventSave);
  }

  getData(key: string): unknown {
    return this.settingData[key];
  }

  /** Keeps something for a feature and has it stored at once. */
  setData(key: string, value: unknown, noNotice = 0): void {
    this.settingData[key] = value;
    DispatchManager.dispatchEvent(ModuleCommand.SAVE_SETTING, [noNotice, key]);
  }

  private eventSave(): void {
    DispatchManager.dispatchEvent(ModuleCommand.SAVE_SETTING, [0]);
  }

  /** A section that has something under the key. */
  #listsOf(section: string, key: string): Lists {
    const defaults = this.defaultValue[section] as Lists;
    const lists = (this.settingData[section] ??= ObjectUtil.clone(defaults)) as Lists;
    lists[key] ??= ObjectUtil.clone(defaults[key]);
    return lists;
  }

  #readDigging(base: readonly Value[]): void {
    SettingManager.autoBroken = isOn(base[0]);
    SettingManager.quality = Number(base[1]);
    SettingManager.powerUpStop = isOn(base[2]);
    SettingManager.and = isOn(base[3]);
    SettingManager.gouAttr1 = isOn(base[4]);
    SettingManager.attr1prop1 = text(base[5]);
    SettingManager.attr1prop2 = text(base[6]);
    SettingManager.gouAttr2 = isOn(base[7]);
    SettingManager.attr2prop1 = text(base[8]);
    SettingManager.attr2prop2 = text(base[9]);
    SettingManager.fightFullStop = isOn(base[10]);
    SettingManager.digQuick = isOn(base[11]) && GameData.roleVO.monthPrivilege > 0;
    SettingManager.gouConsume = isOn(base[12]);
    SettingManager.consumeNum = atLeastOne(base[13]);
    SettingManager.fightDetail = isOn(base[14]);
  }

  #readSprite(base: readonly Value[]): void {
    SettingManager.autoForget = isOn(base[0]);
    SettingManager.qualityLZ = Number(base[1]);
    SettingManager.powerUpStopLZ = isOn(base[2]);
    SettingManager.andLZ = isOn(base[3]);
    SettingManager.gouAttr1LZ = isOn(base[4]);
    SettingManager.attr1propLZ = text(base[5]);
    SettingManager.gouAttr2LZ = isOn(base[6]);
    SettingManager.attr2propLZ = text(base[7]);
    SettingManager.actQuickLZ = isOn(base[8]) && GameData.roleVO.godPrivilege > 0;
    SettingManager.gouConsumeLZ = isOn(base[9]);
    SettingManager.consumeNumLZ = atLeastOne(base[10]);
  }

  #readArmour(base: readonly Value[]): void {
    SettingManager.autoForgetBJ = isOn(base[0]);
    SettingManager.qualityBJ = Number(base[1]);
    SettingManager.powerUpStopBJ = isOn(base[2]);
    SettingManager.andBJ = isOn(base[3]);
    SettingManager.gouAttr1BJ = isOn(base[6]);
    SettingManager.attr1propBJ = text(base[7]);
    SettingManager.actQuickBJ = isOn(base[8]) && GameData.roleVO.godPrivilege > 0;
    SettingManager.gouConsumeBJ = isOn(base[9]);
    SettingManager.consumeNumBJ = atLeastOne(base[10]);
  }

  #readSound([music = 0, musicVolume = 0, sound = 0, soundVolume = 0]: readonly number[]): void {
    SettingManager.openMusice = music;
    SettingManager.musiceValue = musicVolume;
    SettingManager.openSound = sound;
    SettingManager.soundValue = soundVolume;
    SoundPlayer.setVolumes(musicVolume / 100, soundVolume / 100);
    SoundPlayer.musicMuted = !music;
    SoundPlayer.soundMuted = !sound;
  }
}
