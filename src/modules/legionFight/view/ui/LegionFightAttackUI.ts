/*
 * Lays out the attack screen for the data of a LegionFightPanel_C. A guild's plate and a streak
 * badge stand at the top, the player's own figure, power and bars at the bottom, and an open field
 * lies between and behind them. The code here only places the parts, and a subclass reaches the
 * named ones as its members.
 */
import { box, button, checkBox, data, image, label, layout } from '#engine';
import type { LegionFightPanel_C } from '#proto';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { figure, gilt, help, light, tipPlate } from './warParts';

/**
 * Shared by the captions 生命 and 精力, which differ only in text and y.
 */
const name = { ...light, fontSize: 21, x: 230 } as const;
/**
 * Bars start 54 to the right of their captions and take the same y, 70 or 108, so a moved caption
 * needs its bar moved too. They end at 284 + 390 = 674, which leaves the same 22 at the right as
 * btn_oneKey.
 */
const bar = { x: 284, width: 390, height: 25 } as const;

/**
 * The root stretches from top to bottom, which keeps fightDownBox at the lower edge on screens of
 * different heights. Both the root and the field let the mouse through, since they cover nearly
 * the whole screen and would otherwise take clicks meant for what lies beneath. The field comes
 * first so that the plates are drawn over whatever is put into it.
 */
export class LegionFightAttackUI extends layout(
  { width: 720, top: 0, bottom: 0, mouseThrough: true },
  data<LegionFightPanel_C>(),
  box('field', { width: 720, height: 820, centerY: -70, mouseThrough: true }),
  image(
    '',
    { ...tipPlate, x: 100, y: 20, width: 530, height: 116 },
    image('imgFlag', { x: 12, centerY: 0, width: 96, height: 96 }),
    label('txt_legionName', { ...gilt, fontSize: 30, x: 120, y: 18, width: 230 }),
    label('txt_serverName', { fontSize: 21, color: '#b9c7c9', right: 22, y: 24, width: 150, align: 'right' }),
    goalBar('guildBar', { x: 120, y: 68, width: 388, height: 25 }),
  ),
  box(
    'lianBox',
    { right: 20, y: 156, width: 120, height: 120 },
    image('lian', { skin: 'legionFight/img_lian.png', width: 120, height: 120 }),
    label('txt_lianSheng', { ...gilt, fontSize: 44, centerX: 0, y: 32 }),
  ),
  box(
    'fightDownBox',
    { bottom: 16, x: 12, width: 696, height: 262 },
    image('', { ...tipPlate, left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { skin: 'res/bg/img_dz.png', x: 24, y: 196, width: 180, height: 56 }),
    figure('myRole', { x: 122, y: 214, mouseEnabled: false }),
    label('', { ...gilt, text: '战力', fontSize: 28, x: 230, y: 20 }),
    label('power', { ...gilt, fontSize: 28, x: 296, y: 20 }),
    button('btn_tip', { ...help, skin: 'common/btn_xiang.png', stateNum: 3, right: 20, y: 14 }),
    label('', { ...name, text: '生命', y: 70 }),
    goalBar('lifeBar', { ...bar, y: 70 }),
    label('', { ...name, text: '精力', y: 108 }),
    goalBar('energyBar', { ...bar, y: 108 }),
    label('txt_tip', { fontSize: 19, color: '#b9c7c9', x: 284, width: 390, align: 'center', y: 142 }),
    checkBox('btn_check', { ...look.checkBox, labelColors: '#fbf9fa', label: '跳过战斗', x: 250, y: 196 }),
    button('btn_oneKey', { ...look.mainButton, label: '一键挑战', labelSize: 28, right: 22, y: 182 }),
  ),
) {}
