import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { type Article, HelpConfig } from '../HelpConfig';
import type { HelpModule } from '../HelpModule';
import { articleElements } from './articleElements';
import { HelpTypeButton } from './HelpTypeButton';
import { HelpUI } from './ui/HelpUI';

/** The categories on the left, an article on the right. */
export class HelpView extends HelpUI {
  readonly _param = FunctionUIConst.UI_HELP;
  categories: HelpTypeButton[] = [];
  #article: Article | undefined;

  constructor(module: HelpModule) {
    super();
    this.title.skin = 'help/img_title.png';
    this.btn_jl.clickHandler = () => this.#article && module.onNewHelpGet_S(this.#article.listId);
    RedPointUtil.showRedOn(this.btn_jl, true);
    this.page.scrollHandler = () => this.#showMore();
    // Pictures without a size of their own make the page longer when they come.
    this.page.content.on('resize', this, this.#showMore);
  }

  /** Begins with the article that is named, else with the first. */
  showCategories(category?: number, listId?: number): void {
    for (const button of this.categories) button.destroy();
    this.categories = HelpConfig.getInstance().categories.map(articles =>
      this.column.addChild(new HelpTypeButton(articles)),
    );
    for (const button of this.categories) button.on('HelpTypeItem_CLICK', this, this.#select);
    const { articles = [] } =
      this.categories.find(button => button.articles[0]!.label === category) ?? this.categories[0] ?? {};
    this.#article = undefined;
    this.#select(articles.find(article => article.listId === listId) ?? articles[0]);
  }

  showUnread(): void {
    this.btn_jl.visible = !!this.#article && HelpConfig.getInstance().isUnread(this.#article);
    for (const button of this.categories) button.follow(this.#article);
  }

  #select(article: Article | undefined): void {
    if (article && article === this.#article) return;
    this.#article = article;
    for (const element of [...this.page.children]) element.destroy();
    for (const element of articleElements(article?.itemMsg)) this.page.addChild(element);
    this.page.scrollTo(0, 0);
    this.showUnread();
    this.#showMore();
  }

  #showMore(): void {
    const bar = this.page.vScrollBar;
    this.imgMore.visible = !!bar && bar.value < bar.max;
  }
}
