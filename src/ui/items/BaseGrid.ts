import { ResPath } from '#core/resources/ResPath';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import { Box, box, data, image, layout, plainUrl, textures } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { DragDropEvent } from '#ui/controls/DragDropEvent';
import { DragManager } from '#ui/controls/DragManager';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { filled } from '../controls/look';
import type { CellLayer } from './CellLayer';

/**
 * A picture in the middle of a ground, with effects on it. It can swing, be dragged and be dropped on.
 * Without a size of its own it is as large as its ground.
 */
export class BaseGrid extends layout(
  {},
  data<ItemGridVO | null | undefined>(),
  box('face', { ...filled, anchorX: 0.5, anchorY: 0.5 }, image('bg', filled), image('icon')),
) {
  /** How far it swings to each side, in degrees. */
  sway = 8;
  #effects?: Box;
  #effect?: MovieBitmap;
  #swings = false;
  #isDragged = false;
  #takesDrops = false;

  constructor() {
    super();
    this.bg.on('loaded', this, this.resized);
    this.icon.on('resize', this, this.resized);
  }

  /** The url of a picture in the atlas of equipment, "" when it is not there. */
  static getEquipUrl(url: string): string {
    const atlas = textures.atlas(ResPath.equipIcon);
    const frame = atlas ? atlas.prefix + plainUrl(url).split('/').pop() : '';
    return textures.find(frame) ? frame : '';
  }

  get bgVisible(): boolean {
    return this.bg.visible;
  }
  set bgVisible(value: boolean) {
    this.bg.visible = value;
  }

  get bgSkin(): string {
    return this.bg.skin;
  }
  set bgSkin(url: string) {
    this.bg.skin = url;
  }

  /** The picture. It is taken from the atlas of equipment when it is there. */
  get iconSkin(): string {
    return this.icon.skin;
  }
  set iconSkin(url: string) {
    this.icon.skin = BaseGrid.getEquipUrl(url) || url;
  }

  /** Loops an atlas over the picture; "" takes it away. */
  setEffSkin(url: string): void {
    this.#effect = this.loop(url, this.#effect);
  }

  /** Swings to both sides, to be noticed. */
  get rotationSwing(): boolean {
    return this.#swings;
  }
  set rotationSwing(value: boolean) {
    this.#swings = value;
    this.#swing();
  }

  /** Lets a panel draw the grounds of all its cells first, then their pictures, then their effects. */
  setLayers(bg?: CellLayer | null, icon?: CellLayer | null, eff?: CellLayer | null): void {
    bg?.draw(this.bg);
    icon?.draw(this.icon);
    eff?.draw(this.effects);
  }

  /** Whether what the cell shows can be dragged away. */
  get isDragEnable(): boolean {
    return this.#isDragged;
  }
  set isDragEnable(value: boolean) {
    if (value === this.#isDragged) return;
    this.#isDragged = value;
    this.off('press', this, this.#drag).off(DragDropEvent.DRAG_COMPLETE, this, this.onDragComplete);
    if (value) this.on('press', this, this.#drag).on(DragDropEvent.DRAG_COMPLETE, this, this.onDragComplete);
  }

  /** Whether things can be dropped on the cell. */
  get isDropEnable(): boolean {
    return this.#takesDrops;
  }
  set isDropEnable(value: boolean) {
    if (value === this.#takesDrops) return;
    this.#takesDrops = value;
    if (value) DragManager.instance.pushDropTarget(this);
    else DragManager.instance.removeDropTarget(this);
  }

  /** Holds what loops in the middle of the cell, just above the picture. */
  protected get effects(): Box {
    this.#effects ??= this.face.addChildAt(new Box(), this.face.indexOf(this.icon) + 1);
    return this.#effects;
  }

  /** Hook: what was dragged from here has been dropped. */
  protected onDragComplete(_event: DragDropEvent): void {}

  /** Loops an atlas there, with the movie that did so before, if any. */
  protected loop(url: string, movie?: MovieBitmap): MovieBitmap | undefined {
    if (!movie && !url) return undefined;
    const looping = movie ?? this.effects.addChild(Object.assign(new MovieBitmap(), { alignCenter: true }));
    looping.source = url;
    if (url && !looping.isPlaying) looping.play();
    return looping;
  }

  protected override measureWidth(): number {
    return this.bg.texture?.width ?? 0;
  }
  protected override measureHeight(): number {
    return this.bg.texture?.height ?? 0;
  }

  protected override fit(): void {
    super.fit();
    const { width, height, icon } = this;
    icon.move((width - icon.width) >> 1, (height - icon.height) >> 1);
    this.#effects?.move(width >> 1, height >> 1);
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#swing();
  }

  protected override destroyed(): void {
    super.destroyed();
    this.isDropEnable = false;
  }

  /** A cell that nobody sees rests. */
  #swing(): void {
    const effects = UIEffectManager.getInstance();
    if (this.#swings && this.onStage) effects.startRotationLeftRight(this.face, this.sway);
    else effects.stopRotationLeftRight(this.face);
  }

  #drag(): void {
    const record = this.dataSource;
    if (!record?.itemVO) return;
    const { comDragImage } = DragManager.instance;
    comDragImage.url = this.iconSkin;
    comDragImage.size(this.icon.width, this.icon.height);
    DragManager.instance.doDrag(this, comDragImage, record);
  }
}
