import { Button, VBox } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { type Article, HelpConfig } from '../HelpConfig';

const HEAD = {
  skin: 'common/tab_plus1.png',
  stateNum: 2,
  width: 178,
  height: 52,
  labelSize: 24,
  labelColors: '#cfe0da,#fff4cf',
  labelPadding: '0,10,0,10',
};
const ENTRY = {
  skin: 'help/btn_item.png',
  stateNum: 1,
  x: 6,
  width: 166,
  height: 45,
  labelSize: 21,
  labelPadding: '0,8,0,8',
};
const INK = '#2d3f48';
const CHOSEN = '#b5541c';

/** A category, with its articles below it while it is the chosen one. Raises "HelpTypeItem_CLICK" with an article. */
export class HelpTypeButton extends VBox {
  readonly head = this.addChild(Object.assign(new Button(), HEAD));
  readonly entries: ReadonlyMap<Article, Button>;

  constructor(readonly articles: readonly Article[]) {
    super();
    this.space = 2;
    this.head.label = articles[0]!.labelName;
    this.head.clickHandler = () =>
      this.entries.get(articles[0]!)!.parent || this.raise('HelpTypeItem_CLICK', articles[0]);
    this.entries = new Map(articles.map(article => [article, this.#entryFor(article)]));
  }

  /** It is open while the article on show is one of its own. */
  follow(shown: Article | undefined): void {
    const config = HelpConfig.getInstance();
    this.head.selected = !!shown && this.entries.has(shown);
    RedPointUtil.showRedOn(
      this.head,
      this.articles.some(article => config.isUnread(article)),
    );
    for (const [article, entry] of this.entries) {
      if (this.head.selected) this.addChild(entry);
      else entry.removeSelf();
      entry.labelColors = article === shown ? CHOSEN : INK;
      RedPointUtil.showRedOn(entry, config.isUnread(article));
    }
  }

  #entryFor(article: Article): Button {
    const entry = Object.assign(new Button(), ENTRY, { label: article.listSecId });
    entry.clickHandler = () => this.raise('HelpTypeItem_CLICK', article);
    return entry;
  }
}
