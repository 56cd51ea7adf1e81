import { NumberUtil } from '#core/text/NumberUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { data, image, label, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

/** The chance of one outcome of a draw. */
export interface Odds {
  /** Rich text. */
  readonly name: string;
  /** In hundredths of a percent, or as it is to be written. */
  readonly chance: number | string;
  /** Gives the row its colour. */
  readonly quality?: number;
}

const PLAIN = '#74848e';
const band = { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', top: 0, bottom: 0 } as const;

/** The odds of qualities as tables write them: "3,7000|4,2500". */
export function readOdds(text: string | undefined, nameOf: (quality: number) => string): Odds[] {
  return (text ? text.split('|') : []).map(pair => {
    const [quality = 0, chance = 0] = pair.split(',').map(Number);
    return { name: nameOf(quality), chance, quality };
  });
}

/** A line of a list of odds, for dark grounds. */
export class OddsRow extends layout(
  { width: 432, height: 40 },
  data<Odds>(),
  image('imgBand', { ...band, left: 0, right: 0, alpha: 0.4 }),
  mhtml('txt_name', { left: 20, right: 130, centerY: 0, color: '#fbf9fa' }),
  label('txt_val', { right: 20, centerY: 0, color: '#ffe08a' }),
) {
  protected override onData(): void {
    const { name, chance, quality } = this.dataSource;
    this.imgBand.tint = Number(`0x${(quality ? ItemConfig.getQualityColor(quality) : PLAIN).slice(1)}`);
    this.txt_name.text = name;
    this.txt_val.text = typeof chance === 'number' ? NumberUtil.performat(chance) : chance;
  }
}
