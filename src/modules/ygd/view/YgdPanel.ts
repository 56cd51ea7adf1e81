import { ConvertUtil } from '#core/text/ConvertUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import type { YinGuoDianPackVO, YinGuoDianTaskMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { MissionStatus } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import type { YgdModule } from '../YgdModule';
import { packsInOrder, roughTime } from '../ygdRules';
import { YgdPanelUI } from './ui/YgdPanelUI';
import { YgdItem1 } from './YgdItem1';
import { YgdItem2 } from './YgdItem2';

const TAB_REDS = [RedID.v220001, RedID.v220002];

/** The event's two pages, over the whole screen. */
export class YgdPanel extends YgdPanelUI {
  readonly _param = FunctionUIConst.UI_YGD_DB;

  constructor(private readonly module: YgdModule) {
    super();
    new FullScreenAdapter(this);
    this._list1.cell = YgdItem1;
    this._list1.follow(({ missionId }) => missionId);
    this._list1.pickHandler = ({ status }) => status === MissionStatus.COMPLETE && module.onGetTaskGift();
    this._list2.cell = YgdItem2;
    this._list2.hold(({ id }) => id);
    this._list2.onButton(
      row => row.btn_buy,
      pack => module.takePack(pack),
    );
    this.boxLink.on('click', module, module.followLink);
    Object.assign(this.txt_time, { format: (left: number) => `${roughTime(left)}后结束`, endText: '' });

    const items = ItemConfig.getInstance();
    this.imgMoney.skin = MoneyUtil.getMoneyUrl(MoneyType.diamonds);
    this.imgMoney.tooltip = items.getToolTip(items.itemVO(ClientConst.DIAMOND));
    this.btnAdd.clickHandler = () => openById(FunctionConst.FUNCTION_RECHARGE);

    for (const [index, red] of TAB_REDS.entries()) RedPointUtil.regUI(red, this.btnTab.items[index]!);
    this.btnTab.selectHandler = index => index >= 0 && this.#turnTo(index === 0);
    this.on('enter', this, this.#begin).on('leave', this, () => (this.btnTab.selectedIndex = -1));
  }

  showInfo({ type, num1, num2, text, mvos, time }: YinGuoDianTaskMain_C): void {
    this.imgDesc.skin = `res/ui/ygd/img_task${type}.png`;
    this.txt_count.text = `奖励轮次:${num1}/${num2}`;
    this.txt_link.text = text;
    this.txt_time.countDown(time);
    this._list1.array = missionsInOrder(mvos);
  }

  showGift(packs: readonly YinGuoDianPackVO[]): void {
    this._list2.array = packsInOrder(packs);
  }

  refreshNum(): void {
    this.txt_money.text = ConvertUtil.tranStone(GameData.roleVO.diamondFill);
  }

  askPage(): void {
    if (this._list1.visible) this.module.onYinGuoDianTaskMain_S();
    else this.module.onYinGuoDianPackMain_S();
  }

  #begin(): void {
    this.btnTab.selectedIndex = 0;
    this.refreshNum();
  }

  #turnTo(isTasks: boolean): void {
    this._list1.visible = this.boxCycle.visible = isTasks;
    this._list2.visible = !isTasks;
    this._list1.startOver();
    this._list2.scrollTo(0);
    this.askPage();
  }
}
