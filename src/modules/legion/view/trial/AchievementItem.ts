import { green, inUnits } from '#core/text/wording';
import { AchievementItemUI } from './ui/AchievementItemUI';

/** A reward for damage dealt in the trial. */
export class AchievementItem extends AchievementItemUI {
  protected override onData(): void {
    const { value, damage, achieveRew, state } = this.dataSource;
    const title = `累计造成${green(`(${inUnits(value)}/${inUnits(damage)})`)}点伤害`;
    this.showTask({ title, rewards: achieveRew, done: value, needed: damage, state });
    this.bar.show(value, damage, '');
  }
}
