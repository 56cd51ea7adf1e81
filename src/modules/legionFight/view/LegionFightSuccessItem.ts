/*
 * Turns a goal into the fields that showTask draws. The type picks the wording for the player or
 * his guild, and max serves both as the number in the title and as the amount needed.
 */
import { Side, stateOfSuccess } from '../warRules';
import { LegionFightSuccessItemUI } from './ui/LegionFightSuccessItemUI';

/** A number of sorties to reach, and its reward. */
export class LegionFightSuccessItem extends LegionFightSuccessItemUI {
  protected override onData(): void {
    const { type, count, max, reward } = this.dataSource;
    const title = `${type === Side.PERSON ? '累计出战' : '帮派总出战'}${max}次`;
    this.showTask({ title, rewards: reward, done: count, needed: max, state: stateOfSuccess(this.dataSource) });
  }
}
