import { catalogText } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { inUnits, lightGreen } from '#core/text/wording';
import { MallConfig } from '#data/bag/MallConfig';
import { GameData } from '#data/GameData';
import type { DisplayNode } from '#engine';
import { ComShop } from '#modules/common/view/ComShop';
import { seatsOf } from '#modules/contest/view/ui/podium';
import type { QxhRankingVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import type { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { showItemIcon } from '#ui/items/showItemIcon';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { Occupant } from '#ui/players/Seat';
import { idToLookAt, ladderBase, ladderTicket, nextGoal } from '../ladderRules';
import type { QunXianHuiModule } from '../QunXianHuiModule';
import { MainFightItemRender } from './MainFightItemRender';
import { QunXianLog } from './QunXianLog';
import { QunXianReward } from './QunXianReward';
import { QunXianSuccess } from './QunXianSuccess';
import { QunXianHuiUI } from './ui/QunXianHuiUI';

const HELP = 7060301;

function occupantOf(entry: QxhRankingVO | undefined): Occupant | undefined {
  if (!entry) return undefined;
  const { name, logo, stage, power, serverName } = entry;
  return { name, logo, stage, userId: idToLookAt(entry), value: `战力：${inUnits(power)}\n${serverName}` };
}

/** The map of the ladder: its first three, and below them the path with the role and its neighbours. */
export class QunXianHui extends QunXianHuiUI {
  readonly _param = FunctionUIConst.UI_QunXianHuiMain;
  readonly fightList: readonly MainFightItemRender[];
  readonly log = new TabFrame2({ titleSkin: 'qunXianHui/img_logTitle.png', panelView: new QunXianLog() });
  readonly shop = new TabFrame2({
    titleSkin: 'qunXianHui/img_duihuan.png',
    panelView: new ComShop(MallConfig.QUNXIANHUI),
  });
  readonly rewards = new QunXianReward();
  readonly success: TabFrame2<QunXianSuccess>;

  /** When the next ticket comes, in seconds of the server's clock; 0 while none is on its way. */
  #ticketDue = 0;
  /** The entry of the path with the role, to which the map has gone. */
  #own = -1;

  constructor(module: QunXianHuiModule) {
    super();
    new FullScreenAdapter(this);
    const entries = [this.fight1, this.fight2, this.fight3, this.fight4, this.fight5, this.fight6];
    this.fightList = entries.map(entry => new MainFightItemRender(entry, module));
    this.success = new TabFrame2({ titleSkin: 'qunXianHui/img_success.png', panelView: new QunXianSuccess(module) });
    // Those on the right look towards the path.
    for (const { anim } of [this.fight1, this.fight3, this.fight5]) anim.scaleX = -1;
    showItemIcon(this.tickets.icon, ladderTicket());
    this.refreshCost.txtNum.fontSize = 21;
    this.lblAddEnemy.format = seconds => `${TimeUtil.getTime0(seconds)}+1`;
    this.lblAddEnemy.askHandler = () => module.askState();
    this.map.scrollHandler = () => this.#playVisibleFigures();
    this.on('leave', this.lblAddEnemy, this.lblAddEnemy.stop);
    this.on('leave', this, () => (this.#own = -1));
    this.#bindButtons(module);
  }

  /** The server has said how long the next ticket takes. 0 stands for a whole period. */
  expectTicket(seconds: number): void {
    this.#ticketDue = TimeUtil.getMilliseconds() / 1000 + (seconds || ladderBase().propCd);
  }

  protected override onData(): void {
    const { topList, clist, topRanking } = this.dataSource;
    const goal = lightGreen(nextGoal(topRanking));
    for (const seat of seatsOf(this)) seat.show(occupantOf(topList.find(({ ranking }) => ranking === seat.place)));
    this.refreshCost.showCost(ClientConst.DIAMOND_BIND, ladderBase().refreshPrice);
    this.lblRank.text = `达到第${goal}名可领取<br/>&nbsp;&nbsp;当前排名：${topRanking}`;
    this.success.panelView.dataSource = this.dataSource;
    this.#showTickets();
    this.#goTo(clist.findIndex(({ userId }) => userId === GameData.roleUUID));
    this.#playVisibleFigures();
  }

  #goTo(own: number): void {
    const target = this.fightList[own]?.target;
    if (target && own !== this.#own) this.map.scrollTo(0, target.y - (this.height >> 1) + (target.height >> 1));
    this.#own = own;
  }

  #bindButtons(module: QunXianHuiModule): void {
    this.btnBack.on('click', this, this.removeSelf);
    this.btnHelp.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '聚义堂'));
    this.tickets.btn_add.on('click', module, module.onBuyEnemy);
    this.btnRefresh.on('click', module, module.refreshRivals);
    this.btnRank.on('click', module, module.onOpenRank);
    this.btnShop.on('click', this, () => bringUp(this.shop));
    this.btnReward.on('click', this, () => bringUp(this.rewards));
    this.btnSuccessReward.on('click', this, () => bringUp(this.success));
    this.btnLog.on('click', this, () => bringUp(this.log));
    this.log.on('enter', module, module.askForLog);
    RedPointUtil.regUI(RedID.v800052, this.btnSuccessReward);
  }

  /** What the entries offer depends on the tickets too. */
  #showTickets(): void {
    const { num, clist } = this.dataSource;
    const { propMax } = ladderBase();
    this.tickets.txt_count.text = `${num}/${propMax}`;
    for (const [index, entry] of this.fightList.entries()) entry.show(clist[index], num);
    if (num < propMax) {
      if (!this.#ticketDue) this.expectTicket(0);
      this.lblAddEnemy.countTo(this.#ticketDue);
      return;
    }
    this.#ticketDue = 0;
    this.lblAddEnemy.stop();
    this.lblAddEnemy.text = '';
  }

  #playVisibleFigures(): void {
    const { y: top, height } = this.map.visibleRect;
    const play = (figure: RoleDisplay, holder: DisplayNode) => {
      if (holder.visible && holder.y < top + height && holder.y + holder.height > top) figure.startPlay();
      else figure.stopPlay();
    };
    for (const seat of seatsOf(this)) play(seat.figure, seat.parent!);
    for (const { target } of this.fightList) play(target.anim, target);
  }
}
