import { loader, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';
import { type DocumentId, documentUrl, isDocument, legalDocuments } from '#launch/legalDocuments';
import { OtherTips, type Tips } from './OtherTips';
import type { OverlayMask } from './OverlayMask';
import { LOST_TEXT, onRetryLink } from './retryLink';

declare global {
  /** Host pages with documents of their own show one and answer true. */
  var notice: ((document: string, userName: string, serverId: number) => unknown) | undefined;
}

/** The panel stands before a long text is laid out in it. */
const OPENING_MS = 200;

/** Shows the legal documents and the age tip: through the host, where it has them, else in a panel. */
export class DocumentReader {
  readonly #mask: OverlayMask;
  #panel?: OtherTips;
  /** What the panel shows. */
  #shown?: string;

  constructor(mask: OverlayMask) {
    this.#mask = mask;
  }

  showAgeTip(): void {
    const panel = this.#open('age');
    panel.dataProvider = { title: '适龄提示', content: panel.ageTips };
  }

  /** Takes the link of a text. One that leads to no document does nothing. */
  show(id: string): void {
    if (!isDocument(id)) return;
    const { name, key, sdk } = legalDocuments[id];
    if (globalThis.notice?.(key, GameParams.userName, GameParams.serverId) === true) return;
    if (inAppShell()) return void globalThis.callAppMethod?.('pfInfo', sdk);
    const text = loader.held(documentUrl(id), 'text');
    this.#open(id).dataProvider = { title: name, content: text || '加载中，请稍候...' };
    if (!text) timers.once(OPENING_MS, this, this.#load, [id]);
  }

  #open(shown: string): OtherTips {
    this.#panel ??= this.#makePanel();
    this.#shown = shown;
    this.#panel.dataProvider = null;
    this.#mask.show(this.#panel);
    return this.#panel;
  }

  #makePanel(): OtherTips {
    const panel = new OtherTips();
    panel.btnClose.clickHandler = () => this.#mask.close(panel);
    onRetryLink(panel.txtHtml, () => this.show(this.#shown!));
    return panel;
  }

  /** The player may be reading something else by the time it comes. */
  async #load(id: DocumentId): Promise<void> {
    const text = await loader.request(documentUrl(id), 'text');
    const tips: Tips = { content: text || LOST_TEXT };
    if (this.#shown === id) this.#panel!.dataProvider = tips;
  }
}
