import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { stage, textures } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { ChangeMapEffectUI } from './ui/ChangeMapEffectUI';

/** The pictures of its leaves. */
export const DOORS = ['res/bg/img_door1.png', 'res/bg/img_door2.png'] as const;
const LOAD_MS = 1200;
/** In pixels a frame. */
const Speed = { closing: 40, opening: -35 };
const SEAL = { rotation: 270, ms: 500 };

/** The main scene and the main screen are not drawn behind a fight. */
export function showMainScene(visible: boolean): void {
  for (const node of [LayerManager.scene, LayerManager.fix]) if (node) node.visible = visible;
}

/** The doors that close over the main scene, and open on a fight. */
export class ChangeMapEffect extends ChangeMapEffectUI {
  static get instance(): ChangeMapEffect {
    return single(ChangeMapEffect);
  }

  #scope = new RunScope();

  /** Pictures that are slow to come do not hold it up. */
  play(closeEnd: () => void, openEnd: () => void): void {
    this.stop();
    [this.imgLeft.skin, this.imgRight.skin] = DOORS;
    this.imgCircle.rotation = 0;
    // The seal hangs on the edge of a door: without the doors it would roll over the screen alone.
    this.imgCircle.visible = false;
    this.#closeTo(0);
    stage.addChild(this).move(0, (stage.height - this.height) >> 1);
    let waited = 0;
    const wait = (elapsed: number) => {
      waited += elapsed;
      const hasDoors = DOORS.every(url => textures.find(url));
      if (waited < LOAD_MS && !hasDoors) return;
      this.imgCircle.visible = hasDoors;
      this.#slide(Speed.closing, () => this.#unlock(closeEnd, openEnd));
    };
    this.#scope.everyFrame(wait, 'doors');
  }

  stop(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    this.imgLeft.skin = this.imgRight.skin = '';
    this.removeSelf();
  }

  #unlock(closeEnd: () => void, openEnd: () => void): void {
    const opened = () => {
      this.stop();
      openEnd();
    };
    const complete = () => this.#slide(Speed.opening, opened);
    this.#scope.tween(this.imgCircle, { rotation: SEAL.rotation }, SEAL.ms, { complete });
    showMainScene(false);
    closeEnd();
    DispatchManager.dispatchEvent(ModuleCommand.TURN_FIGHT_CHANGE);
  }

  /** Moves the leaves until they meet, or are off the stage. */
  #slide(speed: number, then: () => void): void {
    const step = () => {
      const middle = stage.width >> 1;
      const edge = Math.min(middle, this.imgLeft.x + speed);
      this.#closeTo(edge);
      if (edge >= 0 && edge < middle) return;
      this.#scope.stop('doors');
      then();
    };
    this.#scope.everyFrame(step, 'doors');
  }

  #closeTo(edge: number): void {
    this.imgLeft.x = edge;
    this.imgRight.x = stage.width - edge;
  }
}
