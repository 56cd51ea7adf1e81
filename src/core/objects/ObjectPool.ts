import { catalogText } from '#core/globals';

interface Typed {
  /** Names the pool. */
  readonly classType?: string;
}

/** What pooled objects may have: the class whose pool is theirs, if not their own, and a way to reset themselves. */
export interface Poolable {
  inPool?: boolean;
  readonly myClass?: Typed;
  dispose?(toPool: boolean): void;
}

/** A class whose objects can be pooled. */
export interface PooledClass<T> extends Typed {
  new (): T;
}

const DEFAULT_MAX = 200;

const typeOf = (spent: Poolable) => (spent.myClass ?? (spent.constructor as Typed)).classType;

/** Keeps spent objects for their next use, by the type of their class. They are reset when they come in. */
export class ObjectPool {
  static readonly pools = new Map<string, Poolable[]>();

  /** The object that was given back last, or a new one. */
  static getObject<T extends object>(cls: PooledClass<T>, type = cls.classType): T {
    return ObjectPool.#take(cls, ObjectPool.#poolOf(type).pop());
  }

  /** Several objects, the oldest ones of the pool first. */
  static getObjects<T extends object>(cls: PooledClass<T>, type = cls.classType, count = 1): T[] {
    const pooled = ObjectPool.#poolOf(type).splice(0, count);
    return Array.from({ length: count }, (_, index) => ObjectPool.#take(cls, pooled[index]));
  }

  /** Takes an object back, unless it is here already or the pool is full: then it is left as it is. */
  static disposeObject(spent: Poolable | null | undefined, type?: string, max = DEFAULT_MAX): void {
    const poolType = spent && (type || typeOf(spent));
    if (!poolType || spent.inPool) return;
    const pool = ObjectPool.getPool(poolType);
    if (pool.length >= max) return;
    spent.inPool = true;
    pool.push(spent);
    spent.dispose?.(true);
  }

  /** Takes the objects of a list back and empties the list. */
  static disposeObjects(list: Poolable[], type?: string, max = DEFAULT_MAX): void {
    for (const spent of list.splice(0)) ObjectPool.disposeObject(spent, type, max);
  }

  static getPool(type: string): Poolable[] {
    let pool = ObjectPool.pools.get(type);
    if (!pool) ObjectPool.pools.set(type, (pool = []));
    return pool;
  }

  static clearObjects(type: string): void {
    ObjectPool.pools.delete(type);
  }

  /** Forgets all pools, so that a test starts afresh. */
  static reset(): void {
    ObjectPool.pools.clear();
  }

  static #poolOf(type: string | undefined): Poolable[] {
    if (!type) throw new Error(catalogText(3126));
    return ObjectPool.getPool(type);
  }

  static #take<T extends object>(cls: PooledClass<T>, pooled: Poolable | undefined): T {
    const taken = (pooled ?? new cls()) as T & Poolable;
    taken.inPool = false;
    return taken;
  }
}
