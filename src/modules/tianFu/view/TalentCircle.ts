import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { TalentLine, type TalentRow, TianFuConfig } from '../TianFuConfig';
import { TalentCircleUI } from './ui/TalentCircleUI';

const EFFECT = 'res/animation/TianFuActiveEff.json';
const COLORS = { left: '#04dacf', right: '#fff60f', inactive: '#fbf9fa' };

/** One talent on the path. */
export class TalentCircle extends TalentCircleUI {
  talent: TalentRow | undefined;

  constructor() {
    super();
    this.on('click', this, this.#choose);
  }

  /** Without a talent it hides. A marked one asks to be activated. */
  show(talent: TalentRow | undefined, isMarked: boolean): void {
    if (talent !== this.talent) UIEffectManager.stopUIEff(EFFECT, this);
    this.talent = talent;
    this.visible = !!talent;
    UIEffectManager.getInstance().showCircleTo(this, isMarked);
    if (!talent) return;
    const isActive = TianFuConfig.getInstance().isActive(talent);
    const color = talent.talentType === TalentLine.LEFT ? COLORS.left : COLORS.right;
    this.face.gray = !isActive;
    this.logo.skin = `tianFu/img_logo${talent.iconId}.png`;
    this.txt_sx.text = talent.effectText;
    this.txt_sx.color = isActive ? color : COLORS.inactive;
  }

  celebrate(): void {
    UIEffectManager.addUIEff(EFFECT, this, 1, { x: this.width / 2, y: this.height / 2, gap: 100 });
  }

  #choose(): void {
    if (this.talent) DispatchManager.dispatchEventN(ModuleCommand.QX_ITEM_CLICK, this.talent);
  }
}
