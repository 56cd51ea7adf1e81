import type { ComboBox } from '#engine';
import { LunDaoConfig } from '../LunDaoConfig';

/** Lets a drop-down list choose among the groups of realms, by their names. */
export class GroupChooser {
  #names: string[] = [];
  #shown = '';

  /**
   * `choose` runs with the stages of the group, as tables write them, when the player has picked another one. Until that
   * is shown, the list names the present one: a reply may be lost, and then the other can be picked again.
   */
  constructor(
    private readonly box: ComboBox,
    choose: (grade: string) => void,
  ) {
    box.selectHandler = () => {
      const picked = box.selectedLabel;
      if (picked === this.#shown) return;
      this.#write();
      choose(LunDaoConfig.getInstance().gradeOf(picked));
    };
  }

  show({ groups, group }: { readonly groups: readonly number[]; readonly group: number }): void {
    const config = LunDaoConfig.getInstance();
    this.#names = [...new Set(groups.map(id => config.groupName(id)))];
    this.#shown = config.groupName(group);
    this.box.intSelectIndex = -1;
    this.box.labels = this.#names;
    this.#write();
  }

  #write(): void {
    this.box.intSelectIndex = this.#names.indexOf(this.#shown);
  }
}
