import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { reportMistake } from '#engine';
import { StringUtil } from './StringUtil';

export interface MessageRow {
  id: number | string;
  /** May hold places to fill, "{0}", and markup. */
  msg: string;
}

type Texts = Record<number | string, string>;

/** What can be said before any text is loaded. */
const BUILT_IN: Readonly<Texts> = {
  1725: '与服务器断开连接，请刷新页面',
  999: '请求超时，{0}秒后将重连服务器',
  998: '与服务器连接断开，{0}秒后将重连服务器',
  997: '请求服务器超时，您可以重新进入游戏',
  996: '与服务器断开连接，请重新进入游戏',
  2057: '提 示',
  1068: '确 定',
};

/** The message catalogue: nearly every text that the game shows, by number. */
export class LanguageManager {
  /** The game's texts, from its tables. They go first. */
  static langDict: Texts = {};
  /** The client's own texts. */
  static clientLangDict: Texts = { ...BUILT_IN };
  static isInit = false;

  static init(): void {
    LanguageManager.langParseJson(ConfigManager.getJsonList<MessageRow>(ConfigManager.LANGUAGES));
    LanguageManager.langParseJson(
      ConfigManager.getClientLanguageList<MessageRow>(ResPath.LANGUAGE_XML),
      LanguageManager.clientLangDict,
    );
    LanguageManager.isInit = true;
  }

  static langParseJson(rows: readonly (MessageRow | null)[], texts: Texts = LanguageManager.langDict): void {
    for (const row of rows) if (row) texts[row.id] = `${row.msg ?? ''}`;
  }

  /** The text of a number with its places filled; the number itself where there is none. */
  static getMessage(id: number | string, ...args: unknown[]): string {
    const text = LanguageManager.#find(id);
    return text ? StringUtil.replace2(text, args) : `${id}`;
  }

  /** The same without filling. */
  static getLang(id: number | string): string {
    return LanguageManager.#find(id) || `${id}`;
  }

  static toMessage(text: string | null | undefined, ...args: unknown[]): string {
    return StringUtil.replace2(text, args);
  }

  /** Back to the built-in texts, for tests. */
  static reset(): void {
    LanguageManager.langDict = {};
    LanguageManager.clientLangDict = { ...BUILT_IN };
    LanguageManager.isInit = false;
  }

  static #find(id: number | string): string | undefined {
    const text = LanguageManager.langDict[id] || LanguageManager.clientLangDict[id];
    if (!text && LanguageManager.isInit) {
      reportMistake(`The catalogue lacks the text ${id}: add it to the texts of the feature in local/features.`);
    }
    return text;
  }
}
