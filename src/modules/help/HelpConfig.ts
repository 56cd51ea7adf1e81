import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';

/** A row of the table "newHandContent". */
export interface Article {
  /** Its category. */
  readonly label: number;
  readonly labelName: string;
  readonly listId: number;
  readonly listSecId: string;
  /** It is listed only while this function is open. */
  readonly systemId?: number;
  /** Its elements, joined by "=". The fields of each are joined by ";". */
  readonly itemMsg: string;
  readonly rewardId?: string;
}

/** The articles, and those for whose reading the player has been paid. */
export class HelpConfig {
  static getInstance(): HelpConfig {
    return single(HelpConfig);
  }

  readonly articles = ConfigManager.getJsonList<Article>('newHandContent').sort(
    (a, b) => a.label - b.label || a.listId - b.listId,
  );
  idList = new Set<number>();

  /** What is listed now, by category. */
  get categories(): Article[][] {
    const isListed = ({ systemId }: Article) => !systemId || FuncOpenManager.getInstance().checkFuncOpen(systemId);
    return [...groupBy(this.articles.filter(isListed), 'label').values()];
  }

  isUnread({ listId }: Article): boolean {
    return !this.idList.has(listId);
  }
}
