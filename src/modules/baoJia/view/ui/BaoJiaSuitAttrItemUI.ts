/*
 * Lays out a short label over a longer text that wraps.
 */
import { htmlText, label, layout } from '#engine';

export class BaoJiaSuitAttrItemUI extends layout(
  { width: 284 },
  label('txt_val1', { fontSize: 23 }),
  htmlText('txt_val2', { y: 29, width: 284, wordWrap: true }),
) {}
