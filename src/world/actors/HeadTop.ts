import type { Texture } from 'pixi.js';
import type { Point } from '#core/objects/MathUtil';
import { TimerManager } from '#core/schedule/TimerManager';
import type { DisplayNode } from '#engine';
import { GameParams } from '#launch/GameParams';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { MovieCmd } from '#ui/animation/MovieCmd';
import { BubbleRichText } from '#ui/text/BubbleRichText';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';
import { DrawKey } from '#world/things/DrawKey';
import type { LiveThing } from '#world/things/LiveThing';
import type { ThingMap } from '#world/things/ThingMap';
import { HeadHealth } from './HeadHealth';
import { HeadIcons } from './HeadIcons';
import { type BadgeNumber, NumberBadge } from './NumberBadge';

/** What each kind of actor decides for itself. */
export interface HeadLook {
  /** The lines of the label, as markup. */
  readonly lines: readonly string[];
  readonly showsBar: boolean;
  /** Those left and right of the bar. */
  readonly showsIcons: boolean;
}

const LABEL = {
  width: 176,
  height: 20,
  fontSize: 14,
  strokeColor: '#000000',
  wordWrap: true,
  align: 'center',
  valign: 'top',
  leading: 6,
};
const BUBBLE = { width: 180, x: -5, skin: 'sceneRes/BubbleBg.png', grid: '13,10,28,50,0' };
const MISSION_FRAME_MS = 180;

/**
 * All that is seen over an actor's head, stacked upwards: bar, digits, title and name, badges, the mark of a mission.
 *
 * The parts are no children of the actor. They stand in layers of the map, so that those of all actors are drawn
 * together and above every body.
 */
export class HeadTop {
  readonly nameUI = Object.assign(new MHTMLDivElement(), LABEL, { stroke: GameParams.conch ? 1 : 2 });
  /** Stands at the head and holds bar, digits and icons. */
  readonly layer = new DrawPoolLayer();
  readonly health = new HeadHealth();
  titleText = '';
  chatTxt: BubbleRichText | undefined;
  numberBadge: NumberBadge | undefined;
  statueIcon: MovieCmd | undefined;

  readonly #prefixes = new HeadIcons(this.layer);
  readonly #suffixes = new HeadIcons(this.layer);
  readonly #emblems = new HeadIcons(this.layer);
  #movieLayer: DrawPoolLayer | undefined;
  #map: ThingMap | undefined;
  #visible = true;
  #infoVisible = true;
  /** Where the label begins, from the head. */
  #offsetHead = 0;

  constructor(private readonly actor: LiveThing) {}

  /** Stands at the head too, in a layer that takes clicks: holds the bubble, the mark of a mission and widgets. */
  get movieLayer(): DrawPoolLayer {
    if (!this.#movieLayer) {
      this.#movieLayer = Object.assign(new DrawPoolLayer(), { name: '_topMovieLayer', mouseThrough: true });
      this.#map?.mouseLayer.onDrawNode(DrawKey.Anim, this.#movieLayer, 0);
      this.#applyVisible();
      this.follow();
    }
    return this.#movieLayer;
  }

  enter(map: ThingMap): void {
    this.#map = map;
    map.headTopLayer.onDrawNode(DrawKey.LiveNameUI, this.nameUI, 0);
    map.headTopLayer.onDrawNode(DrawKey.HeadTopLayer, this.layer, 1);
    if (this.#movieLayer) map.mouseLayer.onDrawNode(DrawKey.Anim, this.#movieLayer, 0);
    this.statueIcon?.play();
    this.#applyVisible();
  }

  leave(): void {
    this.#map = undefined;
    this.statueIcon?.stop();
    for (const part of [this.nameUI, this.layer, this.#movieLayer]) part?.removeSelf();
  }

  set visible(value: boolean) {
    this.#visible = value;
    this.#applyVisible();
  }

  /** Whether what the movie layer holds is seen. */
  get infoVisible(): boolean {
    return this.#infoVisible;
  }
  set infoVisible(value: boolean) {
    this.#infoVisible = value;
    this.#applyVisible();
  }

  /** The actor has moved. */
  follow(): void {
    const { pixx, pixy, _headHeight, centerOffsetPx, centerOffsetPy } = this.actor;
    const x = pixx + centerOffsetPx;
    const y = pixy + _headHeight + centerOffsetPy;
    this.layer.move(x, y);
    this.nameUI.move(x - (LABEL.width >> 1), y + this.#offsetHead);
    this.#movieLayer?.move(pixx, pixy + _headHeight);
  }

  stack({ lines, showsBar, showsIcons }: HeadLook): void {
    const { nameUI, layer } = this;
    const { bar, digits } = this.health;
    let top = 0;
    const pile = (part: DisplayNode, gap = 0) => {
      if (part.parent !== layer) layer.addChild(part);
      part.y = top -= part.height + gap;
    };
    if (bar && showsBar) pile(bar);
    else bar?.removeSelf();
    if (digits) pile(digits, 3);
    this.#write(lines.join('<br/>'));
    this.#offsetHead = top -= nameUI.contextHeight;
    top -= 4;
    if (this.numberBadge) pile(this.numberBadge);
    for (const emblem of this.#emblems.inOrder) emblem.position.set(-(emblem.width >> 1), (top -= emblem.height));
    if (this.statueIcon) this.statueIcon.y = top - (this.statueIcon.height >> 1);
    this.#placeIcons(showsIcons);
    this.chatTxt?.move(BUBBLE.x, -this.chatTxt.height);
    this.follow();
  }

  /** An empty text takes the title off. */
  setTitleText(markup: string): void {
    this.titleText = markup;
    this.actor.invalidateDisplayList();
  }

  /** An icon left of the bar; the slots count outwards. Without a picture the slot is emptied. */
  setNamePrefix(picture: Texture | null, slot: number): void {
    this.#prefixes.set(slot, picture);
    this.actor.invalidateDisplayList();
  }

  setNameSuffix(picture: Texture | null, slot: number): void {
    this.#suffixes.set(slot, picture);
    this.actor.invalidateDisplayList();
  }

  /** A picture above the name. */
  setEmblem(picture: Texture | undefined): void {
    this.#emblems.set(0, picture);
    this.actor.invalidateDisplayList();
  }

  /** Where an icon is on the stage. Without it, where the bar is, or else the actor. */
  getNameFixPos(slot: number, isPrefix = true): Point {
    const part = (isPrefix ? this.#prefixes : this.#suffixes).get(slot) ?? this.health.bar;
    return part ? this.layer.toStage(part) : { x: this.actor.screenX, y: this.actor.screenY };
  }

  /** Without a picture the badge goes. */
  setNumberValue(picture?: Texture | null, number?: BadgeNumber): void {
    if (!picture) {
      this.numberBadge?.destroy();
      this.numberBadge = undefined;
    } else if (number) (this.numberBadge ??= new NumberBadge()).show(picture, number);
    this.actor.invalidateDisplayList();
  }

  /** The mark of a mission, by its number; 0 for none. */
  set npcStatue(mark: number) {
    this.statueFlag = mark > 0 ? `res/animation/mission/missionEff${mark}.json` : '';
  }

  /** The same by the address of its atlas. */
  get statueFlag(): string {
    return this.statueIcon?.url ?? '';
  }
  set statueFlag(url: string) {
    if (url === this.statueFlag) return;
    if (url) {
      this.statueIcon ??= this.#makeMissionMark();
      this.statueIcon.loadAtlas(url);
      this.statueIcon.play();
    } else {
      this.movieLayer.recoverCmd(DrawKey.Anim, this.statueIcon?.cmd);
      this.statueIcon?.dispose();
      this.statueIcon = undefined;
    }
  }

  get showChat(): boolean {
    return !!this.chatTxt?.parent;
  }

  /** Shows markup in a bubble for some ms. With `onClick`, a click ends it early. */
  sayContent(markup: string, ms = 5000, onHide?: () => void, onClick?: () => void): void {
    const bubble = this.movieLayer.addChild((this.chatTxt ??= this.#makeBubble()));
    bubble.htmlText = markup;
    bubble.off('click', this, this.#clickBubble);
    if (onClick) bubble.on('click', this, this.#clickBubble, [onClick, onHide]);
    TimerManager.setTimeout(this.onHideChat, this, ms, null, true).push(onHide);
    this.actor.invalidateDisplayList();
  }

  onHideChat(onHide?: () => void): void {
    TimerManager.clearTimeout(this.onHideChat, this);
    this.chatTxt?.removeSelf();
    onHide?.();
  }

  /** Empties it for the actor's next use. */
  clear(): void {
    this.leave();
    this.health.clear();
    for (const icons of [this.#prefixes, this.#suffixes, this.#emblems]) icons.clear();
    this.setNumberValue(null);
    this.onHideChat();
    this.statueFlag = this.titleText = this.nameUI.text = '';
    this.#movieLayer?.clearAll();
    this.#visible = this.#infoVisible = true;
  }

  #write(markup: string): void {
    const { nameUI } = this;
    const color = this.actor.nameTxt?.color;
    if (color && color !== nameUI.color) nameUI.color = color;
    if (markup !== nameUI.text) nameUI.text = markup;
  }

  /** They stand outside the wider of label and bar. */
  #placeIcons(shown: boolean): void {
    const { bar } = this.health;
    const { y = 0, width = 0, height = 0 } = bar ?? {};
    let right = Math.max(this.nameUI.contextWidth >> 1, width >> 1);
    let left = -right;
    for (const icon of this.#prefixes.inOrder) {
      icon.visible = shown;
      left -= icon.width;
      icon.position.set(left, y - icon.height);
    }
    for (const icon of this.#suffixes.inOrder) {
      icon.visible = shown;
      icon.position.set(right, y + ((height - icon.height) >> 1));
      right += icon.width;
    }
  }

  #applyVisible(): void {
    this.nameUI.visible = this.layer.visible = this.#visible;
    if (this.#movieLayer) this.#movieLayer.visible = this.#visible && this.#infoVisible;
  }

  #makeMissionMark(): MovieCmd {
    const mark = new MovieCmd(this.movieLayer.getCmd(DrawKey.Anim));
    mark.on('complete', this.actor, this.actor.invalidateDisplayList);
    return Object.assign(mark, { rateGapTime: MISSION_FRAME_MS, alignCenter: true });
  }

  #makeBubble(): BubbleRichText {
    const bubble = Object.assign(new BubbleRichText(), { width: BUBBLE.width });
    bubble.setPadding(8, 8, 8, 26);
    bubble.setBackGroundImage(BUBBLE.skin, BUBBLE.grid);
    return bubble;
  }

  #clickBubble(onClick: () => void, onHide: (() => void) | undefined): void {
    onClick();
    this.onHideChat(onHide);
  }
}
