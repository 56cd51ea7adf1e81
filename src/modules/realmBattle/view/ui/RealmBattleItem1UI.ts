import { button, data, image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import type { Rival } from '../../realmRules';

const power = { x: 316, fontSize: 21, color: '#b5541c' } as const;

export class RealmBattleItem1UI extends layout(
  { width: 640, height: 124 },
  data<Rival>(),
  image('', look.row),
  portrait('head', { x: 16, y: 20 }),
  image('zdType', { x: 6, y: 8, width: 36, height: 36, mouseEnabled: false }),
  label('lblName', { x: 114, y: 28 }),
  label('lblScore', { x: 114, y: 68, fontSize: 21, color: '#2c925b' }),
  label('lblPowers', { ...power, centerY: 0, leading: 7 }),
  button('btnFight', { ...contestLook.smallButton, label: '斗 法', right: 16, centerY: 0 }),
) {}
