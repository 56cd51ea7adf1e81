import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TBezierVO } from '#core/tween/TBezierVO';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { GameData } from '#data/GameData';
import { Grid } from '#data/map/Grid';
import { SettingManager } from '#data/SettingManager';
import type { HangJumpVO } from '#data/scene/HangJumpVO';
import type { MapPoint } from '#data/scene/points';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Avatar } from '../actors/Avatar';
import { TileUtil } from '../paths/TileUtil';

const SOON_MS = 10;
/** How far above the higher end the point lies towards which an arc is drawn. */
const ARC_HEIGHT = 500;

/** That point: it lies nearer to the higher end. */
export function arcControl(from: MapPoint, to: MapPoint): MapPoint {
  const share = 0.5 - 0.25 * Math.sign(to.y - from.y);
  const { x, y } = TileUtil.tileToPix(from.x + share * (to.x - from.x), Math.min(from.y, to.y));
  return { x, y: y - ARC_HEIGHT };
}

/** Carries actors over the gaps of the main map. */
export class Jumps {
  /** The jump that begins on a cell. */
  jumpAt(col: number, row: number): HangJumpVO | undefined {
    const { jumpCell, jumpVOs } = GameData.mainSceneVO;
    if (!Grid.instance.contains(col, row) || !jumpCell.has(Grid.instance.getNode(col, row).name)) return undefined;
    return jumpVOs.find(({ x, y }) => x === col && y === row);
  }

  /** Where the chain of jumps ends that begins on a cell. Without a jump, the cell itself. */
  landingFrom(cell: MapPoint): MapPoint {
    const next = this.jumpAt(cell.x, cell.y)?.destPoint;
    return next ? this.landingFrom(next) : cell;
  }

  /** A first jump soon. Asking again takes its place. */
  startSoon(actor: Avatar, jump: HangJumpVO): void {
    TimerManager.setTimeout(this.checkReachJump, this, SOON_MS, null, true).push(actor, jump);
  }

  /** Takes back a first jump that waits; with `chains`, the later jumps of chains too. */
  cancel(chains = false): void {
    TimerManager.clearTimeout(this.checkReachJump, this, null, chains);
  }

  /** A rider glides straight across, anybody else flies in an arc. */
  checkReachJump(actor: Avatar, { x, y, destPoint, time, trajectory }: HangJumpVO): void {
    const record = actor.liveVO;
    const { leadRole, tagpoint } = GameData;
    if (!destPoint || !record) return;
    if (actor === leadRole) {
      // The jump may begin before the walk to it has ended. The role would come back for it, round the whole map.
      if (tagpoint?.x === x && tagpoint.y === y) leadRole.hasReachTag = true;
      actor.isJump = true;
      actor.stopAllForNewAction(false);
      actor.canControl = false;
    }
    TweenMin.kill(actor);
    actor.onJump(
      Grid.instance.getNode(destPoint.x, destPoint.y),
      record.horseId ? BodyAnimator.STAND : BodyAnimator.RUN,
    );
    actor.setEquipId(BodyAnimator.SHADOW, 0);

    const ms = SettingManager.getTime2(time);
    const pixels = ({ x, y }: MapPoint) => ({ pixx: x, pixy: y });
    const end = pixels(TileUtil.tileToPixPoint(destPoint));
    const done = () => this.jumpEnd(actor, destPoint.x, destPoint.y);
    if (record.horseId && !trajectory) {
      tweenTo(actor, ms, end, { done });
      return;
    }
    const arc = TweenMin.getTweenVO(TBezierVO).setComplete(done);
    arc.bezier = [pixels(arcControl({ x: record.mX, y: record.mY }, destPoint)), end];
    TweenMin.to(actor, ms, arc);
  }

  jumpEnd(actor: Avatar, col: number, row: number): void {
    const isOwn = actor === GameData.leadRole;
    actor.setFlickerPos(col, row);
    if (isOwn) GameData.leadRole?.tellPosition();
    TweenMin.kill(actor);

    const next = this.jumpAt(col, row);
    if (next) {
      TimerManager.setTimeout(this.checkReachJump, this, SOON_MS, `${actor.mParam}nextJump`).push(actor, next);
      return;
    }
    actor.isJump = false;
    actor.canControl = true;
    if (isOwn) DispatchManager.dispatchEventN(SceneEvent.JUMP_COMPLETE, actor);
  }
}
