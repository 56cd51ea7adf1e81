import { ConvertUtil } from '#core/text/ConvertUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { AttrConfig } from '#data/roles/AttrConfig';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { FontImage } from '#ui/text/FontImage';
import { type AttributeChange, FightAttributeItemUI } from './ui/FightAttributeItemUI';

const GAIN = { ground: 'sceneRes/img_addBg.png', skin: 'sceneRes/font_attadd.png', chars: '0123456789+%万亿' };
const LOSS = { ground: 'sceneRes/img_recBg.png', skin: 'sceneRes/font_attrec.png', chars: '0123456789-%万亿' };
const CELL = 77;
const PULSE = { scale: 1.15, ms: 110 };
const RISE = { from: 50, to: 20, ms: 500 };

/** Digits that are scaled down further cannot be read. */
const LEAST_SCALE = 0.6;
const YI = 100_000_000;

/** In whole 万, from ten 亿 on in whole 亿: the font has no decimals. */
const rounded = (value: number) =>
  Math.abs(value) < 10 * YI ? ConvertUtil.tranBaiWan(value) : `${Math.trunc(value / YI)}亿`;

/** Writes a change as large as its cell allows. */
function write(label: FontImage, key: string, value: number): void {
  const sign = value > 0 ? '+' : '';
  const scale = () => Math.min(1, CELL / label.width);
  label.text = sign + AttrConfig.getAttrFormat2(key, value, 0);
  if (scale() < LEAST_SCALE && !AttrConfig.isPerAttr(key)) label.text = sign + rounded(value);
  label.scale(scale());
}

/** By how much an attribute of a side has changed in this battle. A further change rises from it. */
export class FightAttributeItem extends FightAttributeItemUI {
  #shown: AttributeChange | undefined;

  /** Its next record shows at once. */
  clear(): void {
    this.#shown = undefined;
    TweenMin.kill(this.txtChange);
    this.txtChange.visible = false;
  }

  protected override onData(): void {
    const { key, value, icon } = this.dataSource;
    const before = this.#shown?.icon === icon ? this.#shown.value : undefined;
    if (before === value) return;
    const { ground, ...font } = value > 0 ? GAIN : LOSS;
    this.clear();
    this.#shown = this.dataSource;
    this.bg.skin = ground;
    this.icon.skin = `sceneRes/${icon}.png`;
    for (const label of [this.txtValue, this.txtChange]) Object.assign(label, font);
    UIEffectManager.getInstance().startScale(this.bg, PULSE.scale, PULSE.ms, 1);
    const showValue = () => {
      write(this.txtValue, key, value);
      this.txtChange.visible = false;
    };
    if (before === undefined) {
      showValue();
      return;
    }
    write(this.txtChange, key, value - before);
    Object.assign(this.txtChange, { y: RISE.from, visible: true });
    tweenTo(this.txtChange, RISE.ms, { y: RISE.to }, { done: showValue });
  }
}
