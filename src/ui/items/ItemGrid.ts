import type { Texture } from 'pixi.js';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagType } from '#data/bag/BagType';
import { ItemConfig, type ItemText } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { ItemVO } from '#data/items/ItemVO';
import { type Handler, stage, textDefaults, textures } from '#engine';
import type { Part, PropsVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { MovieBitmap } from '#ui/animation/MovieBitmap';
import type { DragDropEvent } from '#ui/controls/DragDropEvent';
import type { RedDot } from '#ui/controls/RedDot';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FontImage } from '#ui/text/FontImage';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';
import { BaseGrid } from './BaseGrid';
import type { CellLayer } from './CellLayer';
import { CellMarks } from './CellMarks';
import { cellDigits } from './cellDigits';
import { isBound, isLit, isSoldOut, opensPanel } from './cellRules';
import { glowOf, groundOf, PLAIN_GROUND } from './cellSkins';
import { cornerLevelText, countText, nameText, tipOf } from './cellTexts';
import { dropItem } from './dropItem';

/** An item, a stack as the server sends it, an item list of a table (its first item), or nothing. */
export type ItemLike = ItemVO | Part<PropsVO> | ItemText;

/** How a cell shows an item: fields of its record, and whether it is ticked off. */
export type CellLook = Partial<Omit<ItemGridVO, 'itemVO' | 'dispose'>> & { readonly ticked?: boolean };

function itemOf(source: ItemLike): ItemVO | undefined {
  if (!source) return undefined;
  if (source instanceof ItemVO) return source;
  const config = ItemConfig.getInstance();
  const item = typeof source === 'object' ? config.getItemVoByPropsVO(source) : config.getItemVoByStr(source);
  return item?.bigType ? item : undefined;
}

const FULL_SIZE = 98;
const SHADE = 0x808080;
const LEAST_COUNT_SCALE = 0.8;
const COUNT_MARGIN = 2;
const ICON_MARGIN = 12;
const NAME_GAP = 4;
/** Names as long as most are stand still in every size of cell. */
const USUAL_NAME_LENGTH = 4;
const DOT_FROM_RIGHT = 12;
const DOT_FROM_TOP = 13;
/** The `type` of cells whose pictures have no effect. */
const WITHOUT_EFFECT = 3;
/** The `iconDisplay` of items that have no picture. */
const HIDDEN = 1;

/** The cell in which every window shows items: what it shows, and how, is said by an `ItemGridVO`. */
export class ItemGrid extends BaseGrid {
  /** Side lengths by the `type` of the record. */
  static readonly SIZE: Readonly<Record<number, number>> = { 1: 98, 2: 84, 3: 80, 4: 64, 5: 32, 6: 75, 7: 40, 8: 94 };

  showCount = true;
  /** The item's `para` stands under the cell. */
  showName = false;
  /** The name stands on a dark ground. */
  onDark = false;
  /** A tick lies on the item. */
  showGou = false;
  /** Grey cells take no clicks. Without it that is left to the owner of the cell. */
  mouseAbled = true;
  /** The count or level in the corner. */
  readonly rbLab = new FontImage();

  readonly #marks = this.face.addChild(new CellMarks());
  /** Why the cell is dark. */
  readonly #shades = new Set<string>();
  #name?: MHTMLDivElement;
  #glow?: MovieBitmap;
  #dot?: RedDot;
  #tip: Handler | string | undefined;
  #opensTip = true;

  constructor() {
    super();
    Object.assign(this.#marks, { left: 0, right: 0, top: 0, bottom: 0 }).addChild(this.rbLab);
    const gaps = { gap: -13, numGap: -18, pointGap: -18 };
    Object.assign(this.rbLab, { ...cellDigits, ...gaps, align: 'right', right: COUNT_MARGIN, bottom: 3 });
  }

  /** How large the marks are drawn. */
  get scaleXy(): number {
    return this.#marks.markScale;
  }

  /** The line under the cell. */
  get htmlName(): MHTMLDivElement {
    if (!this.#name) {
      this.#name = this.addChild(new MHTMLDivElement());
      Object.assign(this.#name, { align: 'center' });
      this.#placeName();
    }
    return this.#name;
  }

  /** Whether a click opens the item's tooltip. */
  get showClickTip(): boolean {
    return this.#opensTip;
  }
  set showClickTip(value: boolean) {
    this.#opensTip = value;
    this.tooltip = value ? this.#tip : null;
  }

  /** Hides all but the picture and its effect. */
  get onlyShowIcon(): boolean {
    return !this.#marks.visible;
  }
  set onlyShowIcon(value: boolean) {
    this.bgVisible = this.#marks.visible = !value;
  }

  /** Shows an item, or without one an empty cell: `showItem(reward, { type: 2, ticked })`. */
  showItem(item: ItemLike, { ticked = false, ...look }: CellLook = {}): void {
    const { num, showName = false } = look;
    const record = Object.assign(
      new ItemGridVO(),
      { showItemLock: false, ...look, showName },
      { itemVO: itemOf(item) },
    );
    if (num !== undefined) record.num = num;
    this.showName = showName;
    this.showGou = ticked;
    this.dataSource = record;
  }

  /** Shows the record again. */
  refresh(): void {
    this.onData();
  }

  /** Empties the record, and the cell with it. */
  dispose(): void {
    this.dataSource?.dispose();
    this.refresh();
  }

  setNumTxtVisible(visible: boolean): void {
    this.showCount = visible;
    this.rbLab.visible = visible && this.rbLab.text !== '';
  }

  /** Writes something else in place of the count. */
  rightBottomText(text: string): void {
    this.rbLab.text = text;
    this.rbLab.visible = text !== '';
    // Long numbers would reach into the cell beside.
    const room = (this.width - 2 * COUNT_MARGIN) / (this.rbLab.width || 1);
    this.rbLab.scale(Math.min(Math.max(this.scaleXy, LEAST_COUNT_SCALE), room));
  }

  /** Lays a lock on the cell and, unless told otherwise, darkens it. */
  addLock(texture: Texture | null = null, cover = true): void {
    if (this.#marks.isLocked) return;
    this.#marks.addLock(texture);
    this.#darken('lock', cover);
  }

  removeLock(): void {
    this.#marks.removeLock();
    this.#darken('lock', false);
  }

  /** To be called after a change of `showGou`. */
  createGou(): void {
    const isTicked = this.showGou && !!this.dataSource?.itemVO;
    this.#marks.showTick(isTicked);
    this.#darken('tick', isTicked);
  }

  /** Writes the level in place of the count, when there is one. */
  createEquipLev(): void {
    const level = this.dataSource && cornerLevelText(this.dataSource);
    if (level) this.rightBottomText(level);
  }

  /** Shows the mark in the upper left corner. */
  createLoginIcon(): void {
    const record = this.dataSource;
    if (record) this.#marks.showCorner('loginIcon', record);
  }

  /** Marks and names lie on the last layer. */
  override setLayers(
    bg?: CellLayer | null,
    icon?: CellLayer | null,
    eff?: CellLayer | null,
    txt?: CellLayer | null,
  ): void {
    super.setLayers(bg, icon, eff);
    txt?.draw(this.#marks);
    txt?.draw(this.htmlName);
  }

  protected override onData(): void {
    const record = this.dataSource;
    this.visible = !!record;
    this.#showTip(record);
    if (!record) return;
    this.#fitTo(record);
    if (record.itemVO) this.#showFilled(record, record.itemVO);
    else this.#showEmpty(record);
    this.#showCount(record);
    this.#marks.show(record);
    this.createGou();
    this.#showDot();
    this.refit();
  }

  protected override onDragComplete(event: DragDropEvent): void {
    dropItem(event);
  }

  /** Red points come from a pool, so a cell that nobody sees gives its own back. */
  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#showDot();
  }

  #fitTo({ type, gray }: ItemGridVO): void {
    const side = ItemGrid.SIZE[type] ?? FULL_SIZE;
    const scale = side / FULL_SIZE;
    this.size(side, side);
    this.#marks.markScale = scale;
    if (this.#name) this.#placeName();
    this.gray = gray;
    if (this.mouseAbled) this.mouseEnabled = !gray;
  }

  #placeName(): void {
    const side = this.width;
    this.htmlName.width = side;
    this.htmlName.fontSize = Math.min(textDefaults.size, Math.floor(side / USUAL_NAME_LENGTH));
    this.htmlName.y = side + Math.floor(NAME_GAP * this.scaleXy);
  }

  #showFilled(record: ItemGridVO, item: ItemVO): void {
    const isAttribute = item.bigType === ItemConfig.EXTRA_ATTR;
    const soldOut = isSoldOut(record);
    this.bgSkin = groundOf(record, item, this.width);
    this.#showIcon(record.url, isAttribute ? undefined : Math.floor(this.width - ICON_MARGIN * this.scaleXy));
    this.icon.visible = item.iconDisplay !== HIDDEN;
    this.#playEffects(soldOut || record.type === WITHOUT_EFFECT ? '' : record.effUrl, glowOf(item));
    this.#darken('soldOut', soldOut);
    this.removeLock();
    if (record.isShowBindLock && isBound(record)) this.addLock(textures.find('itemRes/img_lock.png'));
    if (!isAttribute && item.bigType !== ItemConfig.PET) this.#showName(item);
  }

  #showEmpty({ bgSkin, showItemLock, isFirstLock, url }: ItemGridVO): void {
    const lock = isFirstLock ? 'itemRes/img_jieLock.png' : 'itemRes/img_itemLock.png';
    this.bgSkin = bgSkin || PLAIN_GROUND;
    this.#showIcon(showItemLock ? lock : url);
    this.icon.visible = true;
    this.#playEffects('', '');
    this.#darken('soldOut', false);
    this.removeLock();
    this.#writeName('');
    RedPointUtil.removeRedFromUI(this);
  }

  /** A picture that could not be loaded is asked for again. */
  #showIcon(url: string, side?: number): void {
    if (!this.icon.loaded) this.iconSkin = '';
    this.iconSkin = url;
    this.icon.width = this.icon.height = side;
  }

  #playEffects(effect: string, glow: string): void {
    this.setEffSkin(effect);
    this.#glow = this.loop(glow, this.#glow);
    if (effect || glow) this.effects.scale(this.scaleXy);
  }

  /** Ground and picture are darkened themselves: a veil would not have their outline. */
  #darken(reason: string, isDark: boolean): void {
    if (isDark) this.#shades.add(reason);
    else this.#shades.delete(reason);
    this.bg.tint = this.icon.tint = this.#shades.size ? SHADE : 0xffffff;
  }

  #showName(item: ItemVO): void {
    this.#writeName(this.showName ? nameText(item) : '');
    if (!this.#name) return;
    if (item.quality > 0) ItemConfig.colorName(this.#name, item.quality, this.onDark);
    else Object.assign(this.#name, { color: textDefaults.color, stroke: 0 });
  }

  #writeName(name: string): void {
    if (name || this.#name) this.htmlName.text = name;
  }

  #showCount(record: ItemGridVO): void {
    this.rightBottomText(countText(record));
    if (!this.showCount) this.rbLab.visible = false;
    this.createEquipLev();
  }

  #showDot(): void {
    const record = this.dataSource;
    if (this.onStage && record && isLit(record)) {
      this.#dot ??= RedPointUtil.newRedIcon();
      this.#marks.addChild(this.#dot).move(this.width - DOT_FROM_RIGHT, DOT_FROM_TOP);
    } else if (this.#dot) {
      RedPointUtil.recycleRedIcon(this.#dot);
      this.#dot = undefined;
    }
  }

  #showTip(record: ItemGridVO | null | undefined): void {
    const item = record?.showTip ? record.itemVO : undefined;
    const hasPanel = opensPanel(item);
    if (!record?.itemVO) stage.raise('hideTip', this.#tip, this);
    this.#tip = item && tipOf(item);
    this.showClickTip = !hasPanel && !!record?.showClickTip && record.fromType !== BagType.STORAGE;
    this.off('click', this, this.#openPanel);
    if (hasPanel && record?.showClickTip) this.on('click', this, this.#openPanel);
  }

  #openPanel(): void {
    const item = this.dataSource?.itemVO;
    if (item) DispatchManager.dispatchEventN(ModuleCommand.PROP_PANEL_USE, item);
  }
}
