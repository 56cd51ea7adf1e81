import type { Container } from 'pixi.js';
import { Dispatcher } from '../events/Dispatcher';
import type { DisplayNode } from './DisplayNode';
import { Surface } from './Surface';

/** A place in the display list: children, their order, and the news that a node has come to the stage or left it. */
export class TreeNode extends Dispatcher {
  readonly surface = new Surface(this.#self);
  name = '';

  #parent: DisplayNode | null = null;
  #nodes: DisplayNode[] = [];
  #backs = 0;
  #toldOnStage = false;
  #zOrder = 0;
  /** How many children have a z-order of their own. While there are none, drawing order is child order. */
  #ordered = 0;

  /** Every node of the tree is a DisplayNode; this class only sees to the tree. */
  get #self(): DisplayNode {
    return this as unknown as DisplayNode;
  }

  get parent(): DisplayNode | null {
    return this.#parent;
  }

  /** The parent, but for what a control opens above its window. */
  get belongsTo(): DisplayNode | null {
    return this.#parent;
  }

  get children(): readonly DisplayNode[] {
    return this.#nodes;
  }

  get numChildren(): number {
    return this.#nodes.length;
  }

  childAt(index: number): DisplayNode | undefined {
    return this.#nodes[index];
  }

  childNamed(name: string): DisplayNode | undefined {
    return this.#nodes.find(node => node.name === name);
  }

  indexOf(child: TreeNode): number {
    return this.#nodes.indexOf(child as DisplayNode);
  }

  /** True for the node itself and everything below it. */
  contains(node: TreeNode | null): boolean {
    for (let one: TreeNode | null = node; one; one = one.#parent) if (one === this) return true;
    return false;
  }

  /** Children with a higher number are drawn above the others; equal numbers keep their order. */
  get zOrder(): number {
    return this.#zOrder;
  }
  set zOrder(value: number) {
    if (value === this.#zOrder) return;
    const parent: TreeNode | null = this.#parent;
    if (parent) parent.#ordered += +(value !== 0) - +(this.#zOrder !== 0);
    this.#zOrder = value;
    if (parent) parent.#arrange();
  }

  addChild<T extends DisplayNode>(child: T): T {
    return this.addChildAt(child, this.#nodes.length);
  }

  /** An index past the end appends. A child that is here already only moves. */
  addChildAt<T extends DisplayNode>(child: T, index: number): T {
    if (child.contains(this)) throw new Error(`"${child.name}" cannot be put into itself`);
    if (child.parent === this.#self) {
      this.setChildIndex(child, index);
      return child;
    }
    // Its leave listeners run before it joins. One that puts it elsewhere meanwhile is not asked again.
    child.removeSelf();
    const elsewhere: TreeNode | null = child.parent;
    if (elsewhere) elsewhere.#detach(child);
    this.#attach(child, index);
    child.raise('added', this);
    child.tellOnStage(this.#toldOnStage);
    return child;
  }

  setChildIndex(child: DisplayNode, index: number): void {
    const old = this.#nodes.indexOf(child);
    const place = Math.min(Math.max(index, 0), this.#nodes.length - 1);
    if (old < 0 || old === place) return;
    this.#nodes.splice(old, 1);
    this.#nodes.splice(place, 0, child);
    if (this.#ordered) this.#arrange();
    else this.surface.addChildAt(child.surface, this.#backs + place);
    this.resized();
  }

  /** Puts the children into another order at once. They must be the same ones. */
  orderChildren(ordered: readonly DisplayNode[]): void {
    if (ordered.every((child, index) => child === this.#nodes[index])) return;
    this.#nodes = [...ordered];
    this.#arrange();
  }

  removeChild(child: DisplayNode): void {
    const index = this.#nodes.indexOf(child);
    if (index >= 0) this.removeChildAt(index);
  }

  removeChildAt(index: number): DisplayNode | undefined {
    const child = this.#nodes[index];
    if (!child) return undefined;
    this.#detach(child);
    child.tellOnStage(false);
    child.raise('removed', this);
    return child;
  }

  removeChildren(): void {
    for (const child of [...this.#nodes].reverse()) if (child.parent === this.#self) this.removeChild(child);
  }

  removeSelf(): void {
    this.#parent?.removeChild(this.#self);
  }

  get onStage(): boolean {
    return this.#toldOnStage;
  }

  /** Each node remembers what it was last told, so listeners may change the tree as they like. */
  protected tellOnStage(onStage: boolean): void {
    if (this.#toldOnStage !== onStage) {
      this.#toldOnStage = onStage;
      this.raise(onStage ? 'enter' : 'leave');
    }
    for (const child of [...this.#nodes]) {
      if (child.parent === this.#self && child.onStage !== this.#toldOnStage) child.tellOnStage(this.#toldOnStage);
    }
  }

  /** Adds what the node itself draws, below its children; at 0 also below all else that it draws. */
  protected addBack<T extends Container>(back: T, index = this.#backs): T {
    back.eventMode = 'none';
    this.surface.addChildAt(back, index);
    this.#backs++;
    return back;
  }

  protected removeBack(back: Container): void {
    if (back.parent !== this.surface) return;
    this.surface.removeChild(back);
    this.#backs--;
  }

  /** Hook: something that makes the size may have changed. */
  protected resized(): void {}

  /** Hook: a child has moved, or may have another size. */
  protected childResized(): void {}

  /** Hook: the node stands in another parent now. */
  protected joined(): void {}

  #attach(child: DisplayNode, index: number): void {
    const place = Math.min(Math.max(index, 0), this.#nodes.length);
    this.#nodes.splice(place, 0, child);
    const tree: TreeNode = child;
    tree.#parent = this.#self;
    if (tree.#zOrder) this.#ordered++;
    this.surface.addChildAt(child.surface, this.#backs + place);
    if (this.#ordered) this.#arrange();
    tree.joined();
    this.resized();
  }

  #detach(child: DisplayNode): void {
    const tree: TreeNode = child;
    this.#nodes.splice(this.#nodes.indexOf(child), 1);
    tree.#parent = null;
    if (tree.#zOrder) this.#ordered--;
    this.surface.removeChild(child.surface);
    this.resized();
  }

  #arrange(): void {
    const drawn = [...this.#nodes].sort((a, b) => a.zOrder - b.zOrder);
    const { children } = this.surface;
    drawn.forEach((child, index) => {
      const place = this.#backs + index;
      if (children[place] !== child.surface) this.surface.addChildAt(child.surface, place);
    });
  }
}
