import { ConfigManager } from '#core/resources/ConfigManager';
import { indexBy, rising, type TableRow } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { timers } from '#engine';
import { GuideStepVO } from './GuideStepVO';
import { GuideTriggerType } from './GuideTriggerType';
import { GuideVO } from './GuideVO';

const rowsOf = (table: string) => ConfigManager.getJsonList<TableRow>(table);
const holding = (guides: ReadonlyMap<number, GuideVO>, step: number) =>
  [...guides.values()].find(({ steps }) => steps.includes(step));

/** The guides that can still come, by rising id, and the steps of all. */
export class GuideConfig {
  static getInstance(): GuideConfig {
    return single(GuideConfig);
  }

  guideConfigDic = new Map<number, GuideVO>();
  secondConfigDic = new Map<number, GuideVO>();
  guideStepConfigDic = new Map<number, GuideStepVO>();
  /** Guides that start when a control shows, after a step, and when the player is idle. */
  guideType4Data: readonly GuideVO[] = [];
  guideType5Data: readonly GuideVO[] = [];
  guideType7Data: readonly GuideVO[] = [];
  isLoadConfig = false;
  /** Runs once, in the frame after the tables have been read. */
  callBack: (() => void) | undefined;

  /** By id, the first later guide that has the same steps. */
  readonly #sameGuide = new Map<number, number>();
  readonly #deleted = new Set<GuideVO>();

  initXML(): void {
    const guides = rowsOf(ConfigManager.GUIDE_CONFIG).map(row => new GuideVO(row));
    const seconds = rowsOf(ConfigManager.GUIDE_CONFIG2).map(row => new GuideVO(row, true));
    const steps = rowsOf(ConfigManager.GUIDE_STEP_CONFIG).map(row => new GuideStepVO(row));
    this.#findTwins(guides);
    this.#keep([...guides, ...seconds]);
    this.#listTriggers(this.guideConfigDic.values());
    this.guideStepConfigDic = indexBy(steps, 'step');
    this.isLoadConfig = true;
    if (this.callBack) timers.frameOnce(1, this, this.callBack);
    this.callBack = undefined;
  }

  getGuideById(id: number): GuideVO | undefined {
    return this.guideConfigDic.get(id);
  }

  getGuideStepById(step: number): GuideStepVO | undefined {
    return this.guideStepConfigDic.get(step);
  }

  /** Those of its steps that the table has. */
  stepsOf({ steps }: GuideVO): GuideStepVO[] {
    return steps.flatMap(step => this.getGuideStepById(step) ?? []);
  }

  getGuideByStepId(step: number): GuideVO | undefined {
    return holding(this.guideConfigDic, step);
  }

  getGuide2ByStepId(step: number): GuideVO | undefined {
    return holding(this.secondConfigDic, step);
  }

  getGuideType4ById(value: number): GuideVO | undefined {
    return this.guideType4Data.find(({ parameter }) => parameter === value);
  }

  /** The guide will not come again in this run. */
  delGuideConfigBy(id: number): void {
    const guides = this.guideConfigDic.has(id) ? this.guideConfigDic : this.secondConfigDic;
    const guide = guides.get(id);
    if (!guide) return;
    guides.delete(id);
    this.#deleted.add(guide);
    for (const list of ['guideType4Data', 'guideType5Data', 'guideType7Data'] as const) {
      this[list] = this[list].filter(one => one !== guide);
    }
  }

  /** Nor will the guide that repeats its steps. */
  delGuideGroup(id: number): void {
    this.delGuideConfigBy(id);
    this.delGuideConfigBy(this.#sameGuide.get(id) ?? id);
  }

  /** A main guide that was taken out can be played again by who asks for it. It starts no more by itself. */
  bringBack(id: number): GuideVO | undefined {
    const guide = [...this.#deleted].find(one => one.id === id && !one.second);
    if (!guide) return undefined;
    this.#deleted.delete(guide);
    this.#keep([...this.guideConfigDic.values(), ...this.secondConfigDic.values(), guide]);
    return guide;
  }

  /** Takes the hints for the idle off their list once the role has reached their level. */
  dropOutgrown(): void {
    this.guideType7Data = this.guideType7Data.filter(({ parameter }) => GameData.roleVO.level < parameter);
  }

  /** Brings all guides back. Second ones start by themselves only if that is asked for. */
  reset(withSecond = false): void {
    const all = [...this.guideConfigDic.values(), ...this.secondConfigDic.values(), ...this.#deleted];
    this.#deleted.clear();
    this.#keep(all);
    this.#listTriggers(all.filter(({ second }) => withSecond || !second).sort((a, b) => a.id - b.id));
  }

  #keep(guides: readonly GuideVO[]): void {
    const byId = (kept: readonly GuideVO[]) => rising(indexBy(kept, 'id'));
    this.guideConfigDic = byId(guides.filter(({ second }) => !second));
    this.secondConfigDic = byId(guides.filter(({ second }) => second));
  }

  #findTwins(guides: readonly GuideVO[]): void {
    const lowest = new Map<string, number>();
    for (const { id, stepStr } of guides) {
      const earlier = lowest.get(stepStr);
      if (earlier !== undefined) {
        this.#sameGuide.set(id, id);
        if (!this.#sameGuide.has(earlier)) this.#sameGuide.set(earlier, id);
      }
      lowest.set(stepStr, Math.min(id, earlier ?? id));
    }
  }

  #listTriggers([...guides]: Iterable<GuideVO>): void {
    const ofType = (type: number) => guides.filter(guide => guide.type === type);
    this.guideType4Data = ofType(GuideTriggerType.ADD_TO_STAGE);
    this.guideType5Data = ofType(GuideTriggerType.FINISH_STEP);
    this.guideType7Data = ofType(GuideTriggerType.STATIC_HANDLE);
    this.dropOutgrown();
  }
}
