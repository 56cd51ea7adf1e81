import { catalogText, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { WordFilter } from '#core/text/WordFilter';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { ReportManager } from '#modules/report/ReportManager';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { followBag } from '#ui/items/followBag';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { ChangeNameUI } from './ui/ChangeNameUI';

const RENAME_CARD = 222000;
const LONGEST = 7;
const Texts = { badName: 8040204, logInAgain: 8000041 };

const heldCards = () => ItemConfig.getNumByTempId(RENAME_CARD);

/** Gives the role another name, for a rename card. */
export class RenameCardPanel extends ChangeNameUI {
  /** The reply does not repeat it. */
  #askedName = '';
  readonly #logInAgain = new SingleAlert();

  constructor() {
    super();
    const items = ItemConfig.getInstance();
    const card = items.getItemByTemplateId(RENAME_CARD);
    Object.assign(this.imgCard, { skin: `res/icon/big/${card.icon}.png`, tooltip: items.getToolTip(card) });
    this.btnSure.clickHandler = () => this.#confirm(this.txtName.text.trim());
    this.on('enter', this, this.#showCards).on('leave', this, () => (this.txtName.text = ''));
    followBag(this, () => this.#showCards());
    Connection.getInstance().addSocketListener(Cmd.RenameCardMain_C, this.#renamed, this);
  }

  #showCards(): void {
    this.lblCount.text = `${heldCards()}/1`;
    this.lblCount.color = heldCards() ? ClientConst.GREEN : ClientConst.RED;
  }

  #confirm(name: string): void {
    if (WordFilter.getInstance().checkIllegal(name) || [...name].length > LONGEST) notice1(catalogText(Texts.badName));
    else if (!heldCards()) Shortfall.showSource(RENAME_CARD);
    else if (Connection.getInstance().sendOnce({ name }, Cmd.RenameCardMain_S, Cmd.RenameCardMain_C))
      this.#askedName = name;
  }

  #renamed(): void {
    if (!this.#askedName) return;
    GameData.roleVO.name = this.#askedName;
    GameData.roleVO.updateHeadTopInfo();
    DispatchManager.dispatchEvent(ModuleCommand.RoleSelfAttributeChange);
    this.#logInAgain.show(catalogText(Texts.logInAgain), { yesHandler: () => ReportManager.getInstance().onLogout() });
  }
}
