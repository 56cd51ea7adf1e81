import type { ComboBox } from '#engine';
import { LunDaoConfig } from '../LunDaoConfig';

/** Lets a drop-down list choose among the groups of realms, by their names. */
export class GroupChooser {
  #shown = '';

  /** `choose` runs with the stages of the group, when the player has picked another one. */
  constructor(
    private readonly box: ComboBox,
    choose: (grade: string) => void,
  ) {
    box.selectHandler = () => {
      if (box.selectedLabel === this.#shown) return;
      this.#shown = box.selectedLabel;
      choose(this.grade);
    };
  }

  /** The stages of the group that is shown, as tables write them. */
  get grade(): string {
    return LunDaoConfig.getInstance().gradeOf(this.#shown);
  }

  show({ groups, group }: { readonly groups: readonly number[]; readonly group: number }): void {
    const config = LunDaoConfig.getInstance();
    const names = [...new Set(groups.map(id => config.groupName(id)))];
    this.#shown = config.groupName(group);
    this.box.intSelectIndex = -1;
    this.box.labels = names;
    this.box.intSelectIndex = names.indexOf(this.#shown);
  }
}
