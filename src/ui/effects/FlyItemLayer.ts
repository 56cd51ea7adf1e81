import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMove } from '#core/tween/TweenMove';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemVO } from '#data/items/ItemVO';
import { type Callback, type DisplayNode, type DrawCommand, loader, runCallback, stage, textures } from '#engine';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { LayerManager } from '#ui/layers/LayerManager';

/** In pixels of the stage. */
interface Place {
  readonly x: number;
  readonly y: number;
}

export interface ItemFlightOptions {
  /** Before they start, in ms. */
  delay?: number;
  /** How long each stays at the end of its way, in ms. */
  stay?: number;
  /** Run once, when all have gone, or after three seconds. */
  end?: Callback;
  /** They fly behind the windows, right above the scene. */
  behindWindows?: boolean;
}

/** Pictures on their way together. */
interface Flight {
  left: number;
  end: Callback;
}

const FLIGHT_MS = 1000;
const LONGEST_MS = 3000;
const ITEM_GAP = 90;

const isPlace = (start: unknown): start is Place => typeof (start as Place | undefined)?.x === 'number';

/** Where each of some pictures starts: at its own place, or all at one, or in the middle of the stage. */
function startsOf(start: Place | readonly Place[] | null | undefined, count: number): readonly Place[] {
  if (Array.isArray(start) && start.length === count && isPlace(start[0])) return start;
  const isGiven = isPlace(start) && start.x > 0 && start.y > 0;
  const place = isGiven ? start : { x: stage.width >> 1, y: stage.height >> 1 };
  return Array.from({ length: count }, () => place);
}

function finish(flight: Flight): void {
  const { end } = flight;
  flight.end = null;
  runCallback(end);
}

/** Pictures of items that fly over the screen, mostly to the bag. */
export class FlyItemLayer extends DrawPoolLayer {
  /** Where the bag is. The main screen knows better when it is there. */
  bagPlace = (): Place => ({ x: stage.width / 2 - 331, y: stage.height - 40 });

  /** Has the pictures of items fly from the middle of the screen, or from a place for each, to the bag. */
  showItemToBag(items: string | readonly number[] | readonly ItemVO[], starts?: readonly Place[]): void {
    const flying = this.#itemsOf(items);
    const row = flying.map((_, i) => {
      return { x: ((stage.width - ITEM_GAP * flying.length) >> 1) + ITEM_GAP * i, y: stage.height >> 1 };
    });
    const urls = flying.map(({ icon }) => `res/icon/big/${icon}.png`);
    this.showItems(urls, starts ?? row, this.bagPlace());
  }

  /** Has pictures fly to a place. */
  showItems(
    urls: readonly string[],
    start: Place | readonly Place[] | null | undefined,
    target: Place,
    { delay = 0, stay = 0, end = null, behindWindows = false }: ItemFlightOptions = {},
  ): void {
    stage.addChildAt(this, behindWindows ? stage.indexOf(LayerManager.scene as DisplayNode) + 1 : stage.numChildren);
    const flight: Flight = { left: urls.length, end };
    const starts = startsOf(start, urls.length);
    const { x, y } = this.fromStage(target);
    urls.forEach((url, i) => {
      const arrived = () => this.#after(stay, () => this.#land(picture, flight));
      const picture = this.#draw(url, this.fromStage(starts[i]!));
      TweenMove.to(picture, FLIGHT_MS, Object.assign(TweenMove.newTweenVO(x, y), { delay, onComplete: arrived }));
    });
    if (end) this.#after(LONGEST_MS, () => finish(flight));
  }

  #itemsOf(items: string | readonly number[] | readonly ItemVO[]): readonly ItemVO[] {
    if (typeof items === 'object' && items[0] instanceof ItemVO) return items as readonly ItemVO[];
    const text = typeof items === 'object' ? items.join('|') : items;
    return ItemConfig.getInstance().getItemVoList(text) ?? [];
  }

  #draw(url: string, { x, y }: Place): DrawCommand {
    const picture = this.getCmd(undefined, -1, textures.find(url));
    picture.anchor.set(0.5);
    picture.position.set(x, y);
    if (!textures.find(url) && !loader.lost.rests(url)) this.#load(url, picture);
    return picture;
  }

  #load(url: string, picture: DrawCommand): void {
    const show = () => {
      const texture = textures.find(url);
      if (texture) picture.texture = texture;
      else DebugAlert.alert_message(catalogText(3212) + url);
    };
    wqResManager.instance.add(url, 'image', LoadPriority.IMAGE, show, picture, null, -1, null, show);
  }

  #after(ms: number, call: () => void): void {
    if (ms) TimerManager.setTimeout(call, this, ms, IdGenerator.newTimeOutId());
    else call();
  }

  #land(picture: DrawCommand, flight: Flight): void {
    this.recoverCmd('default', picture);
    flight.left--;
    if (!flight.left) finish(flight);
  }
}
