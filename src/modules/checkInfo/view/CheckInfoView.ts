import { inUnits } from '#core/text/wording';
import { BagData } from '#data/bag/BagData';
import { LegionConfig } from '#data/guild/LegionConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import type { AttributeVO, StageInfoVO, UserLook_C } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { BodyPage } from './BodyPage';
import { CheckInfoPanelUI } from './ui/CheckInfoPanelUI';

const BASE = 1;
const COMBAT = 2;
const WORN = 1;
const HERO_X = -75;
const INK = '#2d3f48';
const COMBAT_LINE = { separator: ':', joiner: '', nameSize: 23, valueSize: 23 };

function baseLine({ key, value }: AttributeVO): string {
  const amount = AttrConfig.isPerAttr(key) ? AttrConfig.getAttrFormat2(key, value) : inUnits(value);
  return `${AttrConfig.getAttrName(key)}&nbsp;${amount}<br/>`;
}

function summaryOf(attributes: readonly AttributeVO[]): string {
  const ofType = (type: number) => attributes.filter(({ key }) => AttrConfig.typeOf(key) === type);
  return ofType(BASE).map(baseLine).join('') + AttrUtil.getAttrDes(ofType(COMBAT), INK, INK, true, COMBAT_LINE);
}

/** Who another player is, and what he fights with. It is blank until the server has told of the first one. */
export class CheckInfoView extends CheckInfoPanelUI {
  readonly #body = new BodyPage(this, 0.4);
  #player: UserLook_C | undefined;

  constructor() {
    super();
    this.#body.figure._petPosX = HERO_X;
    this.btn_more.on('click', this, this.onMoreClick);
    if (GlobalFlags.wxiosHide) this.btn_qiDai.removeSelf();
  }

  showInfo(player: UserLook_C): void {
    this.#player = player;
    this.content.visible = true;
    this.head.show(player.head ?? {});
    this.txt_name.text = `${player.name} Lv.${player.level}`;
    this.txt_attr.text = summaryOf(player.attr);
    this.txt_server.text = `区服：${player.serverName}${player.serverId}服`;
    this.#showStage(player.stage);
    this.#showGuild(player);
    this.#showOutfit(player);
  }

  onMoreClick(): void {
    if (this.#player) MaoXianAttrPanel.getInstance().showInfo(this.#player.attr, '详细信息');
  }

  #showStage(record: StageInfoVO | undefined): void {
    const stage = record && RoleGradeConfig.getInstance().stageDic.get(record.stage);
    this.lblStage2.text = stage?.gradeName ?? '';
    this.bgStage2.skin = `res/icon/realm/bgLv${stage?.display1 ?? 1}.png`;
    showStageOrTitle(this, record?.title ? record : undefined);
  }

  #showGuild({ corpsName, corpsLevel, corpsNum, corpsMaxNum, flag }: UserLook_C): void {
    const guilds = LegionConfig.getInstance();
    const room = guilds.getUpgradeVo(corpsLevel)?.legionMember ?? corpsMaxNum;
    this.xianMeng.skin = guilds.getFlagRes(flag);
    this.txt_legionName.text = corpsName || '暂无';
    this.txt_cy.text = corpsName ? `成员：${corpsNum}/${room}` : '';
    this.txt_legionLv.text = corpsName ? `${corpsLevel}级` : '';
  }

  #showOutfit(player: UserLook_C): void {
    const body = this.#body;
    body.showBody(player);
    body.showHero(player.petVO, { type: 2 });
    this.ysz.visible = this.itemPet.visible;
    body.showTreasure(player.fabao, 'mainUI/img_jingGuai.png');
    body.showArts(player.arcanes.filter(({ wear }) => wear === WORN));
    body.showPieces(slot => BagData.getInstance().getOtherGridData(player.type, BagData.ROLE_EQUIP, slot));
  }
}
