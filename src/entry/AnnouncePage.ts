import { escapeMarkup } from '#engine';
import { LoginServer } from '#launch/LoginServer';
import { followCode } from './lateCode';
import { LOST_TEXT, onRetryLink } from './retryLink';
import { AnnouncePageUI } from './ui/AnnouncePageUI';

/** What the login server announces. Its content is HTML, as editors write it. */
export interface Notice {
  readonly title?: string;
  readonly content?: string;
}

const WELCOME = "<p align='center'>欢迎来到武侠世界！</p>";
const LOADING = "<p align='center'>加载中，请稍候...</p>";

/** Shows the notice to all players, fetched anew each time. Raises "close". */
export class AnnouncePage extends AnnouncePageUI {
  #hasNotice = false;

  constructor() {
    super();
    this.btnClose.clickHandler = () => this.raise('close', this);
    onRetryLink(this.txtInfo, () => this.onSelectChange());
    this.on('enter', this, this.onSelectChange);
  }

  /** Without content there is a welcome. */
  set dataProvider(notice: Notice | null) {
    this.#hasNotice = true;
    if (notice?.content) void this.#showHtml(String(notice.content));
    else this.#show(WELCOME);
    if (notice?.title) this.txtTitle.text = notice.title;
  }

  /** Asks for one of the server's notices. */
  onSelectChange(index = 0): void {
    // The notice that was read last is no worse to look at.
    if (!this.#hasNotice) this.#show(LOADING);
    LoginServer.gameNotice(index + 1, {
      onReply: text => this.#read(text),
      onFail: () => this.#hasNotice || this.#show(LOST_TEXT),
    });
  }

  #read(text: string): void {
    try {
      this.dataProvider = text ? JSON.parse(text) : null;
    } catch (fault) {
      console.warn(fault);
      this.#hasNotice = false;
      this.#show('[gameNotice请求公告返回出错]');
    }
  }

  /** The reader of HTML comes with the first notice: nothing else on the login page needs it. */
  async #showHtml(html: string): Promise<void> {
    const read = await followCode(import('#engine/text/tidyHtml')).then(
      ({ tidyHtml }) => tidyHtml,
      () => escapeMarkup,
    );
    this.#show(read(html));
  }

  #show(markup: string): void {
    this.txtPanel.stopScroll();
    this.txtPanel.scrollTo(0, 0);
    this.txtInfo.text = markup;
  }
}
