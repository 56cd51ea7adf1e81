import { data, image, label, layout } from '#engine';
import type { HeadVO } from '#proto';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';

/** One side of a fight, as a log shows it. */
export interface LoggedSide {
  readonly head?: HeadVO;
  /** With it a click on the head shows the player. */
  readonly userId?: string;
  readonly name: string;
  /** Rich text below the name. */
  readonly lines: readonly string[];
  /** The picture that says whether he has won. */
  readonly stamp: string;
}

export interface LoggedFight {
  readonly left?: LoggedSide;
  readonly right?: LoggedSide;
  /** A picture between the two. */
  readonly mark?: string;
}

const words = { width: 160, centerY: 0, fontSize: 21, leading: 5, wordWrap: true } as const;
const stamp = { y: 76, width: 42, height: 42, mouseEnabled: false } as const;

export class FightLogItemUI extends layout(
  { width: 582, height: 124 },
  data<LoggedFight>(),
  image('', look.row),
  portrait('leftHead', { x: 12, y: 14 }),
  portrait('rightHead', { right: 12, y: 14 }),
  image('leftFlag', { ...stamp, x: 4 }),
  image('rightFlag', { ...stamp, right: 4 }),
  mhtml('leftName', { ...words, x: 104 }),
  mhtml('rightName', { ...words, right: 104, align: 'right' }),
  label('', { text: 'VS', font: 'KaiTi', fontSize: 32, bold: true, color: '#b5541c', centerX: 0, centerY: 0 }),
  image('imgTitle', { centerX: 0, y: 86 }),
) {}
