/*
 * Puts six popups on one screen, scaled down and in two columns, each filled with sample data as
 * soon as it is made. #fill begins by stopping the frame loop, which the gallery needs in order to
 * stay as it is. Most popups get their data by a direct call, but the shop's goods are dispatched
 * on the Connection, the way a server message would arrive.
 */
import { Connection } from '#core/net/Connection';
import { FrameManager } from '#core/schedule/FrameManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { type DisplayNode, layout, preload } from '#engine';
import { type RankingRecord, RankType } from '#modules/common/RankingRecord';
import { ComShop } from '#modules/common/view/ComShop';
import { CongratulateGet } from '#modules/common/view/CongratulateGet';
import { GetTips } from '#modules/common/view/GetTips';
import { PersonRankView } from '#modules/common/view/PersonRankView';
import { NumericKeypad } from '#modules/numericKeypad/view/NumericKeypad';
import { Cmd } from '#tables/Cmd';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { readTables } from './readTables';
import { startGallery } from './startGallery';

/**
 * At this scale a popup as wide as the screen takes 720 * 0.49, about 353, so one placed at x 4
 * ends before the second column begins.
 */
const SCALE = 0.49;
const SECOND_COLUMN = 362;
/**
 * Entries are parted by a bar, each an item id and a number parted by a comma.
 */
const REWARDS = '40011,3|240002,500|230102,12|42003,1|10112,1|10113,1|10114,1';
const NAMES = ['云中客', '剑无痕', '白衣卿相', '萧十一郎', '青莲居士', '沈浪', '逍遥子', '燕南天', '花无缺'];
const RULES =
  '1. 每件装备可以淬炼，消耗寒铁精英。<br/>2. 全部装备达到同一阶，所有装备基础属性提升。<br/>3. 替换装备时，淬炼等级保留在部位上，不会丢失。';

/** Ranks 1 to 9, without the second. */
function ranking(): RankingRecord[] {
  // The values follow from the index: the first has data 120 and is alone in having a horse, the
  // ninth has 120 - 7 * 8 = 64, head 109 and grade 4.
  const records = NAMES.map((name, index) => ({
    ranking: index + 1,
    type: RankType.DEMON_TOWER,
    name,
    data: 120 - 7 * index,
    head: { head: 101 + index, frame: 1_110_001 + (index % 3), grade: 1 + (index % 5) },
    stage: { stage: 1 + 3 * (index % 5), title: 0 },
    logo: { clothesId: index % 2 ? 2_022_000 : 1_021_000, horseId: index ? 0 : 1001 },
  }));
  // Filtering comes after numbering, so the others keep their ranks: eight records remain, 1 and
  // then 3 to 9.
  return records.filter(record => record.ranking !== 2) as RankingRecord[];
}

/** Shows the popups that features share, side by side and at rest. They are larger in the game. */
export class PopupGallery extends layout(
  { width: 720, height: 1280 },
  preload('numericKeypad/btn_1.png', 'mainUI/img_redPoint.png'),
) {
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    startGallery(this);
  }

  /** Without its ticks nothing closes by itself. */
  #fill(): void {
    FrameManager.getInstance().stopFrameLoop();
    const items = ItemConfig.getInstance();
    const ranks = new PersonRankView();
    ranks.setDataSource(ranking(), 4, 99, RankType.DEMON_TOWER, { conditions: ['', '通关百层'] });
    this.#show(new TabFrame2({ titleSkin: 'common/img_personRank.png', panelView: ranks }), 4, 0);
    this.#show(new TabFrame2({ panelView: new ComShop(1) }), SECOND_COLUMN, 0);
    // Comes after the shop has been made, since an event reaches only those who already listen for
    // it.
    Connection.getInstance().dispatchEvent(Cmd.MallLabel_C, {
      label: 1,
      goods: [{ id: 1006, buyNum: 1, per: 0 }],
      type: 0,
      typeArgs: 0,
    });

    const rewards = new CongratulateGet();
    rewards.showItems(items.getItemVoList(REWARDS)!);
    this.#show(rewards, 4, 580);
    const extra = new GetTips();
    extra.showItems(items.getItemVoList('230102,3|40011,20|240002,20000')!);
    this.#show(extra, 4, 950);

    const rules = new CommonDescPanel();
    rules.showInfo(RULES, '淬炼说明');
    this.#show(rules, SECOND_COLUMN + 40, 560);
    this.#show(new NumericKeypad(), SECOND_COLUMN + 90, 910);
  }

  #show(popup: DisplayNode, x: number, y: number): void {
    // The position is in the gallery's own coordinates, so the scale does not change it. The chain
    // relies on addChild, scale and move each returning the popup.
    this.addChild(popup).scale(SCALE).move(x, y);
  }
}
