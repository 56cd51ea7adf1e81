/*
 * Stacks the banner, a main box, an arrow and the place of the hero to be devoured, with the
 * button for it at the bottom. That place holds both a target box and a prompt with an add button.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { box, button, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { petBanner, petLook } from '../petParts';

/**
 * boxTarget at 655 and imgSelect at 659 share one place, and imgSelect comes later, so it covers
 * the target when both are visible.
 */
export class PetEatPanelUI extends layout(
  { width: 614, height: 974 },
  data<PetInfo>(),
  petBanner('banner', {}),
  box('boxMain', { y: 402 }),
  image('', { skin: 'pet/imgJiantou.png', centerX: 0, y: 616, width: 40, height: 40 }),
  box('boxTarget', { y: 655 }),
  box(
    'imgSelect',
    { x: 10, y: 659, width: 594, height: 207 },
    image('', look.inset),
    image('btnSelect', { skin: 'pet/btnAdd.png', x: 50, centerY: 0, width: 88, height: 88 }),
    image('', { ...petLook.line, x: 194, y: 16, width: 176, rotation: 90 }),
    label('', {
      text: '吞噬同名侠客可升星，被吞噬侠客已有星级将提供额外升星次数，每次升星随机提升1次额外属性',
      x: 216,
      centerY: 0,
      width: 356,
      wordWrap: true,
      leading: 8,
      fontSize: 22,
    }),
  ),
  button('btnEat', { ...look.mainButton, label: '吞 噬', centerX: 0, y: 890 }),
) {}
