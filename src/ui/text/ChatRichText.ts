import { DispatchManager } from '#core/schedule/DispatchManager';
import { DisplayNode, HtmlText, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { MovieCmd } from '#ui/animation/MovieCmd';
import { EmoticonManager } from './EmoticonManager';

/** "#ff0000$" in front of a text colours it. */
const COLOR_PREFIX = /^(#[\da-f]{6})\$/i;

/** A line of chat: markup with moving emoticons and links. What a player wrote must be escaped before it comes here. */
export class ChatRichText extends DisplayNode {
  readonly htmlDivElement = this.addChild(new HtmlText());
  /** Clicks on links are passed on. */
  mouseAbled = true;
  /** Its number in the list of the chat. */
  position = 0;
  readonly faceList: MovieCmd[] = [];
  #color = '#2d3f48';

  constructor() {
    super();
    const outline = { stroke: GameParams.conch ? 0 : 1, strokeColor: '#000000' };
    Object.assign(this.htmlDivElement, { color: this.#color, leading: 6, fontSize: 14, wordWrap: true, ...outline });
    this.htmlDivElement.on('link', this, this.#followLink);
  }

  /** Where the lines are broken. */
  override get width(): number {
    return this.htmlDivElement.width;
  }
  override set width(value: number) {
    this.htmlDivElement.width = super.width = value;
  }

  set color(value: string) {
    this.htmlDivElement.color = this.#color = value;
  }
  set fontSize(value: number) {
    this.htmlDivElement.fontSize = value;
  }
  set leading(value: number) {
    this.htmlDivElement.leading = value;
  }

  set htmlText(text: string) {
    this.#clear();
    if (!text) return;
    const [prefix = '', color = this.#color] = COLOR_PREFIX.exec(text) ?? [];
    this.htmlDivElement.color = color;
    try {
      this.htmlDivElement.text = EmoticonManager.withPictures(text.slice(prefix.length));
      timers.frameOnce(1, this, this.#animate);
    } catch {
      console.warn(`html格式错误：${text}`);
    }
  }

  /** Emoticons that rest keep their picture. */
  set moviePlay(plays: boolean) {
    for (const face of this.faceList) {
      if (plays) face.play();
      else face.gotoAndStop(face.currentIndex);
    }
  }

  protected override measureHeight(): number {
    return this.htmlDivElement.y + this.htmlDivElement.textHeight;
  }

  protected override destroyed(): void {
    super.destroyed();
    this.#releaseFaces();
  }

  #clear(): void {
    this.#releaseFaces();
    this.htmlDivElement.text = '';
  }

  #releaseFaces(): void {
    timers.clear(this, this.#animate);
    for (const face of this.faceList.splice(0)) EmoticonManager.getInstance().dispose(face);
  }

  #animate(): void {
    const emoticons = EmoticonManager.getInstance();
    this.faceList.push(...this.htmlDivElement.pictures.flatMap(picture => emoticons.getMovieFace(picture) ?? []));
    if (this.displayed) this.moviePlay = true;
  }

  #followLink(href: string): void {
    if (this.mouseAbled) DispatchManager.dispatchEventN(ModuleCommand.SHOW_CHAT_LINK, href, this);
  }
}
