import { PetDataManager } from '#data/roles/PetDataManager';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { playerOf, type RankingRecord } from '../RankingRecord';
import { lookAtPlayer } from './lookAtPlayer';
import type { PersonRankTopItemUI } from './ui/PersonRankTopItemUI';

/** A place on the podium, on which its player stands. A click shows him. */
export class PersonRankTopRender {
  readonly #view: PersonRankTopItemUI;
  readonly #figure = new RoleDisplay();
  #userId = '';

  constructor(view: PersonRankTopItemUI, place: number) {
    this.#view = view;
    view.iconRank.skin = `common/img_rank${place}.png`;
    view.iconRankBg.skin = `common/img_rankbg${place}.png`;
    view.imgDizuo.addChild(this.#figure).move(view.imgDizuo.width >> 1, 0);
    view.on('click', this, () => lookAtPlayer(this.#userId));
    this.showVacancy();
  }

  showPlayer(record: RankingRecord): void {
    const { userId, name, stage, logo, petId = 0, value } = playerOf(record);
    this.#show(userId, name, value);
    this.#view.lblCondtion.visible = false;
    showStageOrTitle(this.#view, stage);
    this.#figure.updateLogo(logo ?? {});
    this.#figure.petMode = PetDataManager.getInstance().getPetMode(petId) ?? null;
    this.#figure.startPlay();
  }

  /** Nobody stands here; perhaps it is said what it takes. */
  showVacancy(condition = ''): void {
    this.#show('', '虚位以待', '');
    this.#view.lblCondtion.visible = !!condition;
    this.#view.lblCondtion.text = `上榜条件：\n${condition}`;
    showStageOrTitle(this.#view);
    this.#figure.stopPlay();
    this.#figure.updateLogo({});
    this.#figure.petMode = null;
  }

  #show(userId: string, name: string, value: string): void {
    this.#userId = userId;
    this.#view.lblName.text = name;
    this.#view.lblLayer.text = value;
  }
}
