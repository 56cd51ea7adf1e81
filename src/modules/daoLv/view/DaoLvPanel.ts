import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { registerWhile } from '#modules/guide/registerWhile';
import type { TaoistCoupleVO } from '#proto';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { followBag } from '#ui/items/followBag';
import { SideWindow } from '#ui/layers/SideWindow';
import { DaoLvConfig } from '../DaoLvConfig';
import { explain } from '../daoLvRules';
import type { TaoistCoupleModule } from '../TaoistCoupleModule';
import { DaoLvItem } from './DaoLvItem';
import { DaoLvLevelUpPanel } from './DaoLvLevelUpPanel';
import { DaoLvRolePanel } from './DaoLvRolePanel';
import { DaoLvPanelUI } from './ui/DaoLvPanelUI';

const HELP = 7020501;
const ROLE_FRAME = { titleSkin: 'daoLv/img_title1.png', windowId: 7020403 };

/** The cards of all companions, and what they add together. */
export class DaoLvPanel extends DaoLvPanelUI {
  readonly levelUp = new SideWindow(() => new DaoLvLevelUpPanel());
  readonly #roleFrame: SideWindow<BaseTitleFrame<DaoLvRolePanel>>;
  readonly #config = DaoLvConfig.getInstance();

  constructor(private readonly module: TaoistCoupleModule) {
    super();
    this.#roleFrame = new SideWindow(
      () => new BaseTitleFrame({ ...ROLE_FRAME, panelView: new DaoLvRolePanel(module) }),
    );
    this._list.cell = DaoLvItem;
    this._list.renderHandler = (card, index) => registerWhile(!index, GuideID.ID31, card);
    this._list.pickHandler = companion => this.openCompanion(companion);
    this.tanHao.on('click', this, () => explain(HELP));
    followBag(this, () => this._list.refresh(), { currencies: false });
  }

  /** The page of one companion, once it has been opened. */
  get page(): DaoLvRolePanel | undefined {
    return this.#roleFrame.made?.panelView;
  }

  showInfo(): void {
    const { companions, msg, attList, showAttrArr } = this.#config;
    const totalOf = (key: string) => AttrUtil.getAttributeVO(key, msg?.attrs ?? []) ?? { key, value: '0' };
    this._list.array = companions;
    this.txt_attr1.show(attList.map(totalOf));
    this._attrList.show(showAttrArr.filter(key => !attList.includes(key)).map(totalOf));
    this.page?.renew();
  }

  openCompanion(companion: TaoistCoupleVO): void {
    this.#roleFrame.open().panelView.showInfo(companion);
  }

  /** A new level is celebrated, and of the talents that came with it the highest. */
  onGiftBack(changed: readonly TaoistCoupleVO[]): void {
    const config = this.#config;
    const known = changed.filter(({ id }) => config.getCompanion(id));
    const risen = known.filter(({ id, favorability }) => favorability !== config.getLv(id));
    const talents = risen.flatMap(companion =>
      config.getTalentLevels(config.getLv(companion.id), companion.favorability).map(level => ({ companion, level })),
    );
    for (const companion of known) config.keep(companion);
    this.page?.leaveSpentGift();
    this.showInfo();
    // What all of them add together comes with the list only.
    if (risen.length) this.module.onTaoistCoupleMain_S();
    if (risen.some(({ id }) => id === this.page?.companionId)) this.page!.showEffect();
    const talent = talents.at(-1);
    if (talent) this.levelUp.open().showInfo(talent.companion, talent.level);
  }
}
