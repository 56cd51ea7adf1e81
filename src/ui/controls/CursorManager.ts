/*
 * Sets the CSS cursor of the page's body by name and remembers that name, so that asking for the
 * same one again costs nothing. `init` has to run before the setters, since they do nothing until
 * it has found a style.
 */
import { log } from '#core/globals';
import { addressOf } from '#engine';

/** What the manager uses of the page. */
interface CursorPage {
  readonly body?: { readonly style: { cursor: string } } | null;
}

/** Gives the page another mouse cursor. Hosts without a page have none. */
export class CursorManager {
  static readonly CunCursor = 'save';
  static readonly QuCursor = 'get';
  static readonly ChCursor = 'ch';
  static readonly MapCursor = 'map';
  static readonly AttackCursor = 'attack';
  static readonly DefaultCursor = 'default';
  static readonly MineCursor = 'mine';
  static readonly NpcTalkCursor = 'talk';
  static readonly StallCursor = 'stall';
  static readonly MouseDownCursor = 'mouse_down';
  static readonly PickCursor = 'pick';

  static #style: { cursor: string } | undefined;
  static #current = '';

  static init(page: CursorPage | undefined = globalThis.document): void {
    CursorManager.#style = page?.body?.style;
    // Forgotten so that the first cursor asked for after this is written to the new style.
    CursorManager.#current = '';
    if (!CursorManager.#style) log('UI', '不存在document对象body');
  }

  /** Shows one of the cursors, which points with its hot spot. */
  static setSystemCursor(name: string, hotX = 0, hotY = 0): void {
    const style = CursorManager.#style;
    if (!style || name === CursorManager.#current) return;
    CursorManager.#current = name;
    // Can be called without its class, because it names `CursorManager` and does not use `this`.
    const { DefaultCursor, MouseDownCursor, clearSystemCursor } = CursorManager;
    if (name === DefaultCursor || name === MouseDownCursor) {
      clearSystemCursor();
      return;
    }
    // The browser takes the first picture it can use, so the png comes before the cur; CSS demands
    // a keyword such as `auto` at the end.
    const pictures = ['png', 'cur'].map(kind => `url('${addressOf(`res/cursor/${name}.${kind}`)}') ${hotX} ${hotY}`);
    style.cursor = [...pictures, 'auto'].join();
  }

  static clearSystemCursor(): void {
    if (CursorManager.#style) CursorManager.#style.cursor = 'auto';
  }
}
