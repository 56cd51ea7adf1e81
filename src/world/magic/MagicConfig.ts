import { DebugAlert } from '#core/DebugAlert';
import { DirectUtil } from '#core/objects/DirectUtil';
import { single } from '#core/Singleton';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import type { XmlElement } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import { Alert } from '#ui/messages/Alert';
import { DeathFlyVO } from './data/DeathFlyVO';
import { list } from './data/fields';
import { MagicAction } from './data/MagicAction';
import { MagicArgs } from './data/MagicArgs';
import type { MagicData, MagicDataClass } from './data/MagicData';
import { MagicDemages } from './data/MagicDemages';
import { MagicEffect } from './data/MagicEffect';
import { MagicSound } from './data/MagicSound';
import { specialRecords } from './data/specialRecords';

const { JUST, ARROW_END, SPECIAL } = MagicConst;
/** Plays in place of a definition that is missing. */
const FALLBACK = '0_0';
/** The speeds of the scenes, by the attribute of the head that may replace each. */
const SPEEDS = {
  baseSpeed: 'baseSpeed',
  fightSpeed: 'fightBaseSpeed',
  monthCardDigSpeed: 'monthCardDigSpeed',
  runSpeed: 'runSpeed',
} as const;

const keyOf = (element: XmlElement) => `${element.get('skillId')}_${element.get('runId')}`;
const build = (element: XmlElement) => MagicConfig.createMagicArgs(Number(element.get('skillId')) || 0, element);

function startingAt<T extends { startType: number }>(records: readonly T[], startType: number): T[] | undefined {
  const found = records.filter(record => record.startType === startType);
  return found.length ? found : undefined;
}

function readHead(head: XmlElement): void {
  DirectUtil.angle = [...list.read!(head.get('angle'))];
  DirectUtil.resDir2Angle = [...list.read!(head.get('resAngle'))];
  for (const [attribute, name] of Object.entries(SPEEDS)) {
    const speed = Number(head.get(attribute));
    if (speed > 0) SceneConst[name] = speed;
  }
}

function readSpecials({ skillId, magicType }: MagicArgs, element: XmlElement): MagicArgs['magicData'] {
  const elements = element.find('special');
  const records = elements.flatMap(special => {
    const record = MagicConfig.createMagicData(magicType);
    if (!record) DebugAlert.alert_message(`技能${skillId}magic配置错误`);
    return record?.initByXML(special) ?? [];
  });
  return elements.length > 1 ? records : records[0];
}

/** Reads the file of the skill effects. Most skills are never seen, so each is read when it is first asked for. */
export class MagicConfig {
  static getInstance(): MagicConfig {
    return single(MagicConfig);
  }

  static createMagicData(magicType: number): MagicData | undefined {
    const kind = (specialRecords as Record<number, MagicDataClass>)[magicType];
    return kind && new kind();
  }

  static createMagicArgs(skillId: number, element: XmlElement): MagicArgs {
    const actions = element.find('action').map(action => new MagicAction().initByXML(action));
    const sounds = element.find('sound').map(sound => new MagicSound().initByXML(sound));
    const effects = element.elements
      .filter(child => child.name === 'effect')
      .map(effect => Object.assign(new MagicEffect().initByXML(effect), { skillId }));
    const [demages] = element.find('demages');
    const [deathFly] = element.find('deathFly');
    const entry = new MagicArgs().initByXML(element);
    entry.skillId = skillId;
    entry.actions = startingAt(actions, JUST);
    entry.arrowEndactions = startingAt(actions, ARROW_END);
    entry.effects = startingAt(effects, JUST);
    entry.arrowEndeffects = startingAt(effects, ARROW_END);
    entry.specialEffects = startingAt(effects, SPECIAL);
    entry.sounds = startingAt(sounds, JUST);
    entry.arrowEndsounds = startingAt(sounds, ARROW_END);
    entry.demages = demages && new MagicDemages().initByXML(demages);
    entry.deathFly = deathFly && new DeathFlyVO().initByXML(deathFly);
    entry.magicData = readSpecials(entry, element);
    return entry;
  }

  // What the editor works on.
  xmlDoc?: XmlElement;
  headXml?: XmlElement;
  readonly magicXmlList: XmlElement[] = [];
  readonly buffXmlList: XmlElement[] = [];
  /** The elements that have not been read yet, by "skill_run". Absent until there is a file. */
  magicXMLMap?: Map<string, XmlElement>;
  /** What has been read, and what was not found. */
  readonly magicHash = new Map<string, MagicArgs | undefined>();

  #hasWeather = false;

  /** Takes a file. Of two elements with one key the first holds. Without a head the built-in values stay. */
  initXml(document: XmlElement): void {
    const magics = document.find('magic');
    this.xmlDoc = document;
    this.headXml = document.find('head')[0];
    this.magicXmlList.unshift(...magics);
    this.magicXMLMap = new Map(magics.reverse().map(magic => [keyOf(magic), magic]));
    for (const magic of magics) magic.detach();
    if (this.headXml) readHead(this.headXml);
    this.#readAll('buff', keyOf);
  }

  /** Takes a file in place of all that was read before. */
  replaceXml(document: XmlElement): void {
    this.magicXmlList.length = this.buffXmlList.length = 0;
    this.magicHash.clear();
    this.#hasWeather = false;
    this.initXml(document);
  }

  /** Reads an entry again that has been edited. It plays so from now on. */
  refresh(element: XmlElement): void {
    const key = element.name === 'weather' ? `weather${element.get('skillId')}` : keyOf(element);
    this.magicHash.set(key, build(element));
  }

  /** A skill that the file lacks is reported once, and plays as "0_0" does. */
  getMagicArgs(skillId: number, runId = 1): MagicArgs | undefined {
    const key = `${skillId}_${runId}`;
    if (!this.magicHash.has(key)) this.magicHash.set(key, this.#read(key, skillId, runId));
    return this.magicHash.get(key);
  }

  getWeather(weatherId: number): MagicArgs | undefined {
    if (!this.#hasWeather) this.#readAll('weather', weather => `weather${weather.get('skillId')}`);
    this.#hasWeather = !!this.xmlDoc;
    return this.magicHash.get(`weather${weatherId}`);
  }

  #readAll(name: string, keyFor: (element: XmlElement) => string): void {
    const elements = this.xmlDoc?.find(name) ?? [];
    this.buffXmlList.unshift(...elements);
    for (const element of elements.reverse()) this.magicHash.set(keyFor(element), build(element));
  }

  #read(key: string, skillId: number, runId: number): MagicArgs | undefined {
    const element = this.magicXMLMap?.get(key) ?? this.#fallback(skillId, runId);
    if (!element) return undefined;
    if (key !== FALLBACK) this.magicXMLMap!.delete(key);
    return Object.assign(MagicConfig.createMagicArgs(skillId, element), { runId });
  }

  #fallback(skillId: number, runId: number): XmlElement | undefined {
    if (SkillIdConst.noAttackAction.includes(skillId)) return undefined;
    Alert.show(`请配置技能特效magic id:${skillId} runId:${runId}`);
    return this.magicXMLMap?.get(FALLBACK);
  }
}
