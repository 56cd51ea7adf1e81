import { notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { ClothConfig, type PortraitRow, type WardrobeEntry } from '#data/roles/ClothConfig';
import type { ClothModule } from '../ClothModule';
import { type Cost, canPay, headUrl, isActivatable, itemCostOf, LookKind, wornIn } from '../clothRules';
import { ClothHeadListItem } from './ClothHeadListItem';
import { ClothHeadPopGrid } from './ClothHeadPopGrid';
import { showActions, showCost, showOwned, showTabReds } from './pageParts';
import { ClothHeadPanelUI } from './ui/ClothHeadPanelUI';

type Entry = WardrobeEntry<PortraitRow>;

/** The `skinType` of each sub-tab. */
const KINDS = [ClothConfig.HEAD, ClothConfig.KUANG, ClothConfig.POP];
const GROUPS = [
  { title: '活动', conditions: [5] },
  { title: '境界', conditions: [0, 1, 2] },
  { title: '侠客头像', conditions: [3] },
  { title: '精怪头像', conditions: [4] },
];

const entriesOf = (tab: number) => ClothConfig.getInstance().onGetHeadInfo(tab + 1);

/** Heads and their frames in groups, and chat bubbles in one grid. */
export class ClothHeadPanel extends ClothHeadPanelUI {
  readonly groups = GROUPS.map(({ title }) => new ClothHeadListItem(title));
  selectItem: Entry | undefined;

  constructor(private readonly module: ClothModule) {
    super();
    this._list.cell = ClothHeadPopGrid;
    for (const { _list } of [this, ...this.groups]) _list.pickHandler = (entry: Entry) => this.#choose(entry);
    this.btnTab.labelSkin = 'cloth/img_type3.png,cloth/img_type4.png,cloth/img_type5.png';
    this.btnTab.selectHandler = () => this.showInfo();
    this.btn_jh.on('click', this, this.#activate);
    this.btn_hh.on('click', this, this.#wear);
    this.jcBox.on('click', this, () => module.onClothSoulGetAttr_S(KINDS[this.btnTab.selectedIndex]!));
    this.on('leave', this, this.#forget);
  }

  /** What the player has chosen stays selected. At an opening and after an activation it is what he wears, else the first. */
  showInfo(hasActivated = false): void {
    const tab = (this.btnTab.intSelectIndex = Math.max(0, this.btnTab.selectedIndex));
    const hasBubbles = KINDS[tab] === ClothConfig.POP;
    this._list.visible = hasBubbles;
    this.infoPanel.visible = !hasBubbles;
    const chosen = hasActivated ? undefined : this.selectItem?.pzVO;
    const shown = hasBubbles ? this.#showBubbles(entriesOf(tab)) : this.#showGroups(entriesOf(tab));
    showOwned(this, shown);
    const kept = shown.find(({ pzVO }) => pzVO === chosen);
    if (!kept) this.#scrollToWorn();
    this.#choose(kept ?? shown[Math.max(0, wornIn(shown))]);
    showTabReds(
      this,
      KINDS.map((_, index) => entriesOf(index).some(isActivatable)),
    );
  }

  onRefersh(): void {
    showCost(this, this.#cost);
  }

  get #cost(): Cost | undefined {
    return this.selectItem && itemCostOf(this.selectItem.pzVO);
  }

  #showBubbles(entries: Entry[]): Entry[] {
    this._list.array = entries;
    return entries;
  }

  /** Gives the entries that belong to a group, from top to bottom. */
  #showGroups(entries: readonly Entry[]): Entry[] {
    let bottom = 0;
    for (const [index, group] of this.groups.entries()) {
      group.removeSelf();
      group.showInfo(entries.filter(({ pzVO }) => GROUPS[index]!.conditions.includes(pzVO.condition)));
      if (!group.dataArr.length) continue;
      this.infoPanel.addChild(group).y = bottom;
      bottom += group.height;
    }
    return this.groups.flatMap(({ dataArr }) => dataArr);
  }

  #scrollToWorn(): void {
    const group = this.groups.filter(({ dataArr }) => wornIn(dataArr) >= 0).at(-1);
    this.infoPanel.scrollTo(0, group?.topOf(wornIn(group.dataArr)) ?? 0);
    this._list.scrollTo(Math.max(0, wornIn(this._list.array as Entry[])));
  }

  #choose(entry: Entry | undefined): void {
    this.selectItem = entry;
    for (const { _list } of [this, ...this.groups]) _list.intSelectIndex = _list.array.indexOf(entry);
    showActions(this, entry, this.#cost);
    this.popBox.visible = entry?.pzVO.skinType === ClothConfig.POP;
    this.headBox.visible = !!entry && !this.popBox.visible;
    if (entry) this.#preview(entry.pzVO);
  }

  #preview({ skinType, res, grade, name, getDes = '' }: PortraitRow): void {
    if (skinType === ClothConfig.POP) {
      this.img_pop.skin = headUrl(res);
      this.txt_name.text = name;
      this.txt_desc2.text = getDes;
      return;
    }
    const isFrame = skinType === ClothConfig.KUANG;
    this.portrait.show(isFrame ? { grade, head: GameData.roleVO.head, frame: res } : { grade, head: res });
    this.txt_desc.text = `${name}<br/>${getDes}`;
  }

  #forget(): void {
    this.btnTab.intSelectIndex = -1;
    this.selectItem = undefined;
  }

  #activate(): void {
    if (!this.selectItem || !this.#cost) return;
    if (canPay(this.#cost)) this.module.onClothSoulGet_S(LookKind.PORTRAIT, this.selectItem.pzVO.skinId);
    else notice1('道具不足');
  }

  #wear(): void {
    if (this.selectItem) this.module.onClothSoulAction_S(LookKind.BODY, this.selectItem.pzVO.skinId);
  }
}
