import { LiveThingType } from '#data/roles/LiveThingType';
import type { DisplayNode } from '#engine';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { LiveThing } from './LiveThing';
import type { ThingMap } from './ThingMap';

const backToFront = (a: LiveThing, b: LiveThing) => a.pixy - b.pixy || a.pixxf - b.pixxf;
const depthOf = (node: DisplayNode) => (node instanceof LiveThing ? node.pixy : node.y);

/** A layer of a map that knows the things on it by their keys. */
export class LiveThingLayer extends DrawPoolLayer {
  /** From back to front, once it is sorted. */
  readonly allLiveThing: LiveThing[] = [];
  readonly allLiveThingDict = new Map<string, LiveThing>();
  bgBmp: ThingMap | undefined;

  preInit(map: ThingMap): void {
    this.bgBmp = map;
  }

  /** A thing whose key is taken is left out. */
  addElement(thing: LiveThing): void {
    if (this.allLiveThingDict.has(thing.mParam)) return;
    if (!this.allLiveThing.includes(thing)) this.allLiveThing.push(thing);
    this.allLiveThingDict.set(thing.mParam, thing);
  }

  removeLiveThing(thing: LiveThing): void {
    const index = this.allLiveThing.indexOf(thing);
    if (index >= 0) this.allLiveThing.splice(index, 1);
    if (this.#knows(thing)) this.allLiveThingDict.delete(thing.mParam);
  }

  playerDic(key: string): LiveThing | undefined {
    return this.allLiveThingDict.get(key);
  }

  /** Of the things under the pointer that with the highest `liveType`, and of those the foremost. */
  getHitTestObject(): LiveThing | undefined {
    let best: LiveThing | undefined;
    for (const thing of [...this.allLiveThing].reverse()) {
      if (thing.liveType > (best?.liveType ?? 0) && thing.hitTest()) best = thing;
    }
    return best;
  }

  /**
   * Draws what stands lower in front, and hidden weapons above all. Effects among the things are sorted with them.
   * A thing that the layer does not know is taken off; one that was lifted into another layer is left there.
   */
  resetDepth(): void {
    const order: DisplayNode[] = [];
    const weapons: DisplayNode[] = [];
    for (const thing of this.allLiveThing.sort(backToFront)) {
      if (!thing.parent) this.addChild(thing);
      if (thing.parent === this) (thing.mType === LiveThingType.ANQI ? weapons : order).push(thing);
    }
    if (order.length + weapons.length < this.numChildren) this.#sortOthersInto(order);
    this.orderChildren(order.concat(weapons));
  }

  /** Ends all things on it. It can be used on. */
  dispose(): void {
    for (const thing of [...this.allLiveThing]) thing.dispose();
    this.allLiveThing.length = 0;
    this.allLiveThingDict.clear();
    for (const child of [...this.children].reverse()) if (child instanceof LiveThing) child.dispose();
    this.clearAll();
  }

  #knows(thing: LiveThing): boolean {
    return this.allLiveThingDict.get(thing.mParam) === thing;
  }

  #sortOthersInto(order: DisplayNode[]): void {
    for (const child of [...this.children]) {
      if (!(child instanceof LiveThing)) order.push(child);
      else if (!this.allLiveThing.includes(child)) this.removeChild(child);
    }
    order.sort((a, b) => depthOf(a) - depthOf(b));
  }
}
