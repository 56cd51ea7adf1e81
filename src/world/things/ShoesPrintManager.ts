import { DebugAlert } from '#core/DebugAlert';
import { ObjectPool } from '#core/objects/ObjectPool';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { single } from '#core/Singleton';
import type { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { MovieCmd } from '#ui/animation/MovieCmd';
import { DrawKey } from './DrawKey';
import type { LiveThing } from './LiveThing';
import { ShoesPrintVO } from './ShoesPrintVO';

const PLACE_IN_FLOOR = 10;
const FRAME_MS = 120;

/** Draws the prints that some actors leave on the floor at each step. */
export class ShoesPrintManager {
  /** By the actor's key. */
  static get pool(): Map<string, ShoesPrintVO> {
    return single(ShoesPrintManager).#byActor;
  }

  /** Says which prints an actor leaves from now on. */
  static initPlayerPrint(key: string, resIds: readonly number[] | undefined): void {
    const { pool } = ShoesPrintManager;
    pool.set(key, Object.assign(pool.get(key) ?? new ShoesPrintVO(), { resIds: resIds ?? [], index: 0 }));
  }

  /** A print whose atlas is not there yet is asked for, and comes with a later step. */
  static addPrint({ mParam, floorLayer, pixx, pixy }: LiveThing): void {
    const prints = ShoesPrintManager.pool.get(mParam);
    if (!prints?.resIds.length) {
      DebugAlert.alert_message('没有初始化脚印');
      return;
    }
    const url = `res/atlas/eff/${prints.resIds[prints.index]}_0.json`;
    if (!floorLayer || !wqResManager.instance.getRes(url, 'atlas', LoadPriority.THING_EFFECT)) return;
    const print = Object.assign(ObjectPool.getObject(MovieCmd), {
      cmd: floorLayer.getCmd(DrawKey.ShoesPrint, PLACE_IN_FLOOR),
      graphicsOwner: floorLayer,
      alignBottom: true,
      x: pixx,
      y: pixy,
      rateGapTime: FRAME_MS,
      completeCallBack: ShoesPrintManager.toAlphaDispose,
    });
    print.completeParams = [print, mParam];
    print.loadAtlas(url);
    print.play(1);
    prints.effects.add(print);
    prints.index = (prints.index + 1) % prints.resIds.length;
  }

  /** Ends a print. */
  static toAlphaDispose(print: MovieCmd, key: string): void {
    ShoesPrintManager.pool.get(key)?.effects.delete(print);
    (print.graphicsOwner as DrawPoolLayer).recoverCmd(DrawKey.ShoesPrint, print.cmd);
    print.dispose();
    ObjectPool.disposeObject(print);
  }

  /** Ends all prints and forgets who leaves which. */
  static removeAllPrint(): void {
    const { pool } = ShoesPrintManager;
    for (const [key, { effects }] of pool) for (const print of effects) ShoesPrintManager.toAlphaDispose(print, key);
    pool.clear();
  }

  readonly #byActor = new Map<string, ShoesPrintVO>();
}
