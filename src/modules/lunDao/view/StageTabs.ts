import type { Callback } from '#engine';
import { HBox, runCallback } from '#engine';
import { stageLabel } from '../bracket';
import type { BracketStage } from '../LunDaoConfig';
import { LunDaoTabItemUI } from './ui/LunDaoTabItemUI';

/** The stages of the bracket as tabs. A locked one takes no click. */
export class StageTabs extends HBox {
  /** Runs when the player chooses a stage. */
  chooseHandler: Callback<[stage: BracketStage]> = null;
  stages: readonly BracketStage[] = [];
  tabs: readonly LunDaoTabItemUI[] = [];
  selected: BracketStage | undefined;

  show(stages: readonly BracketStage[], isLocked: (stage: BracketStage) => boolean): void {
    for (const tab of this.tabs.slice(stages.length)) tab.destroy();
    this.stages = stages;
    this.tabs = stages.map((stage, place) => {
      const tab = this.tabs[place] ?? this.#makeTab(place);
      tab.txt.text = stageLabel(stage);
      tab.lock.visible = isLocked(stage);
      return tab;
    });
  }

  /** The latest stage that is open. */
  get newest(): BracketStage | undefined {
    return this.stages.filter((_, place) => !this.tabs[place]!.lock.visible).at(-1);
  }

  /** Marks a stage by its index, and tells nobody. */
  select(index: number): void {
    this.selected = this.stages[index - 1];
    for (const [place, { btn }] of this.tabs.entries()) btn.selected = place + 1 === index;
  }

  #makeTab(place: number): LunDaoTabItemUI {
    const tab = this.addChild(new LunDaoTabItemUI());
    return tab.on('click', this, () => {
      if (tab.lock.visible) return;
      this.select(place + 1);
      runCallback(this.chooseHandler, this.stages[place]!);
    });
  }
}
