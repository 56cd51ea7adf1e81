import type { LoadItem } from './LoadItem';

/** The requests of one priority that wait, the next one first. */
export class LoadQueue {
  readonly source: LoadItem[] = [];

  constructor(readonly priority: number) {}

  get length(): number {
    return this.source.length;
  }

  push(item: LoadItem): void {
    this.insert(item, this.length);
  }

  unshift(item: LoadItem): void {
    this.insert(item, 0);
  }

  /** An item that is here already moves. */
  insert(item: LoadItem, index: number): void {
    this.remove(item);
    this.source.splice(index, 0, item);
  }

  remove(item: LoadItem): boolean {
    const place = this.source.indexOf(item);
    if (place >= 0) this.source.splice(place, 1);
    return place >= 0;
  }

  shift(): LoadItem | undefined {
    return this.source.shift();
  }
}
