import { DebugAlert } from '#core/DebugAlert';
import { LegionConfig } from '#data/guild/LegionConfig';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import { SceneConfig } from '#data/scene/SceneConfig';
import { Tween } from '#engine';
import { FunctionConst } from '#tables/FunctionConst';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { GuildTrialBloodBarUI } from './ui/GuildTrialBloodBarUI';

const COLOURS = 8;
const DRAIN_MS = 900;

const skinOf = (bar: number) => (bar > 0 ? `legionExercise/${bar % COLOURS}.png` : '');

/** The life of a boss as many bars, one above the other, and the boxes that its wounds have earned. */
export class GuildTrialBloodBar extends GuildTrialBloodBarUI {
  #bars = 1;
  #barsPerBox = 1;
  #shownBars = 0;
  #fill = 0;

  constructor() {
    super();
    this.on('leave', this, () => Tween.clear(this));
  }

  /** How much of the topmost bar is left, 0 to 1. */
  get fill(): number {
    return this.#fill;
  }
  set fill(value: number) {
    this.#fill = value;
    ClipUtil.setRectMask(this.imgHpBar, this.imgBg, value, 'right');
  }

  /** Within one bar the loss can be watched. */
  updateBar(animate: boolean): void {
    const { hp, hpMax } = this.dataSource;
    const left = hpMax > 0 ? (Math.max(hp, 0) * this.#bars) / hpMax : 0;
    const bars = Math.ceil(left);
    const fill = bars && left - (bars - 1);
    const boxes = (this.#bars - left) / this.#barsPerBox;
    this.fontBloodNum.text = `${bars}x`;
    this.fontBloodPer.text = `${Math.round(100 * fill)}%`;
    this.fontBoxNum.text = bars ? Math.floor(boxes) : Math.ceil(boxes);
    this.imgHpBar.skin = skinOf(bars);
    this.imgHpBar2.skin = skinOf(bars - 1);
    Tween.clear(this);
    if (animate && bars === this.#shownBars) Tween.to(this as GuildTrialBloodBar, { fill }, DRAIN_MS);
    else this.fill = fill;
    this.#shownBars = bars;
  }

  protected override onData(): void {
    const { templateId } = this.dataSource;
    const monster = MonsterConfig.getInstance().getMonsterMode(templateId);
    const stage = SceneConfig.getInstance().getVOByMonTempId(FunctionConst.FUNCTION_LEGION_TRIAL, templateId);
    const row = stage && LegionConfig.getInstance().trialChallengeDic.get(stage.uId);
    if (!monster) DebugAlert.alert_message(`不存在的boss模板${templateId}`);
    this.#bars = monster?.bloodNum || 1;
    this.#barsPerBox = Number(row?.bvCondition) || this.#barsPerBox;
    this.updateBar(false);
  }
}
