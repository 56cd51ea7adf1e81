/** Hands out numbers and ids that come only once in a run. */
export class IdGenerator {
  static #ids = 0;
  static #steps = 0;
  static #functions = 0;
  static #objects = 0;
  static #timeouts = 0;

  /** For things of the game. */
  static newID(): number {
    return ++IdGenerator.#ids;
  }

  static newStep(): number {
    return ++IdGenerator.#steps;
  }

  /** "-1", "-2", ... */
  static newFunId(): string {
    return `${--IdGenerator.#functions}`;
  }

  /** "1", "2", ... */
  static newObjId(): string {
    return `${++IdGenerator.#objects}`;
  }

  /** A key under which a timeout stands beside others of the same caller and function. */
  static newTimeOutId(): string {
    return `${++IdGenerator.#timeouts}timeout`;
  }
}
