import { JobList } from './JobList';

/** Plain functions, each at most once. Pushing one again moves it to the end. */
export class FrameFunList extends JobList {
  vect3: (() => unknown)[] = [];
  startFun: (() => unknown) | null = null;
  endFun: (() => unknown) | null = null;

  push(fn: () => unknown, perFrame = 10): void {
    this.eachCount = perFrame;
    this.remove(fn);
    this.vect3.push(fn);
  }

  remove(fn: () => unknown): void {
    this.vect3 = this.vect3.filter(one => one !== fn);
  }

  hasFun(fn: () => unknown): boolean {
    return this.vect3.includes(fn);
  }

  override dispose(): void {
    this.vect3 = [];
    this.startFun = this.endFun = null;
  }

  protected override take() {
    return this.vect3.shift();
  }
}
