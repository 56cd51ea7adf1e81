import type { TombFloor } from '#data/contests/WuxinCopyConfig';
import { box, data, image, layout, part } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { MonsterFigure } from '#ui/bodies/MonsterFigure';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { emblemButton, powerPlate } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import { fontImage } from '#ui/text/parts';

/** Only the floor that is fought has a power. */
export interface ShownFloor {
  readonly floor: TombFloor;
  readonly monsterId: number;
  readonly power?: number;
}

const GROUND = 372;

export class SecretRealmItemUI extends layout(
  { width: 720, height: 500 },
  data<ShownFloor | undefined>(),
  image('imgCopy', { width: 720, height: 500 }),
  image(
    '',
    { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', centerX: 0, y: 26, width: 200, height: 52 },
    fontImage('fontCeng', {
      skin: 'fiveSecretRealm/font_ceng.png',
      chars: '0123456789第层',
      gap: -12,
      numGap: -26,
      centerX: 0,
      centerY: 0,
    }),
  ),
  part(MonsterFigure)('rightRole', { x: 520, y: GROUND, scaleX: -1, _petPosX: -100 }),
  box(
    'fightCeng',
    { width: 720, height: 500, mouseThrough: true },
    powerPlate('fontPower', { x: 470, y: 104 }),
    emblemButton('imgDJ', 'fiveSecretRealm/btn_sword.png', { x: 318, y: 226 }),
    movieBitmap('effFight', {
      source: 'res/animation/fighting.json',
      x: 360,
      y: 268,
      alignCenter: true,
      mouseEnabled: false,
    }),
    itemGridHBox('itemGrid', { type: 3, space: 12, x: 160, y: 408, width: 400, height: 82, align: 'center' }),
  ),
  part(RoleDisplay)('leftRole', { x: 200, y: GROUND, mouseEnabled: false, _petPosX: -100 }),
) {}
