import { Box } from './Box';

/** What a layout builds, windows and list cells alike: controls, and the record that they show. */
export class View extends Box {
  #record: unknown;

  get dataSource(): unknown {
    return this.#record;
  }
  set dataSource(value: unknown) {
    this.#record = value;
    this.onData();
  }

  /** Hook: show the record. */
  protected onData(): void {}
}
