import { catalogText } from '#core/globals';
import { numbersOf } from '#core/resources/rows';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { NumberUtil } from '#core/text/NumberUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { HorseConfig } from '#data/growth/HorseConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { textDefaults } from '#engine';
import type { UpgradeItemVO } from '#proto';
import { TimeLimitPackType } from '#tables/Enumerations';
import { RedID } from '#tables/RedID';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { AvatarEffectVO } from '#ui/effects/AvatarEffectVO';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import type { HorseModule } from '../HorseModule';
import { AttrType, attributesOf, baseAttributesOf, type Cost, LookStatus, showStage, typeOf } from '../horseRules';
import { HorseHuaXingPanel } from './HorseHuaXingPanel';
import { HorseInfoPanel } from './HorseInfoPanel';
import { HorseSuccess, type MountLevel } from './HorseSuccess';
import { HorseUI } from './ui/HorseUI';

const TIP = 7010402;
const MOUNT_ALONE = 0;
const LOOKS_X = { beside: 70, alone: 218 };
const PROGRESS_EFFECT = 'res/animation/xiuWeiProcessEff.json';
const LEVEL_UP = { playCount: 1, frameGap: 80, sk: 1 };

/** The mount as it stands, what its next level adds and costs, and the ways to its stages and looks. */
export class HorseView extends HorseUI {
  readonly mount = this.bodySp.addChild(new RoleDisplay(MOUNT_ALONE, 1, 0.85));

  readonly #config = HorseConfig.getInstance();
  #looks?: BaseTitleFrame<HorseHuaXingPanel>;
  #info?: BaseTitleFrame<HorseInfoPanel>;
  #success?: HorseSuccess;

  constructor(private readonly module: HorseModule) {
    super();
    this.btn_check.on('change', this, this.#showCost);
    this.btn_up.clickHandler = () => (this.#isStageUp ? this.#openInfo() : this.#upgrade());
    this.btn_xiang.clickHandler = () => this.#openInfo();
    this.btn_huaXing.clickHandler = () => this.#openLooks();
    RedPointUtil.regUI(RedID.v40001, this.btn_up);
    RedPointUtil.regUI(RedID.v40002, this.btn_huaXing);
    GuideID.regiestUI(GuideID.ID14, this.btn_up);
    this.on('leave', this, () => this.mount.removeEffect());
  }

  showInfo(): void {
    const { msg, isMax } = this.#config;
    if (!msg?.itemVO) return;
    const { stage, level } = msg.itemVO;
    for (const control of [this.nowBox, this.btn_up, this.btn_check, this.txt_tip]) control.visible = !isMax;
    this.btn_huaXing.x = isMax ? LOOKS_X.alone : LOOKS_X.beside;
    this.btn_up.label = this.#isStageUp ? '进 阶' : '升 级';
    this.fontPower.text = msg.power;
    this.txt_tip.text = catalogText(TIP, this.#config.getNeedMaxLv(stage));
    showStage(this.lvBox, stage, level);
    this.#showProgress(msg.itemVO);
    this.#showAttributes();
    this.#showSpecialAttribute();
    this.#showLook();
    this.#showCost();
    if (this.#looks?.onStage) this.#looks.panelView.showInfo();
  }

  onUpBack(before: MountLevel, now: MountLevel): void {
    this.#info?.removeSelf();
    this.mount.removeEffect();
    this.mount.addEffect(new AvatarEffectVO('fx_levelup', { ...LEVEL_UP, layer: 1, actId: 0 }));
    this.mount.addEffect(new AvatarEffectVO('fx_levelup', { ...LEVEL_UP, layer: 0, actId: 1 }));
    SoundPlayer.playSound('skill_ynz_qidao.mp3');
    this.showInfo();
    if (now.stage === before.stage) return;
    this.#success ??= new HorseSuccess();
    this.#success.showInfo(before, now);
  }

  /** The player has changed a look: the one in use is selected again. */
  onLooksBack(): void {
    this.#looks?.panelView._list.startOver();
    this.showInfo();
  }

  /** The last level of a stage has nothing to fill. */
  get #isStageUp(): boolean {
    const { msg, _nextObj } = this.#config;
    const growth = msg?.itemVO;
    return !!growth && !!_nextObj && !Number(growth.expLimit) && Number(_nextObj.level) !== growth.stage;
  }

  /** A quick upgrade takes what fills the level. */
  get #cost(): Cost | undefined {
    const { msg, _pzObj } = this.#config;
    const [tempId, count = 1] = numbersOf(_pzObj?.prop);
    if (!tempId || !msg?.itemVO) return undefined;
    const [exp, limit] = [Number(msg.itemVO.exp), Number(msg.itemVO.expLimit)];
    return { tempId, count: this.btn_check.selected && limit > 0 ? Math.max(0, limit - exp) : count };
  }

  #showProgress({ exp, expLimit }: UpgradeItemVO): void {
    const limit = Number(expLimit);
    this.txt_jd.text = limit > 0 && !this.#config.isMax ? `${Number(exp)}/${limit}` : '';
    this.txt_max.visible = this.#config.isMax;
    this.jdBg.visible = limit > 0;
    ClipUtil.setRectMask(this.jd, this.jd, limit > 0 ? NumberUtil.format0_1(Number(exp) / limit) : 0);
  }

  #showAttributes(): void {
    const { _pzObj, _nextObj } = this.#config;
    const { color } = textDefaults;
    const style = { valuePrefix: '+', valueSize: 24 };
    const first = baseAttributesOf(_pzObj).slice(0, 1);
    this.txt_attr.text = `基础属性${AttrUtil.getAttrDes(first, color, color, false, style)}`;
    const now = attributesOf(_pzObj).filter(entry => typeOf(entry) !== AttrType.BASE);
    const next = attributesOf(_nextObj).filter(entry => typeOf(entry) && typeOf(entry) !== AttrType.RESISTANCE);
    this.attributes.setLinkData(now, next);
  }

  #showSpecialAttribute(): void {
    const { _nowObj, _pzObj } = this.#config;
    const key = _nowObj?.additionalAttKey;
    this.typeBox.visible = !!key;
    this.img_wu.visible = !key;
    if (!key) return;
    const plain = AttrUtil.getAttributeVO(key, attributesOf(_pzObj));
    const value = Number(_pzObj?.additionalAtt ?? 0) + Number(plain?.value ?? 0);
    this.typeName.skin = `horse/${key}.png`;
    this.addNum.text = `+${Math.round(value / 10) / 10}%`;
  }

  #showLook(): void {
    const { msg, _nowObj } = this.#config;
    const inUse = msg?.list.find(({ status }) => status === LookStatus.IN_USE);
    const look = this.#config.getHorseSkin(inUse?.tempId ?? _nowObj?.skinId ?? 0);
    this.txt_name.text = look?.name ?? _nowObj?.name;
    if (!look) return;
    this.mount.setEquipId(BodyAnimator.HORSE, look.res);
    this.mount.startPlay();
  }

  #showCost(): void {
    const cost = this.#cost;
    this.cost.visible = !!cost && !this.#config.isMax;
    if (cost) this.cost.showCost(cost.tempId, cost.count);
  }

  /** One item is enough to ask. */
  #upgrade(): void {
    const [mount, cost] = [this.#config._nowObj, this.#cost];
    if (!mount) return;
    if (cost && !ItemConfig.getNumByTempId(cost.tempId)) {
      Shortfall.offer(cost.tempId, { gift: TimeLimitPackType.HORSE_LEVEL_UP });
    } else if (this.module.onUpgradeUp_S(mount.id, this.btn_check.selected)) {
      UIEffectManager.addUIEff(PROGRESS_EFFECT, this.jdBox, 1, { x: 270, y: 12, index: 2 });
    }
  }

  #openInfo(): void {
    const mount = this.#config._nowObj;
    if (!mount) return;
    this.#info ??= new BaseTitleFrame({
      titleSkin: 'horse/img_title3.png',
      panelView: new HorseInfoPanel(this.module),
    });
    const stageUp = { id: mount.id, check: this.btn_check.selected, cost: this.#cost };
    LayerManager.subPanel.addChild(this.#info).panelView.showInfo(this.#isStageUp ? stageUp : undefined);
  }

  #openLooks(): void {
    this.#looks ??= new BaseTitleFrame({
      titleSkin: 'horse/img_title2.png',
      panelView: new HorseHuaXingPanel(this.module),
    });
    LayerManager.subPanel.addChild(this.#looks).panelView.showInfo();
  }
}
