import { type Button, button, type FreeName, type Props } from '#engine';

/** Words that stand over the scene or on a dark plate. */
export const light = { color: '#fbf9fa', stroke: 2, strokeColor: '#16252b' } as const;
export const darkPlate = { skin: 'mainUI/img_plate.png', sizeGrid: '12,16,12,16' } as const;

/** A button that is a picture with its name on it. */
export function emblem<const Name extends string>(name: FreeName<Name>, picture: string, place: Props<Button>) {
  return button<Name, []>(name, { skin: `mainUI/${picture}.png`, stateNum: 1, ...place });
}
