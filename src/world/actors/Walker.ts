import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { StatusType } from '#data/skills/StatusType';
import { clock } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { PathFinder } from '#world/paths/PathFinder';
import { PathUtil } from '#world/paths/PathUtil';
import { TileUtil } from '#world/paths/TileUtil';
import { cellCentre } from '#world/things/cellCentre';
import { ShoesPrintManager } from '#world/things/ShoesPrintManager';
import { Stretch } from '#world/things/Stretch';
import { Player } from './Player';
import { Route } from './Route';

const NOWHERE = -1;

/**
 * An actor that goes over the cells of the main map: along a path to a cell, after another actor, or step by step.
 *
 * The cell of its record is the one that it holds; `tilex` and `tiley` are where it is seen, which lags in a step.
 */
export class Walker extends Player {
  /** The cell that it makes for, and how near to it is near enough, in cells as the crow flies. */
  targetx = NOWHERE;
  targety = NOWHERE;
  currentMoveStep = 1;
  /** Whom it follows, and how near it wants to come on both axes. */
  trigerTarget: Player | undefined;
  tagetRange = 1;
  /** How long a single step takes, in ms. */
  stepOneTime = 300;
  /** The least time between two searches after somebody, and when the next may be. */
  findGap = 250;
  nextFindTime = 0;
  /** It does not run to a corner on which somebody stands. */
  isLiveBlock = false;
  /** A jump moves it. */
  isJump = false;

  #route: Route | undefined;
  /** The leg or step that is under way, and the cell at its end. */
  #move: { readonly stretch: Stretch; readonly cell: Point } | undefined;
  /** The cell that was asked for. */
  #roadEnd: Point | undefined;

  override init(record?: LiveThingVO, zoom = 1): void {
    super.init(record, zoom);
    this.isMoveObj = true;
  }

  /** This client decides its steps and skills. */
  get isControlled(): boolean {
    return GameData.ctrlAvatars.has(this.mParam);
  }

  get isLeadRole(): boolean {
    return this.mParam === GameData.roleUUID;
  }

  /** It follows a path. */
  get alreadyFindPath(): boolean {
    return !!this.#route;
  }

  /** It makes for a cell to which no way leads. */
  get isStranded(): boolean {
    return this.targetx >= 0 && !this.#route && !this.#move;
  }

  /** What is left of the present leg or step, in ms; -1 while it does not move. */
  get leftTime(): number {
    return this.#move?.stretch.leftAt(FrameManager.currentTimer) ?? -1;
  }

  /** Walks to a cell, or to within some cells of it. */
  reachTo(column: number, row: number, range = 0): void {
    if (!this.liveVO || !this.canControl || this.#aimsAt(column, row)) return;
    if (this.#isRooted) {
      this.#aim(NOWHERE, NOWHERE);
      return;
    }
    this.trigerTarget = undefined;
    this.#setOut(column, row, range);
  }

  /** Follows an actor until that is within some cells. */
  moveToTargetRange(actor: Player, range = 1): void {
    const other = actor.liveVO;
    if (!this.liveVO || !other || !this.canControl || FrameManager.currentTimer < this.nextFindTime) return;
    if ((actor === this.trigerTarget && this.#aimsAt(other.mX, other.mY)) || this.#isRooted) return;
    this.trigerTarget = actor;
    this.tagetRange = range;
    this.#setOut(other.mX, other.mY, range);
  }

  /** True when it has arrived. Else it goes on along its path, or looks for one. */
  checkTargetDis(): boolean {
    if (this.checkIsReachTarget()) return true;
    const followed = this.trigerTarget?.liveVO;
    if (followed && !this.#route) this.#aim(followed.mX, followed.mY);
    if (!this.#route) this.#findRoute();
    if (this.#route && !this.#move) this.#runLeg(this.#route);
    return false;
  }

  /** Tells of an arrival. The own role leaves it to the listener to stop it; any other actor stops. */
  checkIsReachTarget(): boolean {
    const followed = this.trigerTarget;
    if (followed?.liveVO) return this.#hasCaughtUp(followed, followed.liveVO);
    if (MathUtil.getDistanceII(this.tilex, this.tiley, this.targetx, this.targety) > this.currentMoveStep) return false;
    if (this.isLeadRole) DispatchManager.dispatchEventN(SceneEvent.Avatar_Goto_End, this);
    else this.reachTarget();
    return true;
  }

  /** Stops and, unless told otherwise, stands ready for orders. */
  reachTarget(stand = true): void {
    this.moveStop();
    if (!stand) return;
    this.canControl = true;
    this.onStand();
  }

  /** Follows nobody any more. */
  recevieNpcRange(stop = false): void {
    if (stop) this.moveStop();
    if (!this.trigerTarget) return;
    this.trigerTarget = undefined;
    this.tagetRange = 1;
    this.currentMoveStep = 0;
  }

  /** Stays on the pixel where it is, in the pose that it has. */
  moveStop(): void {
    const hadRoute = !!this.#route;
    this.#route = this.#move = this.#roadEnd = undefined;
    this.#aim(NOWHERE, NOWHERE);
    if (hadRoute && this.isLeadRole) DispatchManager.dispatchEventN(ModuleCommand.AVATAR_END_FIND_PATH);
  }

  /** Takes a step that brings it nearer to a cell. False when it is near enough, or no free cell is nearer. */
  moveOneStepTo(column: number, row: number, range = 1): boolean {
    if (!this.#aimsAt(column, row)) this.currentMoveStep = range;
    this.#aim(column, row);
    if (this.#move) return true;
    const { x, y } = this.tilePointVO;
    const distance = Math.hypot(column - x, row - y);
    if (distance <= range) return false;
    const next = DirectUtil.SideDirs2(DirectUtil.Diff2Dir(column - x, row - y))
      .map(dir => TileUtil.moveOneStep(x, y, dir))
      .find(cell => cell && Math.hypot(column - cell.x, row - cell.y) < distance);
    if (next) this.passMoveTo(next.x, next.y);
    return !!next;
  }

  /** Runs straight to a cell that is so many steps away. It holds that cell at once. */
  passMoveTo(column: number, row: number, steps = 1): void {
    const cell = { x: column, y: row };
    const goal = cellCentre(column, row);
    const duration = this.stepOneTime * steps;
    if (duration <= 0) {
      this.forceMove(-1, column, row);
      return;
    }
    this.toturn(DirectUtil.Diff2Dir(goal.x - this.pixx, goal.y - this.pixy));
    this.toRun();
    this.occupy(column, row);
    this.#route = undefined;
    this.#roadEnd = cell;
    this.#move = { cell, stretch: new Stretch(this.#place, goal, FrameManager.currentTimer, duration) };
  }

  /** Is on a cell at once. */
  setFlickerPos(column: number, row: number): void {
    this.moveStop();
    this.occupy(column, row);
    this.setPos(column, row);
    this.onStand();
  }

  override forceMove(dir: number, column: number, row: number, snap = true): void {
    this.moveStop();
    super.forceMove(dir, column, row, snap);
  }

  override step(now: number): void {
    const move = this.#move;
    if (!move || !this.bg || this.isJump) return;
    const { x, y } = move.stretch.placeAt(now);
    this.setPix(x, y);
    if (this.#route) this.#passCells(this.#route, now);
    if (this.#move !== move || this.#followAnew()) return;
    if (now >= move.stretch.arrivalTime) this.#arrive(move.cell);
  }

  /** It has come to a cell: it holds it and is seen there. */
  syncCell({ x, y }: Point): void {
    this.occupy(x, y);
    this.tilex = x;
    this.tiley = y;
    this.bg?.checkAlpha(this);
  }

  /** A controlled actor sets out from a cell. */
  syncStartPath(cell: Cell, corners: readonly Cell[], announce = true): void {
    if (!this.isAlive) return;
    this.syncCell(cell);
    if (announce && !this.isRobot) DispatchManager.dispatchEventN(ModuleCommand.User_Start_Walk, this.mParam, corners);
  }

  /** A controlled actor passes a cell. */
  syncMovePath(cell: Cell, announce = true): void {
    this.syncCell(cell);
    if (announce && !this.isRobot) DispatchManager.dispatchEventN(ModuleCommand.User_Sync_Point, this.mParam, cell);
  }

  syncStopPath(cell: Cell): void {
    if (!this.isRobot) DispatchManager.dispatchEventN(ModuleCommand.User_Stop_Walk, this.mParam, cell);
  }

  /** It has made a step, which may leave a print. */
  syncMoveStep(cell: Point): void {
    DispatchManager.dispatchEventN(ModuleCommand.Avatar_Move_Step, this, cell);
    const prints = this.liveVO?.printIds;
    if (!prints?.length) return;
    // Each map that is cleared makes the manager forget everybody's prints.
    if (!ShoesPrintManager.pool.has(this.mParam)) ShoesPrintManager.initPlayerPrint(this.mParam, prints);
    ShoesPrintManager.addPrint(this);
  }

  /** Hook: it runs to the next corner. */
  protected legBegun(): void {}

  protected override renew(): void {
    this.bg?.gridShape?.delPath(this.mParam);
    if ((GameData.ctrlAvatars.get(this.mParam) as Walker | undefined) === this)
      GameData.ctrlAvatars.delete(this.mParam);
    super.renew();
    this.#route = this.#move = this.#roadEnd = this.trigerTarget = undefined;
    this.#aim(NOWHERE, NOWHERE);
    this.currentMoveStep = this.tagetRange = 1;
    this.nextFindTime = 0;
    this.isJump = false;
  }

  get #place(): Point {
    return { x: this.pixx, y: this.pixy };
  }

  get #isRooted(): boolean {
    return !!StatusType.isAddStatusType(this.mParam, StatusType.noMoveTypes);
  }

  #aim(column: number, row: number): void {
    this.targetx = column;
    this.targety = row;
  }

  #aimsAt(column: number, row: number): boolean {
    return column === this.targetx && row === this.targety;
  }

  #setOut(column: number, row: number, range: number): void {
    if (this.#route) this.moveStop();
    this.#aim(column, row);
    this.#roadEnd = { x: column, y: row };
    this.currentMoveStep = range;
    this.checkTargetDis();
    if (this.pose === BodyAnimator.RUN) this.#standIfIdle();
  }

  #hasCaughtUp(followed: Player, { mX, mY }: LiveThingVO): boolean {
    const [dx, dy] = [mX - this.tilex, mY - this.tiley];
    if (Math.max(Math.abs(dx), Math.abs(dy)) > this.tagetRange) return false;
    if (dx || dy) this.toturn(DirectUtil.Diff2Dir(dx, dy));
    this.recevieNpcRange(true);
    DispatchManager.dispatchEventN(SceneEvent.Avatar_Follow_End, this, followed);
    return true;
  }

  /** The end of the path counts as the goal, also where it was cut or the goal is blocked. */
  #findRoute(): void {
    const goal = { x: this.targetx, y: this.targety };
    if (!this.liveVO || goal.x < 0 || goal.y < 0) return;
    this.#leaveObstacle(this.liveVO, goal);
    this.nextFindTime = FrameManager.currentTimer + this.findGap;
    const { x, y } = this.tilePointVO;
    const path = Route.cutWithin(PathFinder.instance.findPath(x, y, goal.x, goal.y) ?? [], goal, this.currentMoveStep);
    if (path.length < 2) {
      if (this.isLeadRole) this.checkIsReachTarget();
      return;
    }
    if (this.isBacking) this.clearGoBack();
    const route = new Route(path);
    this.#route = route;
    this.#move = undefined;
    this.currentMoveStep = MathUtil.getDistance(path.at(-1)!, goal);
    if (GlobalFlags.showPath) this.bg?.gridShape?.setPath(this.mParam, route.corners, route.legs);
  }

  #leaveObstacle({ mX, mY }: LiveThingVO, goal: Point): void {
    const free = PathUtil.handlerErrorToNear(mX, mY, goal.x, goal.y);
    if (!free) return;
    this.occupy(free.x, free.y);
    this.syncStopPath(free);
    this.setPos(free.x, free.y);
  }

  /** Seen from above at a slant, the ground is passed half as fast up and down as across. */
  #runLeg(route: Route): void {
    const cell = route.nextCorner;
    if (!cell || !this.isAlive || !this.bg?.cellWalkable(cell.x, cell.y, this.isLiveBlock)) {
      this.reachTarget();
      return;
    }
    const from = this.#place;
    const goal = cellCentre(cell.x, cell.y);
    const angle = Math.atan2(goal.y - from.y, goal.x - from.x);
    const speed = this.liveVO!.pixSpeed * (1 - 0.5 * Math.abs(Math.sin(angle)));
    const stretch = new Stretch(from, goal, clock.steady(), MathUtil.getDistance(from, goal) / speed);
    if (!route.pathIndex && this.isControlled) this.syncStartPath(route.corners[0]!, route.corners, false);
    route.beginLeg(stretch.startTime, stretch.duration);
    this.#move = { cell, stretch };
    this.toturn(DirectUtil.angle2Dir2(MathUtil.getAngle(angle)));
    this.toRun();
    this.legBegun();
  }

  #passCells(route: Route, now: number): void {
    for (let cell = route.pass(now); cell; cell = route.pass(now)) {
      if (this.isControlled) this.syncMovePath(cell, route.isAtCorner);
      else this.syncCell(cell);
      this.syncMoveStep(cell);
    }
    if (this.pose !== BodyAnimator.RUN) this.toRun();
  }

  /** True when whom it follows has moved on, so that its path is dropped for another. */
  #followAnew(): boolean {
    const other = this.#route && this.trigerTarget?.liveVO;
    if (!other || this.#aimsAt(other.mX, other.mY)) return false;
    this.#setOut(other.mX, other.mY, this.tagetRange);
    return true;
  }

  #arrive(cell: Point): void {
    const route = this.#route;
    this.#move = undefined;
    this.canControl = true;
    this.syncCell(cell);
    if (!route) this.syncMoveStep(cell);
    if (!this.isControlled) this.#goOnAlone(route, cell);
    else if (route) {
      if (!this.checkIsReachTarget()) this.#runLeg(route);
      this.#standIfIdle();
    } else if (this.targetx < 0 || !this.moveOneStepTo(this.targetx, this.targety, this.currentMoveStep)) {
      this.reachTarget();
    }
  }

  /** Short of its goal it keeps its pose: whoever has sent it decides. */
  #goOnAlone(route: Route | undefined, { x, y }: Point): void {
    const end = this.#roadEnd;
    if (route?.nextCorner) this.#runLeg(route);
    else if (!end || (end.x === x && end.y === y)) this.reachTarget();
  }

  /** Nobody runs on the spot: where no listener has given it anything else to do, it stands. */
  #standIfIdle(): void {
    if (this.#move || this.isJump) return;
    if (this.#route) this.moveStop();
    if (this.canControl && this.pose !== BodyAnimator.ATTACK) this.onStand();
  }
}
