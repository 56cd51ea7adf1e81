import { image, label, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';

const FIRST_WITH_EFFECT = 3;
/** The room of the name, and the size of one that has enough of it. */
const NAME = { room: 140, size: 28, leading: 2 };

/** A name from top to bottom on the plate of its quality. Good ones shine. */
export class NamePlate extends layout(
  { width: 64, height: 230, mouseEnabled: false },
  image('typeBg', { centerX: 0, y: 22, width: 56, height: 208 }),
  movieBitmap('effName', { x: 32, y: 126, alignCenter: true }),
  image('typeName', { centerX: 0, width: 56, height: 56 }),
  label('txt_name', {
    centerX: 0,
    centerY: 18,
    align: 'center',
    leading: NAME.leading,
    font: 'KaiTi',
    color: '#fffbe8',
    stroke: 3,
    strokeColor: '#1d2b2e',
  }),
) {
  /** The pictures of the plate and of the tag on it, without the quality and ".png". */
  plates = 'res/ui/daolv/img_typeBg';
  tags = 'res/ui/daolv/img_type';

  show(name: string, quality: number): void {
    const letters = [...name];
    this.txt_name.text = letters.join('\n');
    this.txt_name.fontSize = Math.min(NAME.size, Math.floor(NAME.room / letters.length) - NAME.leading);
    this.typeBg.skin = `${this.plates}${quality}.png`;
    this.typeName.skin = `${this.tags}${quality}.png`;
    this.effName.source = quality >= FIRST_WITH_EFFECT ? `res/animation/petName${quality}.json` : '';
    if (this.effName.source) this.effName.play();
  }
}
