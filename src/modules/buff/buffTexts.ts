import { HtmlUtil } from '#core/text/HtmlUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import type { BuffInstance } from '#data/skills/BuffInstance';

const HARMFUL = 2;

export const colourOf = ({ buffMode }: BuffInstance) => (buffMode.buffType === HARMFUL ? '#ff0000' : '#6ef76e');

export const iconOf = ({ buffMode }: BuffInstance) => `res/icon/buff/${buffMode.imageId}.png`;

export const timeLeftOf = ({ timeLeft }: BuffInstance) => TimeUtil.getTime3(Math.floor(timeLeft / 1000));

/** Markup: the description with the values that the server has sent. */
export function describe({ buffMode, buffVO }: BuffInstance, text = buffMode.desc): string {
  return StringUtil.replace2(text, buffVO?.exts.map(value => HtmlUtil.escape(value)) ?? []);
}
