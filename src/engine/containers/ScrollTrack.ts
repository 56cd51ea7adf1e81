/*
 * Shows a scroll bar's position as a thumb on a track and lets the pointer set it. A change of the
 * bar runs follow, which sizes and places the thumb; a press or move writes the bar's value, and
 * the resulting change brings the thumb along. The position is kept in the bar alone.
 */
import type { Texture } from 'pixi.js';
import { companionSkin } from '../controls/companionSkin';
import { Picture } from '../controls/Picture';
import { Skinned } from '../controls/Skinned';
import { DOWN } from '../display/axis';
import type { SizeGrid } from '../display/Plate';
import { type PointerInfo, pointer } from '../display/Pointer';
import type { ScrollBar } from './ScrollBar';

const SHORTEST_THUMB = 30;

/** Round ends keep their shape when the picture is stretched. */
const roundEnds = (texture: Texture | null): SizeGrid =>
  texture ? Math.floor((Math.min(texture.width, texture.height) - 1) / 2) : 0;

/** Draws a scroll bar at the far edge of its box: the track "x.png" with the thumb "x$bar.png". */
export class ScrollTrack extends Skinned {
  static readonly skinParts = ['bar'];

  readonly #bar: ScrollBar;
  readonly #thumb = this.addChild(new Picture());

  constructor(bar: ScrollBar) {
    super();
    this.#bar = bar;
    // A press on the thumb thus has the track as its target, which scrollByPointer leaves alone
    // instead of dragging the content.
    this.#thumb.mouseEnabled = false;
    this.#thumb.on('loaded', this, this.#dressThumb);
    this.right = this.bottom = 0;
    if (bar.axis === DOWN) this.top = 0;
    else this.left = 0;
    bar.on('change', this, this.follow);
  }

  /**
   * Overriding only the setter would hide the inherited getter, and reading would give undefined.
   */
  override get skin(): string {
    return super.skin;
  }
  override set skin(value: string) {
    super.skin = value;
    this.#thumb.skin = companionSkin(value, 'bar');
  }

  /** Puts the thumb where the bar's value is. */
  follow(): void {
    const bar = this.#bar;
    const { place, size } = bar.axis;
    const { max, room } = bar;
    this.visible = max > 0;
    if (!max) return;
    // With a room of 200 and a length of 500 the thumb is 80 long; at value 150 of 300 it stands
    // at 120 * 0.5 = 60.
    this.#thumb[size] = Math.min(Math.max((room * room) / bar.length, SHORTEST_THUMB), room);
    this.#thumb[place] = (room - this.#thumb[size]) * (bar.value / max);
  }

  protected override skinChanged(): void {
    this.sizeGrid = roundEnds(this.skinTexture);
    super.skinChanged();
  }

  protected override pointed(event: PointerInfo): void {
    if (event.type !== 'press') return;
    pointer.on('move', this, this.#followPointer).once('release', this, this.#letGo);
    this.#followPointer();
  }

  /**
   * The pointer outlives the track, so a drag under way must not keep calling it.
   */
  protected override destroyed(): void {
    super.destroyed();
    pointer.offCaller(this);
  }

  #dressThumb(): void {
    this.#thumb.sizeGrid = roundEnds(this.#thumb.texture);
  }

  /**
   * Centres the thumb on the pointer: at 100 on a track of 200 with a thumb of 80, the share is 60
   * / 120 = 0.5. Shares outside 0 to 1 are clamped by the bar, and the divisor of at least 1
   * covers a thumb as long as its track.
   */
  #followPointer(): void {
    const { place, size } = this.#bar.axis;
    const thumb = this.#thumb[size];
    const share = (this.fromStage(pointer)[place] - thumb / 2) / Math.max(this[size] - thumb, 1);
    this.#bar.value = share * this.#bar.max;
  }

  #letGo(): void {
    pointer.off('move', this, this.#followPointer);
  }
}
