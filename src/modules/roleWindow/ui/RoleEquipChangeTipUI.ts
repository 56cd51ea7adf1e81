import { type FreeName, image, layout } from '#engine';

/** The sub types of the slots, from left to right. */
export const TIP_SLOTS = [1, 8, 4, 9, 7, 3, 5, 10] as const;

const line = { skin: 'roleEquipChange/img_line.png', y: 18, width: 170, height: 8 };

function frame<Name extends string>(name: FreeName<Name>, index: number) {
  const word = image('', { skin: `roleEquipChange/img_name${TIP_SLOTS[index]}.png`, centerX: 0, centerY: 0 });
  const place = { x: 12 + 70 * index, y: 46, width: 60, height: 60, visible: index > 0 };
  return image<Name, [typeof word]>(name, { skin: 'roleEquipChange/img_grid.png', ...place }, word);
}

export class RoleEquipChangeTipUI extends layout(
  { width: 576, height: 120 },
  image('', { skin: 'roleEquipChange/img_minbg.png', sizeGrid: '14,14,14,14', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { skin: 'roleEquipChange/img_des.png', centerX: 0, y: 6 }),
  image('', { ...line, x: 40 }),
  image('', { ...line, x: 536, scaleX: -1 }),
  frame('img_grid0', 0),
  frame('img_grid1', 1),
  frame('img_grid2', 2),
  frame('img_grid3', 3),
  frame('img_grid4', 4),
  frame('img_grid5', 5),
  frame('img_grid6', 6),
  frame('img_grid7', 7),
) {}
