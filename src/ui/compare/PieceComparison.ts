import { ConvertUtil } from '#core/text/ConvertUtil';
import { box, button, checkBox, DOUBLE_TAP_MS, hbox, image, label, layout, part } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { Arrivals } from '#ui/layers/Arrivals';
import { fontImage } from '#ui/text/parts';
import { PieceColumn, type PieceLook } from './PieceColumn';

const column = part(PieceColumn);
const BUTTON = { y: 0, width: 142, height: 52, labelSize: 28 } as const;
const BUTTON_X = { left: 18, middle: 95, right: 172 };
/** Below the rows of a piece: the new one's buttons, with the check box or without. */
const FOOT = { both: 122, alone: 88, none: 25 };
const POWER_ROOM = 126;
/** A piece comes up at least 150 ms after the decision on the one before, which may have been the first of two taps. */
const UNSEEN_MS = DOUBLE_TAP_MS - 150;
const GAIN = { skin: 'common/font_powerChange1.png', chars: '0123456789+.万亿' };
const LOSS = { skin: 'common/font_powerChange2.png', chars: '0123456789-.万亿' };

/** A new piece beside the worn one, with what can be done with it. The better choice shines. It is as high as they. */
export class PieceComparison extends layout(
  { width: 720, mouseThrough: true },
  hbox(
    'columns',
    { centerX: 0, space: 21, mouseThrough: true },
    column(
      'boxOrg',
      {},
      image(
        '',
        { skin: 'common/img_dqzb.png', x: 128, y: 74, width: 130, height: 34 },
        label('lblTitle', { text: '当前装备', fontSize: 21, centerX: 0, centerY: 0 }),
      ),
    ),
    column(
      'boxNew',
      {},
      hbox(
        'powerBox',
        { x: 124, y: 72, align: 'middle' },
        image('', { skin: 'common/img_change.png' }),
        fontImage('lblPower', { ...GAIN, gap: -20, numGap: -28 }),
      ),
      box(
        'boxBtn',
        { left: 0, right: 0 },
        button('btnReplace', { ...look.mainButton, ...BUTTON, label: '替 换', x: BUTTON_X.left }),
        button('btnBroken', { ...look.sideButton, ...BUTTON, label: '分 解', x: BUTTON_X.right }),
        movieBitmap('eff', { y: BUTTON.height / 2, alignCenter: true, mouseEnabled: false }),
        checkBox('chk', {
          skin: 'common/checkbox.png',
          stateNum: 2,
          label: '替换后自动分解原装备',
          labelSize: 21,
          labelColors: '#2d3f48',
          centerX: 0,
          y: 60,
        }),
      ),
    ),
  ),
) {
  /** A tap on its buttons may still be meant for the piece before, whose buttons stood in the same place. */
  get isUnseen(): boolean {
    return Arrivals.isNew(this, UNSEEN_MS);
  }

  /** Without a worn piece there is one column, and the new one can only be put on. */
  show(piece: PieceLook, worn?: PieceLook): void {
    Arrivals.note(this);
    const { boxOrg, boxNew, btnReplace } = this;
    boxNew.show(piece);
    if (worn) boxOrg.show(worn);
    boxOrg.visible = this.btnBroken.visible = this.chk.visible = !!worn;
    btnReplace.label = worn ? '替 换' : '穿 戴';
    btnReplace.x = worn ? BUTTON_X.left : BUTTON_X.middle;
    this.#showChange(piece.power - (worn?.power ?? 0));

    this.boxBtn.y = boxNew.contentHeight + 14;
    boxNew.height = boxNew.contentHeight + (worn ? FOOT.both : FOOT.alone);
    boxOrg.height = boxOrg.contentHeight + FOOT.none;
    this.height = Math.max(boxNew.height, worn ? boxOrg.height : 0);
    // The buttons stay at the lower end, also beside a worn piece that has more to tell.
    boxNew.y = this.height - boxNew.height;
  }

  #showChange(change: number): void {
    const isGain = change >= 0;
    Object.assign(this.lblPower, isGain ? GAIN : LOSS);
    this.lblPower.text = (isGain ? '+' : '-') + ConvertUtil.tranWanAndYi(Math.abs(change));
    this.lblPower.scale(Math.min(POWER_ROOM / this.lblPower.width, 1));
    this.eff.x = (isGain ? this.btnReplace : this.btnBroken).x + BUTTON.width / 2;
    this.eff.source = 'res/animation/btnChangeEff.json';
    this.eff.play();
  }
}
