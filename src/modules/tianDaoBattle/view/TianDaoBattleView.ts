import { catalogText } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { AttrUtil } from '#data/roles/AttrUtil';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { ReportManager } from '#modules/report/ReportManager';
import type { BenYuanMain_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { LevelState, TianDaoBattleConfig, type TrialLevel } from '../TianDaoBattleConfig';
import { TianDaoBattleItem } from './TianDaoBattleItem';
import { TianDaoBattleTopItemUI, TianDaoBattleUI } from './ui/TianDaoBattleUI';

const HELP = 7021301;
/** What the reports call the trials, by their place. */
const ELEMENTS = ['metal', 'wood', 'water', 'fire', 'earth'];

class TianDaoBattleTopItem extends TianDaoBattleTopItemUI {
  protected override onData(): void {
    this.img.skin = `TianDaoBattle/img_${this.dataSource}.png`;
  }
}

function fight({ barrierId, condition }: TrialLevel): void {
  DispatchManager.dispatchEventN(ModuleCommand.START_FIGHT, FunctionConst.FUNCTION_BEN_YUAN, `${barrierId}`, condition);
}

function showMonster({ monster }: TrialLevel): void {
  MaoXianAttrPanel.getInstance().showInfo(AttrUtil.getAttrVOs(monster?.attribute) ?? [], '怪物信息');
}

/** The banners of the trials above the ladder of one of them. */
export class TianDaoBattleView extends TianDaoBattleUI {
  readonly _param = FunctionUIConst.UI_BEN_YUAN;

  readonly #config = TianDaoBattleConfig.getInstance();

  constructor() {
    super();
    new FullScreenAdapter(this);
    this.list1.cell = TianDaoBattleTopItem;
    this.list1.array = this.#config.getTypes();
    this.list1.selectHandler = () => this.#showLadder();
    this.list2.cell = TianDaoBattleItem;
    // A ladder on which the player has climbed goes on to its next level.
    this.list2.follow(({ type, barrierId }) => [type, barrierId, this.#floorOf(type)].join(), {
      top: levels => levels.findIndex(level => level?.state === LevelState.OPEN) - 1,
    });
    this.list2.onButton(row => row.btnFight, fight);
    this.list2.onButton(row => row.btndetail, showMonster);
    this.btnHelp.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '试炼说明');
    RedPointUtil.regUI(RedID.v800071, this.btnSuzhan);
    this.on('enter', this, this.#begin);
  }

  setDataSource({ num }: BenYuanMain_C): void {
    this.onCleanNum(num);
    this.#showLadder();
  }

  onCleanNum(count: number): void {
    this.btnSuzhan.gray = count <= 0;
    this.lblNum.text = `今日可扫荡次数：${count}/1`;
  }

  /** The ladder comes with the answer. */
  #begin(): void {
    this.list1.intSelectIndex = 0;
    this.list2.array = [];
  }

  #floorOf(type: number): number {
    return this.#config.guanka.get(type)?.barrierId ?? 0;
  }

  #showLadder(): void {
    const type = this.list1.selectedItem;
    if (!type) return;
    this.list2.array = this.#config.levelsOf(type);
    const element = ELEMENTS[this.list1.selectedIndex];
    const floor = this.#floorOf(type);
    if (element)
      ReportManager.event(`jianghu_wuxing_${element}_display`, { [`wuxing_${element}_current_floor`]: floor });
  }
}
