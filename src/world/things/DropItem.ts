/*
 * Shows a dropped item as two separate nodes: the thing itself, which carries the name and is
 * sorted among the actors, and `dropIcon`, which holds picture and shine on the floor layer.
 * `init` reads the record, `setBG` then requests the icon, and `onFlyDropItem` must follow, since
 * it alone puts `dropIcon` on the floor. Flight or not, `#land` lays out the name and sends
 * DROP_COMPLETE. `removeFromScene` cancels icon and flight, and `renew` clears the rest before the
 * object is pooled.
 */
import type { LoadItem } from '#core/resources/LoadItem';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import { tweenTo } from '#core/tween/tweenTo';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SettingManager } from '#data/SettingManager';
import { DisplayNode, eases, Label, Picture, textures } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { restoreLooks } from '#ui/animation/restoreLooks';
import { LiveThing } from './LiveThing';
import type { ThingMap } from './ThingMap';

const HEIGHT = 56;
const HOP = 100;
const NAME_LOOK = { width: 110, fontSize: 14, align: 'center', stroke: 1, strokeColor: '#000000' } as const;
const BURST = 'res/animation/dropEquipBao.json';

/** An item that lies on the ground. Its picture is under the actors; its name stands among them. */
export class DropItem extends LiveThing {
  static override readonly classType = 'com.scene.sceneElement.DropItem';
  static readonly iconScale = 0.6;

  /** All that is seen of the item. It flies over the floor, while `dropBody` in it rises and falls. */
  readonly dropIcon = new DisplayNode();
  readonly dropBody = this.dropIcon.addChild(new DisplayNode());
  /**
   * Added before `dropImg`, so the shine is drawn behind the picture.
   */
  readonly effectBitmap = this.dropBody.addChild(new MovieBitmap());
  readonly dropImg = this.dropBody.addChild(new Picture());
  readonly nameUI = this.addChild(Object.assign(new Label(), NAME_LOOK, { visible: false }));

  /** The name of its picture, and that picture's address. */
  resId: number | string = 0;
  url = '';
  /** How richly it shines; 0 not at all. */
  quality = 0;
  /**
   * While true, `updateDisplayList` returns early and the name stays hidden.
   */
  isFly = false;

  protected override readonly poolLimit = 10;
  #effectVisible = true;

  /**
   * `renew` puts `hasName` back to false and `bodyHeight` to 90, so both must be set at each use.
   */
  override init(record: LiveThingVO): void {
    super.init(record);
    this.hasName = true;
    this.resId = record.clothId;
    this.bodyHeight = HEIGHT;
  }

  /**
   * Overriding the setter alone would hide the inherited getter, so both stand here.
   */
  override get visible(): boolean {
    return super.visible;
  }
  /**
   * `dropIcon` is no child of this node and has to be switched along with it.
   */
  override set visible(value: boolean) {
    super.visible = this.dropIcon.visible = value;
  }

  override setVisible(visible: boolean): void {
    super.setVisible(visible);
    this.invalidateDisplayList();
  }

  /**
   * `resId` and `quality` are read here; a `quality` set later shows only once `effectVisible` is
   * assigned.
   */
  override setBG(map: ThingMap): void {
    super.setBG(map);
    this.dropImg.scale(DropItem.iconScale);
    this.setItemIcon(this.resId);
    this.#showEffect();
    map.elementLayer.addElement(this);
    map.elementLayer.addChild(this);
  }

  /**
   * One pixel up by default, so that a drop sorts behind a thing on the exact centre of the same
   * cell. `dropIcon` does not follow.
   */
  override setPos(tileX: number, tileY: number, offsetX = -1, offsetY = -1): void {
    super.setPos(tileX, tileY, offsetX, offsetY);
    this.invalidateDisplayList();
  }

  setItemIcon(id: number | string): void {
    // Must come before `url` changes, as the old address identifies the pending request.
    wqResManager.instance.removeEnd(this.url, this.onComlete, this);
    this.url = id && id !== '0' ? `res/icon/big/${id}.png` : '';
    if (this.url) wqResManager.instance.add(this.url, 'image', LoadPriority.IMAGE, this.onComlete, this);
  }

  onComlete({ url }: LoadItem): void {
    const { width, height } = textures.find(url)!;
    // Centres the scaled picture on the feet, its top at body height: a width of 100 gives x -30,
    // y -56.
    const corner = { x: Math.floor((-width * DropItem.iconScale) / 2), y: -this.bodyHeight };
    this.dropImg.move(corner.x, corner.y).skin = url;
    this.boundRect = { ...corner, width, height };
    this.invalidateDisplayList();
  }

  get effectUrl(): string {
    return this.quality > 0 ? `res/animation/dropEffect/drop${this.quality}.json` : '';
  }

  set effectVisible(value: boolean) {
    this.#effectVisible = value;
    this.#showEffect();
  }

  /** Flies out of the monster that has dropped it. Without one it lies there at once. */
  onFlyDropItem(source?: LiveThing): void {
    const { dropIcon, dropBody } = this;
    const from = source ?? this;
    this.#stopFlight();
    this.nameUI.visible = false;
    this.floorLayer?.addChild(dropIcon.move(from.pixx, from.pixy));
    if (!source) {
      this.#land();
      return;
    }
    const { digQuick, autoDig } = SettingManager;
    const { easeIn, easeOut } = eases.Circ;
    const isQuick = digQuick && autoDig;
    // Rise and fall together (500 ms, or 220 when quick) are shorter than the glide of 600 or 250,
    // so landing hangs on the glide.
    const fall = () => tweenTo(dropBody, digQuick ? 110 : 250, { y: 0 }, { ease: easeIn });
    this.isFly = true;
    // From a source 90 high the body starts at -45, rises to -145 and falls to 0.
    dropBody.y = Math.floor(-source.bodyHeight / 2);
    tweenTo(dropIcon, isQuick ? 250 : 600, { x: this.pixx, y: this.pixy }, { ease: easeOut, done: () => this.#land() });
    tweenTo(dropBody, isQuick ? 110 : 250, { y: dropBody.y - HOP }, { ease: easeOut, done: fall });
  }

  /** Bursts, as equipment does that is broken up. The burst outlasts the drop. */
  onBaozhaEff(): void {
    const { topLayer } = this;
    if (!topLayer) return;
    // Half the drawn height, which puts the burst on the picture's middle; without a texture, 30
    // gives 9.
    const half = Math.floor(((this.dropImg.texture?.height ?? 30) * DropItem.iconScale) / 2);
    const burst = Object.assign(new MovieBitmap(), { alignCenter: true, rateGapTime: 50 });
    burst.completeCallBack = burst.destroy;
    burst.completeCaller = burst;
    burst.on('complete', burst, () => burst.totalFrame || burst.destroy());
    topLayer.addChildAt(burst, 0).move(this.pixx, this.pixy - this.bodyHeight + half);
    burst.play(1);
    burst.loadAtlas(BURST);
  }

  override updateDisplayList(): void {
    const { nameUI, nameTxt } = this;
    if (!this.liveVO || this.isFly || !nameTxt) return;
    nameUI.visible = this.getVisible() && this.alwaysShowName;
    nameUI.text = nameTxt.text;
    nameUI.color = nameTxt.color;
    nameUI.move(-(nameUI.width >> 1), -this.bodyHeight - nameUI.height);
  }

  override removeFromScene(): void {
    // Needs `bg` to find the lists, hence `clearBG` comes last.
    super.removeFromScene();
    this.#stopFlight();
    this.setItemIcon(0);
    this.dropImg.skin = '';
    this.effectBitmap.source = '';
    this.nameUI.visible = false;
    this.clearBG();
  }

  protected override renew(): void {
    super.renew();
    // Set on the field, since the setter would load the effect again.
    this.#effectVisible = true;
    this.quality = 0;
    this.effectBitmap.dispose();
    TweenMove.kill(this.dropIcon);
    restoreLooks(this.dropIcon);
  }

  #showEffect(): void {
    const { effectBitmap } = this;
    const url = this.#effectVisible ? this.effectUrl : '';
    effectBitmap.alignCenter = true;
    effectBitmap.loadAtlas(url, LoadPriority.MAP_EFFECT);
    if (url) effectBitmap.play();
  }

  #land(): void {
    // Must precede the layout, which does nothing during flight.
    this.isFly = false;
    this.updateDisplayList();
    DispatchManager.dispatchEventN(ModuleCommand.DROP_COMPLETE, this);
  }

  #stopFlight(): void {
    TweenMin.kill(this.dropIcon);
    TweenMin.kill(this.dropBody);
    this.dropBody.y = 0;
    this.isFly = false;
  }
}
