/*
 * Derives the table rows and the pictures of the advice after a lost fight from one list. The
 * position in `WAYS` plus one is the row's `uid` and `resId` and also the picture's file name, so
 * both stay paired when an entry is moved or added.
 */
import type { FrameRequest } from '#local/art/request';
import { ChatClickEvent } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/**
 * Type 2 goes with a link in text form, the event and the window id joined by an underscore,
 * whereas `DIG_GUIDE` has type 3 and a plain number.
 */
const windowLink = (id: number) => ({ type: 2, link: `event:${ChatClickEvent.OPEN_WIN}_${id}` });
/** The hint on the dig button. */
const DIG_GUIDE = { type: 3, link: 1 };

const WAYS = [
  { name: '寻找装备', shape: 'broadsword', material: 'steel', ...DIG_GUIDE, open: '' },
  {
    name: '提升神石',
    shape: 'crystal-growth',
    material: 'frost',
    ...windowLink(FunctionUIConst.UI_STONE_LEVEL),
    open: FunctionConst.FUNCTION_STONE,
  },
  {
    name: '培养侠客',
    shape: 'swordman',
    material: 'gold',
    ...windowLink(FunctionUIConst.UI_PET),
    open: FunctionConst.FUNCTION_PET,
  },
  {
    name: '前往集市',
    shape: 'shop',
    material: 'cinnabar',
    ...windowLink(FunctionUIConst.UI_SHOP),
    open: FunctionConst.FUNCTION_SHOP,
  },
] as const;

/** What a lost fight offers. */
export const failLink = WAYS.map(({ name, type, link, open }, index) => {
  return { uid: index + 1, resId: index + 1, name, type, link, open };
});

/**
 * Takes the caption from the same `name` as the row, so button and table agree.
 */
export const failLinkPictures = WAYS.map(({ name, shape, material }, index): FrameRequest => {
  return { name: `res/ui/lose/${index + 1}.png`, kind: 'charm', text: name, shape, material, width: 124, height: 124 };
});
