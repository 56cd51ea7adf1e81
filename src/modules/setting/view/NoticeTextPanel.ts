import { loader, timers } from '#engine';
import { tidyHtml } from '#engine/text/tidyHtml';
import { LoginServer } from '#launch/LoginServer';
import { type DocumentId, documentUrl } from '#launch/legalDocuments';
import { isRecord } from '#platform/readRecord';
import { bringUp } from '#ui/layers/bringUp';
import { UserAgreementPanelUI } from './ui/UserAgreementPanelUI';

const TITLES = {
  notice: '公告',
  service: '用户协议',
  privacy: '隐私政策',
  children: '儿童隐私保护政策',
  infouse: '个人信息收集使用清单',
  infoshare: '个人信息第三方共享清单',
} as const;

/** The server's notice, or a legal document. */
export type Reading = keyof typeof TITLES;

const WELCOME = "<p align='center'>欢迎来到武侠世界！</p>";
const LOADING = '加载中，请稍候...';
const FAILED = '加载失败，请稍后再试';
/** The panel comes up first: a long text takes its time. */
const LOAD_AFTER_MS = 200;

/** Shows a long text, which it fetches itself. */
export class NoticeTextPanel extends UserAgreementPanelUI {
  readonly #documents = new Map<DocumentId, string>();
  /** What arrives for another one has come too late. */
  #reading: Reading | undefined;

  constructor() {
    super();
    this.on('leave', this, () => timers.clear(this));
  }

  showInfo(reading: Reading): void {
    this.#reading = reading;
    timers.clear(this);
    bringUp(this);
    this.lblTitle.text = TITLES[reading];
    this.#showPlain(LOADING);
    if (reading === 'notice') {
      const onFail = () => this.#reading === reading && this.#showPlain(FAILED);
      LoginServer.gameNotice(1, { onReply: text => this.#showNotice(text), onFail });
    } else this.#showDocument(reading);
  }

  #showNotice(reply: string): void {
    if (this.#reading !== 'notice') return;
    try {
      const notice: unknown = JSON.parse(reply);
      const { title, content } = isRecord(notice) ? notice : {};
      if (title) this.lblTitle.text = `${title}`;
      this.#showMarkup(content ? tidyHtml(`${content}`) : WELCOME);
    } catch (fault) {
      console.warn(`${(fault as Error).message}[gameNotice请求公告返回出错]`);
      this.#showPlain(FAILED);
    }
  }

  #showDocument(id: DocumentId): void {
    const text = this.#documents.get(id);
    this.#showText(text ?? LOADING);
    if (!text) timers.once(LOAD_AFTER_MS, this, this.#load, [id]);
  }

  async #load(id: DocumentId): Promise<void> {
    const text = await loader.request(documentUrl(id), 'text');
    if (text) this.#documents.set(id, text);
    if (this.#reading === id) this.#showText(text || FAILED);
  }

  #showText(text: string): void {
    if (text.includes('<br/>')) this.#showMarkup(text);
    else this.#showPlain(text);
  }

  /** What is no proper markup can still be read. */
  #showMarkup(text: string): void {
    this.#showPlain('');
    try {
      Object.assign(this.txtHtml, { text, scrollTop: 0, visible: true });
    } catch {
      this.#showPlain(text);
    }
  }

  #showPlain(text: string): void {
    Object.assign(this.txtHtml, { text: '', visible: false });
    Object.assign(this.txtPlain, { text, scrollTop: 0 });
  }
}
