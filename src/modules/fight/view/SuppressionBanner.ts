import { RunScope } from '#core/schedule/RunScope';
import { stage } from '#engine';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import type { Suppression } from '../suppression';
import type { FightFrameUI } from './ui/FightFrameUI';

type Parts = Pick<FightFrameUI, 'zhenya' | 'bgTitle' | 'imgTitle' | 'imgPreFlag' | 'lblJXPlayer' | 'fontZy'>;

/** The name of the wait for the figure. */
const FIGURE = 'figure';
const TO_THE_KNEES = { x: -350, y: -700, width: 700, height: 640 };
const LOAD_MS = 500;
const SLIDE = { below: 30, ms: 200 };
const STAY_MS = 3200;
const PLACES_WITH_FLAG = 2;
const PLACES_WITH_TITLE = 3;

const urlOf = (name: string) => `res/ui/fightUI/${name}.png`;

/** Shows, at the lower edge of the stage, who outranks his opponent and by how much. */
export class SuppressionBanner {
  #scope = new RunScope();
  #figure: RoleDisplay | undefined;

  constructor(private readonly parts: Parts) {
    parts.zhenya.mouseEnabled = false;
    parts.zhenya.removeSelf();
  }

  /** Puts it in place unseen, and calls back when its figure is there or has been waited for long enough. */
  prepare({ user, text, ranking, rankId, percent }: Suppression, ready: () => void): void {
    const { zhenya, imgTitle, imgPreFlag, lblJXPlayer, fontZy } = this.parts;
    this.remove();
    zhenya.skin = urlOf('bgJXZhenya');
    lblJXPlayer.text = text;
    fontZy.text = percent;
    const hasTitle = ranking > 0 && ranking <= PLACES_WITH_TITLE;
    imgTitle.skin = hasTitle ? urlOf(`rank${ranking}`) : rankId ? urlOf(`jx${rankId}`) : '';
    imgPreFlag.skin = ranking && ranking <= PLACES_WITH_FLAG ? urlOf(`flag${ranking}`) : '';
    const figure = (this.#figure ??= this.#makeFigure());
    figure.setEquipId(BodyAnimator.CLOTH, user.logo?.clothesId ?? 0);
    figure.startPlay();
    Object.assign(stage.addChild(zhenya), { y: stage.height + SLIDE.below, visible: false });
    this.#scope.after(LOAD_MS, ready, FIGURE);
    figure.on('loaded', this, this.#hurry, [ready]);
  }

  /** Slides in for a while, if it has been prepared. */
  show(): void {
    const { zhenya } = this.parts;
    if (!zhenya.onStage || zhenya.visible) return;
    zhenya.visible = true;
    this.#figure?.drawHalfBody(TO_THE_KNEES);
    this.#scope.tween(zhenya, { y: stage.height - zhenya.height }, SLIDE.ms);
    this.#scope.after(STAY_MS, () => this.remove());
  }

  remove(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    this.parts.zhenya.removeSelf();
  }

  #hurry(ready: () => void): void {
    if (!this.#scope.has(FIGURE)) return;
    this.#scope.stop(FIGURE);
    ready();
  }

  #makeFigure(): RoleDisplay {
    const { zhenya, bgTitle } = this.parts;
    const figure = Object.assign(new RoleDisplay(), { bodyScale: 1, pause: true, pose: BodyAnimator.STAND });
    return zhenya.addChildAt(figure, 0).move(zhenya.width / 2, bgTitle.y);
  }
}
