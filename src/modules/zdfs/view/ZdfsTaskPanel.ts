import { RunScope } from '#core/schedule/RunScope';
import { GameData } from '#data/GameData';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { isAtTop, ladderOf, type Phase } from '../ladder';
import type { ZdfsModule } from '../ZdfsModule';
import { loopMovie } from './loopMovie';
import { SKY, ZdfsTaskPanelUI } from './ui/ZdfsTaskPanelUI';
import { ZdfsItem } from './ZdfsItem';

/** The lowest platform, and how far the next one is above it. */
const FOOT = { x: 150, y: 540 };
const STEP = 320;
const PLATFORMS = 4;
const AT_THE_TOP = 2;
const FLY_MS = 400;
const SINK_MS = 500;

/** The ladder of the ascension. The role flies up from each mission that is done, and the ladder sinks below it. */
export class ZdfsTaskPanel extends ZdfsTaskPanelUI {
  /** The lowest first. The fourth is out of sight until the ladder sinks. */
  readonly platforms = Array.from({ length: PLATFORMS }, () => this.infoBox.addChildAt(new ZdfsItem(), 0));
  readonly figure = Object.assign(new RoleDisplay(), { bodyScale: 0.45 });
  #phase: Phase = 'start';
  #climb: RunScope | undefined;

  constructor(module: ZdfsModule) {
    super();
    new FullScreenAdapter(this);
    for (const platform of this.platforms) platform.djfsBox.on('click', this, () => module.onZdfsFly_S(platform.flyId));
    this.btn_back.on('click', this, this.removeSelf);
    this.infoBox.on('resize', this, this.#clipLadder);
    this.on('enter', this, this.#clipLadder).on('leave', this, this.#rest);
  }

  showInfo(): void {
    const missions = ZdfsConfig.getInstance().msg?.mvos ?? [];
    const { phase, entries } = ladderOf(missions);
    const atTop = isAtTop(missions);
    bringUp(this);
    this.#climb?.end();
    this.#phase = phase;
    this.zdBox.visible = atTop;
    loopMovie(this.eff, 'zdEff', atTop);
    Object.assign(this.bg, phase === 'end' ? { centerY: undefined, y: SKY } : { centerY: 0 });
    for (const [step, platform] of this.platforms.entries()) {
      platform.visible = !atTop || step < AT_THE_TOP;
      platform.move(FOOT.x, FOOT.y - step * STEP).showInfo(entries[step]);
    }
    this.#placeFigure(this.platforms[phase === 'start' ? 0 : 1]!);
  }

  /** The server has granted the flight from a mission. */
  showFlyEff(missionId: number): void {
    const goal = this.platforms.find(({ flyId }) => flyId > 0 && flyId === missionId);
    if (!goal || !this.onStage) return;
    goal.flyId = 0;
    goal.djfsBox.visible = false;
    const complete = () => (this.#phase === 'climb' ? this.startDownMap() : this.showInfo());
    this.#climb = new RunScope();
    this.#climb.tween(this.figure, { y: -STEP }, FLY_MS, { complete });
  }

  startDownMap(): void {
    for (const platform of this.platforms) {
      const complete = platform === this.platforms.at(-1) ? () => this.showInfo() : undefined;
      this.#climb?.tween(platform, { y: platform.y + STEP }, SINK_MS, { complete });
    }
  }

  #placeFigure({ bodyBox }: ZdfsItem): void {
    bodyBox.addChild(this.figure).move(0, 0);
    this.figure.updateLogo({ clothesId: GameData.roleVO.clothId });
    this.figure.startPlay();
  }

  #clipLadder(): void {
    const { width, height } = this.infoBox;
    this.infoBox.clip = { x: 0, y: 0, width, height };
  }

  #rest(): void {
    this.#climb?.end();
    this.figure.stopPlay();
  }
}
