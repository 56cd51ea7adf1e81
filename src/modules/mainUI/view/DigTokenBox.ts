import { DirectUtil } from '#core/objects/DirectUtil';
import { TweenMove } from '#core/tween/TweenMove';
import type { DigButton, TokenLanding } from '#data/bag/MoneyUtil';
import { SettingManager } from '#data/SettingManager';
import { Box } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SceneConst } from '#tables/SceneConst';
import { MovieBone } from '#ui/animation/MovieBone';
import { moveTo } from '#ui/effects/moves';
import { TileSceneMap } from '#world/map/TileSceneMap';

const SIZE = 134;
const FLIGHT_MS = 200;
const BURST_SPEED = 1.5;

const skeleton = (part: number) => `res/atlas/eff/fx_xuantieling_${part}.skel`;

/** The effects of the dig button: it charges, a token flies from it into the scene, and bursts there. */
export class DigTokenBox extends Box implements DigButton {
  readonly #charge = this.addChild(new MovieBone()).move(SIZE / 2, SIZE / 2);
  readonly #token = this.addChild(new MovieBone());
  readonly #burst = new MovieBone();

  constructor() {
    super();
    this.size(SIZE, SIZE).mouseEnabled = false;
  }

  playFight(): void {
    if (GlobalFlags.diging) return;
    this.#charge.source = skeleton(1);
    this.#charge.play(1);
  }

  onFlyLingPai(dx = -300, dy = -400, landing?: TokenLanding): void {
    const token = this.#token;
    token.source = skeleton(2);
    token.move(SIZE / 2, SIZE / 2).rotation = DirectUtil.Pos2Angle(dx, dy);
    token.play();
    TweenMove.kill(token);
    moveTo(token, SettingManager.getTime2(FLIGHT_MS), { x: dx, y: dy }, () => this.#land(landing));
  }

  #land(landing: TokenLanding | undefined): void {
    this.#token.stop();
    if (!landing) return;
    landing.onEnd();
    const { GridW, GridH, GridHalfW } = SceneConst;
    const burst = TileSceneMap.instance.topLayer.addChild(this.#burst);
    burst.source = skeleton(3);
    burst.move(landing.x * GridW + GridHalfW, landing.y * GridH - GridH).playSpeed = BURST_SPEED;
    burst.play(1);
  }
}
