import type { Props } from '#engine';
import { type Box, box, part } from '#engine';
import { ContestSeat } from '../ContestSeat';

const place = part(ContestSeat);

/** For layouts: the seats of the first three, as wide as the box and some 370 high. */
export const podium = (props: Props<Box>, figureScale = 0.5) =>
  box(
    '',
    { width: 614, height: 370, centerX: 0, mouseThrough: true, ...props },
    place('seat2', { place: 2, figureScale, left: 0, y: 40 }),
    place('seat3', { place: 3, figureScale, right: 0, y: 40 }),
    place('seat1', { place: 1, figureScale, centerX: 0 }),
  );

/** The seats of a layout with a podium, from the first place on. */
export const seatsOf = ({ seat1, seat2, seat3 }: Record<`seat${1 | 2 | 3}`, ContestSeat>) => [seat1, seat2, seat3];
