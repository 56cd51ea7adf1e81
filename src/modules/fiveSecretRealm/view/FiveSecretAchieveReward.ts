import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { PersonRankItem } from '#modules/common/view/PersonRankItem';
import type { FiveSecretRealmModule } from '../FiveSecretRealmModule';
import { floorName } from '../floorName';
import { FiveSecretAchieveRewardUI } from './ui/FiveSecretAchieveRewardUI';

/** A floor that some players of the server must clear, who has, and what all win by it. */
export class FiveSecretAchieveReward extends FiveSecretAchieveRewardUI {
  readonly #floors = WuxinCopyConfig.getInstance()
    .getAchiveRewards()
    .filter(({ checkpoint3 }) => checkpoint3);
  #page = -1;

  constructor(private readonly module: FiveSecretRealmModule) {
    super();
    this.list.cell = PersonRankItem;
    this.btnLeft.clickHandler = () => this.#turn(-1);
    this.btnRight.clickHandler = () => this.#turn(1);
    this.btmGet.clickHandler = () => module.claimAchievement();
  }

  protected override onData(): void {
    const { args, reachNum, maxNum, isGet, voList } = this.dataSource;
    const floor = WuxinCopyConfig.getInstance().getCopyMode(args);
    this.#page = this.#floors.findIndex(({ id }) => id === args);
    this.btnLeft.visible = this.#page > 0;
    this.btnRight.visible = this.#page < this.#floors.length - 1;
    this.progressBar.show(reachNum, maxNum, `${reachNum}/${maxNum}`);
    this.lbldes.text = floor ? `本服任意${maxNum}名道友通关${floorName(args)}` : '';
    this.item.showItem(ItemConfig.getInstance().getItemVoList(this.#floors[0]?.checkpoint3)?.[0], { type: 2 });
    this.btmGet.visible = !!floor && !isGet && reachNum >= maxNum;
    this.iconGeted.visible = isGet;
    this.list.array = voList;
    this.imgKong.visible = !voList.length;
  }

  #turn(by: number): void {
    const floor = this.#floors[this.#page + by];
    if (floor) this.module.askAchievement(floor.id);
  }
}
