import { inUnits, upright } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { MapManager } from '#data/map/MapManager';
import { openById } from '#data/openById';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { timers } from '#engine';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { ZdfsModule } from '#modules/zdfs/ZdfsModule';
import type { GKVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import type { MaoXianModule } from '../MaoXianModule';
import { linkToCard, showCardLine } from './cardLine';
import { MaoXianGiftFrame } from './MaoXianGiftFrame';
import { MaoXianSyItem } from './MaoXianSyItem';
import { MaoXianPanelUI } from './ui/MaoXianPanelUI';

const ARRIVAL_MS = 550;
const LOOK_UP_MS = 200;
const CURRENT = 1;
const NEXT = 2;

/** The stage that is next: who guards it, what it gives, and how it raises the income. */
export class MaoXianPanel extends MaoXianPanelUI {
  #giftFrame: MaoXianGiftFrame | undefined;

  constructor(private readonly module: MaoXianModule) {
    super();
    this._list1.cell = this._list2.cell = MaoXianSyItem;
    this.btn_fight.clickHandler = () => module.fight();
    this.btn_jl.clickHandler = () => this.#openGifts();
    this.tanHao.clickHandler = () => this.#explainMonster();
    this.btn_fs.clickHandler = () => openById(FunctionUIConst.UI_ZDFS);
    this.btn_sb.clickHandler = () => openById(FunctionUIConst.UI_FABAO);
    this.btn_zq.clickHandler = () => openById(FunctionUIConst.UI_HORSE);
    linkToCard(this.txt_link);
    GuideID.regiestUI(GuideID.ID12, this.btn_fight);
    RedPointUtil.regUI(RedID.v100001, this.btn_jl);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** Draws the kept state, also in the list of gifts. */
  refresh(): void {
    const config = AdventureConfig.getInstance();
    showCardLine(this.txt_link);
    this.#offerAscension();
    if (this.#giftFrame?.onStage) this.#giftFrame.panelView.showInfo();
    if (!config.msg) return;
    const [next] = config.msg.vos;
    this._list1.array = config.getGiftStr(config.msg.gkId, CURRENT);
    this._list2.array = next ? config.getGiftStr(next.nextGkId, NEXT) : [];
    if (next) this.#showStage(next);
  }

  #showStage({ power, rewards, mapId, chapter, gkNum, monsterId }: GKVO): void {
    const map = MapManager.getInstance().getMapMode(mapId);
    if (map) this.txt_mapName.text = `${map.name}${chapter}-${gkNum}`;
    this.power.text = inUnits(power);
    this.giftList.dataSource = rewards;
    this.body2.showMonster(monsterId);
    this.txt_monsterName.text = upright(this.body2.monster?.name ?? '');
    this.body1.setEquipId(BodyAnimator.CLOTH, GameData.roleVO.clothId);
    this.body1.startPlay();
  }

  #begin(): void {
    this.arrival.play(1);
    timers.once(ARRIVAL_MS, this, this.#arrive);
    ZdfsModule.getInstance().askUnlessKnown();
    this.refresh();
  }

  #end(): void {
    timers.clear(this);
    this.body1.visible = false;
  }

  #arrive(): void {
    this.arrival.stop();
    this.body1.visible = true;
  }

  #offerAscension(): void {
    const isKnown = !!ZdfsConfig.getInstance().msg;
    this.btn_fs.visible = isKnown && FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_ZDFS);
    if (!isKnown) timers.once(LOOK_UP_MS, this, this.#offerAscension);
  }

  #explainMonster(): void {
    const next = AdventureConfig.getInstance().msg?.vos[0];
    if (next) MaoXianAttrPanel.getInstance().showInfo(next.attrs, '怪物信息');
  }

  #openGifts(): void {
    this.#giftFrame ??= new MaoXianGiftFrame(this.module);
    LayerManager.subPanel.addChild(this.#giftFrame).panelView.showInfo();
  }
}
