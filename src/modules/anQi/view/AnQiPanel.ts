import { catalogText } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type {
  HiddenWeaponDetailsVO,
  HiddenWeaponDrag_C,
  HiddenWeaponMain_C,
  HiddenWeaponOpen_C,
  HiddenWeaponTuJian_C,
  HiddenWeaponUp_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { Orbs } from '#ui/effects/Orbs';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { followBag } from '#ui/items/followBag';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { AnQiModule } from '../AnQiModule';
import { type Entry, entriesFor, isSealed } from '../weapons';
import { AnQiFightGrid } from './AnQiFightGrid';
import { AnQiGrid } from './AnQiGrid';
import { AnQiOpenBox, BOXES } from './AnQiOpenBox';
import { AnQiSkillTips } from './AnQiSkillTips';
import { AnQiTuJianPanel } from './AnQiTuJianPanel';
import { AnQiUpPanel } from './AnQiUpPanel';
import { AnQiPanelUI } from './ui/AnQiPanelUI';

/** The panel raises it with the index of the tab that it shows. */
export const AN_QI_SELECT_CHANGE = 'AN_QI_SELECT_CHANGE';

const TIP = 7021902;
const HELP = 7021903;
const BAG = { grids: 12, columns: 4, x: 23, y: 336, pitchX: 144, pitchY: 130 };
const COINS = { skin: 'common/8.png', from: { x: 310, y: 725 }, ms: 250 };
const MOST_COINS = 5;

const config = () => AnQiConfig.getInstance();

/** The fight slots of both hands, and the bag and the boxes of one. */
export class AnQiPanel extends AnQiPanelUI {
  readonly _fightGridArr = [AnQiConfig.TYPE1, AnQiConfig.TYPE2].map((type, index) =>
    this.addChild(new AnQiFightGrid(type)).move(104 + 210 * index, 68),
  );
  readonly _gridArr = Array.from({ length: BAG.grids }, (_, index) => {
    const [column, row] = [index % BAG.columns, Math.floor(index / BAG.columns)];
    return this.addChild(new AnQiGrid(index + 1)).move(BAG.x + BAG.pitchX * column, BAG.y + BAG.pitchY * row);
  });
  readonly _openGridArr: readonly AnQiOpenBox[];
  /** The weapon that was clicked last. */
  _showVO: Entry | undefined;
  levelUpFrame: TabFrame2<AnQiUpPanel> | undefined;

  readonly #coins = new Orbs(this);
  readonly #alert = new SingleAlert();
  #tips: AnQiSkillTips | undefined;
  #handbook: AnQiTuJianPanel | undefined;
  /** How much material the counter shows. With a unit it is no number, and nothing flies. */
  #material: number | undefined;

  constructor(private readonly module: AnQiModule) {
    super();
    this._openGridArr = Array.from({ length: BOXES }, (_, index) =>
      this.addChild(new AnQiOpenBox(index + 1, module)).move(19 + 196 * index, 736),
    );
    this.txt_tip.text = catalogText(TIP);
    this.tab.selectHandler = index => {
      this.#select(index);
      // A box of this hand may have come while the other one was shown.
      module.onHiddenWeaponMain_S();
    };
    this.#bindButtons();
    this.#bindMaterial();
    const marked = [...this.tab.items, ...this._fightGridArr];
    [RedID.v4501, RedID.v4502, RedID.v4503, RedID.v4504].forEach((id, index) => {
      RedPointUtil.regUI(id, marked[index]!);
    });
    followBag(this, () => this.refresh());
    this.on('leave', this, this.#leave);
  }

  showInfo(reply: HiddenWeaponMain_C): void {
    config().msg = reply;
    this.refresh();
    this.#select(Math.max(this.tab.selectedIndex, 0));
  }

  /** The counters. Material that has come flies to its own. */
  refresh(): void {
    const count = BagData.getInstance().getItemTotalNumByTemplateId(config().costItemVO?.tempId ?? 0);
    const gain = count - (this.#material ?? count);
    if (gain > 0) this.#coins.burst({ ...COINS, count: Math.min(gain, MOST_COINS), to: this.icon2 });
    this.txt_money2.text = ConvertUtil.tranWanAndYi(count);
    this.#material = Number(this.txt_money2.text);
    this.txt_stone.text = ConvertUtil.tranStone(GameData.roleVO.diamonds);
    this.refreshPower(config().msg?.power ?? 0);
    if (this.tab.selectedIndex >= 0) this.showPage();
  }

  refreshPower(power: number): void {
    const { msg } = config();
    if (msg) msg.power = power;
    this.power.text = ConvertUtil.tranWanAndYi(power);
  }

  showPage(): void {
    const boxes = config().getBoxData(this.#type);
    for (const slot of this._fightGridArr) slot.showInfo();
    for (const grid of this._gridArr) grid.showInfo(this.#type);
    for (const box of this._openGridArr) box.showInfo(boxes[box.gridId - 1]);
  }

  onDragBack({ voMain }: HiddenWeaponDrag_C): void {
    for (const entry of voMain) this.#keep(entry);
    this.showPage();
  }

  /** A grid or a box has been opened. */
  onOpenBox({ voMain, voBox }: Partial<HiddenWeaponOpen_C>): void {
    const { msg } = config();
    if (!msg) return;
    const isNew = !!voMain && !config().getGridData(voMain.type, voMain.grid);
    if (isNew) msg.voMain.push(voMain);
    else if (voMain) this.#keep(voMain);
    msg.voBox = msg.voBox.map(box => (box.id === voBox?.id ? voBox : box));
    this.showInfo(msg);
    if (isNew && voMain.type === this.#type) this._gridArr[voMain.grid - 1]?.showUnlockEff();
  }

  askDetails(entry: Entry): void {
    const { grid, id, type } = entry;
    this._showVO = entry;
    this.module.askFor({ grid, id, type }, Cmd.HiddenWeaponDetails_S);
  }

  /** Opens the weapon that was clicked last. After a reset the details tell its new level and quality. */
  showUpPanelInfo(details: HiddenWeaponDetailsVO, patch = false, grid = this._showVO?.grid ?? 0): void {
    if (patch) this.#patch(details.type, grid, { lv: details.lv, quality: details.quality });
    const entry = this.#clicked(details, grid);
    if (!entry) return;
    this.levelUpFrame ??= new TabFrame2({ panelView: new AnQiUpPanel() }).on('leave', this, this.#hideSkillTips);
    this.levelUpFrame.title.skin = `anQi/img_t${entry.type}.png`;
    LayerManager.subPanel.addChild(this.levelUpFrame);
    this.levelUpFrame.panelView.showInfo(entry, details);
  }

  onLevelUp({ grid, voDetails: details }: HiddenWeaponUp_C): void {
    if (!details) return;
    this.#patch(details.type, grid, { lv: details.lv });
    const entry = this.#clicked(details, grid);
    if (!entry || !this.levelUpFrame?.onStage) return;
    this.levelUpFrame.panelView.showInfo(entry, details);
    this.levelUpFrame.panelView.showLevelUpEff();
  }

  onTjBack(reply: HiddenWeaponTuJian_C | undefined): void {
    config().tuJianMsg = reply;
    this.#handbook ??= new AnQiTuJianPanel();
    this.#handbook.showInfo(this.#type);
  }

  askToOpen(type: number, grid: number, price: number): void {
    const yesHandler = () =>
      this.module.sendOnce({ grid, type }, Cmd.HiddenWeaponOpenGrid_S, Cmd.HiddenWeaponOpenGrid_C);
    this.#alert.show(`是否花费${price}元宝解锁？`, { yesHandler });
  }

  markCells(dragged?: Entry): void {
    for (const cell of [...this._gridArr, ...this._fightGridArr]) cell.mark(dragged);
  }

  showSkillTips(text: string): void {
    this.#tips ??= new AnQiSkillTips();
    LayerManager.top.addChild(this.#tips).dataSource = text;
  }

  get #type(): number {
    return Math.max(this.tab.selectedIndex, 0) + 1;
  }

  #bindButtons(): void {
    this.btn_gl.clickHandler = () => this.#showOdds();
    this.btn_xiang.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '暗器说明');
    this.btn_add1.visible = !GlobalFlags.wxiosHide;
    this.btn_add1.clickHandler = () => openById(FunctionConst.FUNCTION_RECHARGE);
    this.btn_tj.clickHandler = () => {
      this.onTjBack(undefined);
      this.module.askFor({ type: this.#type }, Cmd.HiddenWeaponTuJian_S, this.#handbook);
    };
  }

  #bindMaterial(): void {
    const material = config().costItemVO;
    if (!material) return;
    this.icon2.skin = `res/icon/big/${material.icon}.png`;
    this.icon2.tooltip = ItemConfig.getInstance().getToolTip(material);
    this.btn_add2.clickHandler = () => Shortfall.showSource(material.tempId);
  }

  #select(asked: number): void {
    const isRefused = isSealed(asked + 1);
    if (isRefused) FuncOpenManager.getInstance().showFuncOpenLevelTips(FunctionConst.FUNCTION_AN_QI_GRID2);
    const index = isRefused ? 0 : asked;
    this.tab.intSelectIndex = index;
    this.bg.skin = `res/bg/img_anQiBg${index + 2}.png`;
    this.raise(AN_QI_SELECT_CHANGE, index);
    this.showPage();
  }

  #showOdds(): void {
    const rows = config().onGetGaiLvData(this.#type);
    const odds = rows.map(({ quality, name, num }) => ({ quality, name, chance: num }));
    OddsPopup.getInstance().showInfo(odds, { title: '合成概率' });
  }

  /** Takes an entry in place of the one for its grid. A slot that was empty may not have had one. */
  #keep(entry: Entry): void {
    const entries = config().msg?.voMain ?? [];
    const index = entries.findIndex(({ type, grid }) => type === entry.type && grid === entry.grid);
    if (index >= 0) entries[index] = entry;
    else if (entry.grid === AnQiConfig.FIGHT_GRID) entries.push(entry);
  }

  #patch(type: number, grid: number, fields: Partial<Entry>): void {
    for (const entry of entriesFor(type, grid)) Object.assign(entry, fields);
    this.showPage();
  }

  /** The entry that a reply is about, unless the player has clicked another one since. */
  #clicked({ id, type }: HiddenWeaponDetailsVO, grid: number): Entry | undefined {
    const clicked = this._showVO;
    return clicked?.id === id && clicked.grid === grid ? config().getGridData(type, grid) : undefined;
  }

  #hideSkillTips(): void {
    this.#tips?.removeSelf();
  }

  #leave(): void {
    this.tab.intSelectIndex = -1;
    this.#material = undefined;
    this.#alert.close();
    this.markCells();
    this.#hideSkillTips();
    this.levelUpFrame?.removeSelf();
  }
}
