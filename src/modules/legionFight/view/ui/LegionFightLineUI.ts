/*
 * Lays out a row for one string, which txt_line can show with markup.
 */
import { data, layout } from '#engine';
import { mhtml } from '#ui/text/parts';
import { light } from './warParts';

export class LegionFightLineUI extends layout(
  { width: 180, height: 34 },
  data<string>(),
  mhtml('txt_line', { ...light, fontSize: 22, centerY: 0, width: 180 }),
) {}
