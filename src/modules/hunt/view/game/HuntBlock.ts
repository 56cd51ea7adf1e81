import { ObjectPool } from '#core/objects/ObjectPool';
import type { RunScope } from '#core/schedule/RunScope';
import { Picture, trimOf } from '#engine';
import type { SceneryPiece } from '../../HuntConfig';

/** A piece of scenery, behind which prey can stand. */
export class HuntBlock extends Picture {
  static readonly classType = 'modules.hunt.view.game.HuntBlock';

  /** It goes back to its pool when the game ends. */
  static take(piece: SceneryPiece, game: RunScope): HuntBlock {
    const block = Object.assign(ObjectPool.getObject(HuntBlock), { place: piece, skin: piece.skin });
    game.onEnd(() => ObjectPool.disposeObject(block));
    return block;
  }

  /** Where it counts as standing. */
  place = { x: 0, y: 0 };

  dispose(): void {
    this.removeSelf();
    this.skin = '';
  }

  /** The atlas has cut off the empty edges, by which the picture carries its place. */
  protected override skinChanged(): void {
    super.skinChanged();
    const { x = 0, y = 0 } = this.texture ? trimOf(this.texture) : {};
    this.move(x, y);
  }
}
