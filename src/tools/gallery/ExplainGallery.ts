/*
 * Shows popups filled with sample data at about half size in two columns, above a full-size
 * comparison of two pieces. The constructor sets up the page and the orb flight at once, but the
 * popups wait for the tables, since attributes and items are looked up through them. When `ready`
 * settles without an error, every popup has been added and the comparison has been filled.
 */
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { type DisplayNode, layout, layoutOf, part, preload } from '#engine';
import { LegionFightAlert } from '#modules/common/view/LegionFightAlert';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { attributeRows } from '#ui/compare/attributeRows';
import { PieceComparison } from '#ui/compare/PieceComparison';
import { Orbs } from '#ui/effects/Orbs';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { nameCard } from '#ui/players/parts';
import { readOdds } from '#ui/rows/OddsRow';
import { readTables } from './readTables';
import { startGallery } from './startGallery';

/**
 * A popup 720 wide shrinks to about 353, so one placed at x 4 ends near 357, just before the
 * second column at 364.
 */
const SCALE = 0.49;
const SECOND_COLUMN = 364;
/**
 * Indexed by quality number. The first entry only fills index 0, so that 2 gives 良品 and 6 gives
 * 神品.
 */
const QUALITIES = ['', '凡品', '良品', '上品', '极品', '仙品', '神品'];
const WORN = 'gongJi,1200|fangYu,800|hpMax,125000';
/**
 * The first three attributes repeat those of WORN in the same order: one higher (1500 to 1200),
 * one lower (640 to 800) and one equal. The fourth has no counterpart. `#compare` splits the list
 * by position, so keep new attributes at the end.
 */
const FOUND = 'gongJi,1500|fangYu,640|hpMax,125000|baoJi,350';
const RULES =
  '1. 每周六开战，各帮派分组对决。<br/>2. 击败对方成员可得积分，积分高的一方获胜。<br/>3. 奖励在战后通过邮件发放。';

class HeroSuccess extends layoutOf(SuccessPopup)(
  { height: 540, titleSkin: 'res/bg/img_jhcg.png' },
  nameCard('card', { centerX: 0, y: 130 }),
) {}

/** The popups that explain, compare and celebrate. A click on "分 解" throws orbs. */
export class ExplainGallery extends layout(
  { width: 720, height: 1280 },
  preload('mainUI/img_redPoint.png'),
  part(PieceComparison)('pieces', { y: 860 }),
) {
  /**
   * Field initialisers run right after `super()`, so reading starts before `startGallery`, yet
   * `#fill` runs only after the constructor has returned. An error in reading or in filling
   * rejects this promise.
   */
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    startGallery(this);
    const orbs = new Orbs(this);
    const flight = { skin: 'common/8.png', count: 5, from: { x: 360, y: 1000 }, to: this.pieces.boxOrg.itemGrid };
    this.pieces.btnBroken.clickHandler = () => orbs.burst(flight);
  }

  #fill(): void {
    const attributes = new MaoXianAttrPanel();
    attributes.showTotals(AttrUtil.getAttrVOs(FOUND)!, '详细属性');
    this.#show(attributes, 20, 10);

    const rules = new LegionFightAlert();
    rules.showInfo(RULES);
    this.#show(rules, 34, 410);

    const success = new HeroSuccess();
    success.card.show({ name: '柳如烟', quality: 4, body: 2_022_000 });
    this.#show(success, 4, 570);

    const frame = new TabFrame4();
    const tabs = ['商城', '礼包', '兑换'].map((label, index) => ({ uiId: 0, funcId: 0, index, label, isOpen: true }));
    // `!tab.index` is true for index 0 alone, so the first tab starts out selected.
    frame.refreshTab(tabs.map(tab => ({ ...tab, isSelect: !tab.index })));
    this.#show(frame, SECOND_COLUMN, 10);

    const odds = new OddsPopup();
    // The second numbers add up to 10000 (5500 + 3090 + 1200 + 209 + 1). The callback turns each
    // quality into its name. The row appended below brings its chance as finished text.
    const rows = readOdds('2,5500|3,3090|4,1200|5,209|6,1', quality => QUALITIES[quality]!);
    odds.showInfo([...rows, { name: '玄铁令×10', chance: '必得' }], { tip: '每十次必得极品以上。' });
    this.#show(odds, SECOND_COLUMN + 56, 580);
    this.#compare();
  }

  #compare(): void {
    // The order of the ids matters: the first is the piece found, the second the one worn. The `!`
    // marks vanish at run time, so both ids must be in the tables.
    const [item, wornItem] = ItemConfig.getInstance().getItemVoList('10114,1|10113,1')!;
    const [found, worn] = [AttrUtil.getAttrVOs(FOUND)!, AttrUtil.getAttrVOs(WORN)!];
    // The found piece gets two groups: three attributes set against the worn ones, and the rest
    // set against an empty list.
    this.pieces.show(
      { item: item!, power: 5480, groups: [attributeRows(found.slice(0, 3), worn), attributeRows(found.slice(3), [])] },
      { item: wornItem!, power: 4200, groups: [attributeRows(worn)] },
    );
  }

  #show(popup: DisplayNode, x: number, y: number): void {
    this.addChild(popup).scale(SCALE).move(x, y);
  }
}
