import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { BagType } from '#data/bag/BagType';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import { Handler, type TooltipManager, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { PetCallDraw_C, PetCallSelect_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { PetCallModule } from '../PetCallModule';
import { qualityAttributes, recruitCostOf, skillOf } from '../petRules';
import { PetCallCard } from './PetCallCard';
import { PetCallRateTip } from './PetCallRateTip';
import { PetCallSelectPanel } from './PetCallSelectPanel';
import { PetCallUI } from './ui/petCall/PetCallUI';

const HELP_TEXT = 7010501;
/** The quality that the life card guarantees. */
const GUARANTEED = 6;
const REFRESH_REST_MS = 2000;

const store = () => PetDataManager.getInstance();
const inColourOf = (quality: number, text: string) => HtmlUtil.fontColor(text, ItemConfig.getQualityColor(quality));

/** The dealt cards, the hero whom the player waits for, and the two ways to new cards. */
export class PetCall extends PetCallUI {
  selectPanel: PetCallSelectPanel | undefined;

  constructor(private readonly module: PetCallModule) {
    super();
    if (!GameParams.h5vars.readAds) {
      this.boxFree.removeSelf();
      this.boxRefresh.centerX = 0;
    }
    this.lblBottom.visible = !GlobalFlags.wxiosHide;
    this.list.cell = PetCallCard;
    this.list.follow(({ petId }) => petId, { select: () => 0 });
    this.list.selectHandler = () => this.#showSelected();
    this.list.renderHandler = (card: PetCallCard, index) => card.deal(index);
    this.btnRateTip.tooltip = new Handler(this, (tips: TooltipManager) => tips.showToolTip({}, PetCallRateTip));
    this.btnCallTip.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(HELP_TEXT), '侠客说明'));
    this.btnCall.on('click', this, () => this.list.selectedItem && module.recruit(this.list.selectedItem));
    this.btnRefresh.on('click', this, () => module.refreshForItems());
    this.btnMianfei.on('click', this, () => module.refreshForVideo());
    this.itemGodPet.on('click', this, this.#chooseTarget);
    this.lblBottom.on('link', this, () => openById(FunctionUIConst.UI_LIFE_CARD));
    GuideID.regiestUI(GuideID.ID40, this.btnCall);
    this.on('leave', this, this.#allowRefresh);
  }

  /** The button waits for the new cards, but not for ever. */
  restRefresh(): void {
    this.btnRefresh.disabled = true;
    timers.once(REFRESH_REST_MS, this, this.#allowRefresh);
  }

  /** The player may have turned to another card since. Of two like cards it is the chosen one. */
  onPetCallDraw_C({ petId }: PetCallDraw_C): void {
    const { petList } = this.dataSource;
    const card = [this.list.selectedItem, ...petList].find(dealt => dealt?.petId === petId && !dealt.isBuy);
    if (!card) return;
    card.isBuy = 1;
    this.list.refreshCell(petList.indexOf(card));
    this.#showSelected();
  }

  onPetCallSelect_C({ id }: PetCallSelect_C): void {
    this.dataSource.godPetId = id;
    this.#showTarget();
  }

  protected override onData(): void {
    this.#allowRefresh();
    this.list.array = this.dataSource.petList;
    this.refreshCost.dataSource = store().petCallMode.refreshItemVO;
    this.#showSelected();
    this.#showTarget();
    this.#showGuarantee();
    this.#showVideos();
    if (this.selectPanel?.onStage) this.selectPanel.rebuild();
  }

  #showSelected(): void {
    const card = this.list.selectedItem;
    for (const cell of this.list.cells as PetCallCard[]) cell.selected = cell.dataSource === card;
    const template = card && store().getPetMode(card.petId);
    if (card && !template) DebugAlert.alert_message(`不存在的侠客模板${card.petId}`);
    this.btnCall.visible = this.callCostBg.visible = !!template && !card.isBuy;
    this.imgHasGet.visible = !!card?.isBuy;
    if (!template) return;
    this.htmlSkill.text = skillOf(card.petId, 1)?.desc ?? `找不到技能配置${template.skillId}`;
    this.lblMainAttr.owner = card.petId;
    this.lblMainAttr.text = AttrUtil.getAttrDes2(qualityAttributes(template.quality), '：', '\n');
    this.callCost.dataSource = recruitCostOf(card.petId);
  }

  #showTarget(): void {
    const { godPetId, ptFloors } = this.dataSource;
    const [length = 0, usualQuality = 0] = store().petCallMode.refreshGodNum;
    const target = store().getPetMode(godPetId);
    const quality = target?.quality ?? usualQuality;
    const counted = inColourOf(quality, `${store().getQualityName(quality)}侠客`);
    const promised = inColourOf(quality, target?.name ?? `指定${store().getQualityName(GUARANTEED)}侠客`);
    this.htmlGodPet.text = `再刷新出${ptFloors}次${counted}<br/>必出${promised}`;
    const bgSkin = target ? '' : 'itemRes/img_itemBg0.png';
    this.itemGodPet.showItem(target, { fromType: BagType.STORAGE, bgSkin });
    if (target) this.itemGodPet.rightBottomText(`${length - ptFloors}/${length}`);
    else this.itemGodPet.iconSkin = 'pet/img_clickSelect.png';
  }

  #showGuarantee(): void {
    const hasCard = !!GameData.roleVO.godPrivilege;
    const state = hasCard ? '已激活' : HtmlUtil.link('开通龙腾卡激活', 'life');
    this.lblBottom.color = hasCard ? ClientConst.GREEN : ClientConst.RED;
    this.lblBottom.text = `刷新${this.dataSource.zxkFloors}次后必出${store().getQualityName(GUARANTEED)}侠客(${state})`;
  }

  #showVideos(): void {
    const { refresh: left } = this.dataSource;
    this.htmlFree.text = `免费次数(${HtmlUtil.colorGreenRed(left, 1, left)}/${store().petCallMode.adRefreshNumber})`;
    this.btnMianfei.disabled = left <= 0;
    RedPointUtil.showRedOn(this.btnMianfei, left > 0);
  }

  #chooseTarget(): void {
    if (!this.dataSource) return;
    this.selectPanel ??= new PetCallSelectPanel(id => this.module.chooseTarget(id));
    this.selectPanel.show(this.dataSource.godPetId);
  }

  #allowRefresh(): void {
    timers.clear(this, this.#allowRefresh);
    this.btnRefresh.disabled = false;
  }
}
