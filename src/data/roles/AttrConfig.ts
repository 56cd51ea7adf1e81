import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import type { AttributeEntry } from './AttrUtil';

/** What an attribute is: a row of the table "roleDefinition". */
export interface AttrDefinition {
  /** Its key. */
  readonly id: string;
  readonly name: string;
  readonly text?: string;
  /** "%" for attributes whose values are percentages times 100. */
  readonly show?: string;
  readonly order: number;
  /** 1 base attributes, 2 and 3 combat attributes, 4 and 5 special ones. */
  readonly type?: number;
  /** The key of the other end of a range, such as the least and the greatest attack. */
  readonly groupId?: string;
  /** 1 when its changes float over the role. */
  readonly fly?: number;
  /** The names of the icons for a rise and a fall, joined by ",". */
  readonly iconId?: string | number;
  iconIds?: readonly string[];
  /** Short texts that stand in place of the name where there is little room. */
  readonly attText?: string;
  readonly attText2?: string;
}

/** Knows the attributes: their names, their order, which are percentages and which are the ends of a range. */
export class AttrConfig {
  /** All attributes in the order in which they are shown, and their keys in the same order. */
  static get attrVOs(): readonly AttrDefinition[] {
    return single(AttrConfig).#definitions;
  }

  static get attrKeys(): readonly string[] {
    return single(AttrConfig).#keys;
  }

  /** The attributes of the role window, in its order. */
  static get roleAttrWin(): readonly { readonly id: string }[] {
    return single(AttrConfig).#inRoleWindow;
  }

  /** Reads the tables, once. Until then no attribute is known. */
  static init(): void {
    single(AttrConfig).#read();
  }

  static getAttrCfg(key: string): AttrDefinition | undefined {
    return single(AttrConfig).#byKey.get(key);
  }

  static isPerAttr(key: string): boolean {
    return AttrConfig.getAttrCfg(key)?.show === '%';
  }

  /** The value as it is shown: a percentage with so many decimals, any other as it stands. */
  static getAttrFormat({ key, value }: AttributeEntry, digits = 1): string | number {
    return AttrConfig.isPerAttr(key) ? `${(Number(value) / 100).toFixed(digits)}%` : value;
  }

  static getAttrFormat2(key: string, value: string | number, digits = 1): string {
    return `${AttrConfig.getAttrFormat({ key, value }, digits)}`;
  }

  /** The group in which an attribute is listed. An unknown key is in none: NaN. */
  static typeOf(key: string): number {
    return Number(AttrConfig.getAttrCfg(key)?.type);
  }

  static getAttrName(key: string): string {
    return AttrConfig.getAttrCfg(key)?.name ?? '';
  }

  static getAttrText(key: string): string {
    return AttrConfig.getAttrCfg(key)?.text ?? '';
  }

  /** The key of the other end of an attribute's range. */
  static getLimitKey(key: string): string | undefined {
    return AttrConfig.getAttrCfg(key)?.groupId || undefined;
  }

  static isFlyAttr(key: string): boolean {
    return Number(AttrConfig.getAttrCfg(key)?.fly) === 1;
  }

  /** Whether it is the upper end of a range. */
  static isMaxAttr(key: string): boolean {
    return key.endsWith('Max') && !!AttrConfig.getLimitKey(key);
  }

  #isRead = false;
  #definitions: AttrDefinition[] = [];
  #keys: string[] = [];
  #inRoleWindow: { id: string }[] = [];
  readonly #byKey = new Map<string, AttrDefinition>();

  #read(): void {
    if (this.#isRead) return;
    this.#isRead = true;
    try {
      this.#readTables();
    } catch (fault) {
      console.error('属性配置报错', fault);
    }
  }

  #readTables(): void {
    this.#definitions = ConfigManager.getJsonList<AttrDefinition>(ConfigManager.roleDefinition);
    this.#definitions.sort((a, b) => a.order - b.order);
    for (const definition of this.#definitions) {
      definition.iconIds = definition.iconId ? `${definition.iconId}`.split(',') : undefined;
      this.#byKey.set(definition.id, definition);
    }
    ArrayUtil.attributeOrder = this.#keys = this.#definitions.map(({ id }) => id);
    this.#inRoleWindow = ConfigManager.getJsonList(ConfigManager.roleWinAtt);
  }
}
