import { image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { portrait } from '#ui/players/parts';

const line = { left: 4, right: 4, align: 'center', fontSize: 20 } as const;

export class RealmBattleRankItemUI extends layout(
  { width: 190, height: 184, visible: false },
  image('', { ...contestLook.shade, top: 44 }),
  portrait('head', { centerX: 0, y: 6 }),
  image('iconRank', { x: 20, width: 52, height: 52, mouseEnabled: false }),
  label('lblName', { ...line, y: 96, fontSize: 22, color: '#fbf9fa' }),
  label('lblPower', { ...line, y: 125, color: '#f7e6b5' }),
  label('lblScore', { ...line, y: 152, color: '#7dff9b' }),
) {}
