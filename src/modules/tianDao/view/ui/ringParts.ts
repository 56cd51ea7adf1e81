import { type Box, box, type FreeName, image, type Props } from '#engine';

export const BALL = 88;

/** By type: how wide a ring is, how far from its middle the balls lie, and how many there are. */
export const RINGS = {
  1: { size: 680, reach: 290, balls: 5 },
  2: { size: 460, reach: 182, balls: 4 },
  3: { size: 244, reach: 68, balls: 3 },
} as const;

export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
export const backButton = { skin: 'tianDao/btn_back.png', stateNum: 1, x: 18, y: 14, width: 62, height: 62 } as const;
export const helpButton = { skin: 'common/img_notice.png', stateNum: 1, x: 94, y: 24 } as const;
/** The pictures that name a type and a body. */
export const typeName = { x: 24, y: 100, width: 150, height: 64 } as const;
export const bodyName = { x: 24, y: 166, width: 150, height: 34 } as const;

function ball(type: keyof typeof RINGS, place: number) {
  const { size, reach, balls } = RINGS[type];
  const angle = (2 * Math.PI * place) / balls;
  const [x, y] = [size / 2 + reach * Math.sin(angle), size / 2 - reach * Math.cos(angle)];
  return image(
    '',
    {
      ...middle,
      skin: `tianDao/img_ball${type}.png`,
      x,
      y,
      rotation: (360 * place) / balls,
      width: BALL,
      height: BALL,
    },
    image('', { skin: `tianDao/img_${100 * type + place + 1}.png`, centerX: 0, centerY: 0, width: 60, height: 60 }),
  );
}

/** A ring with the balls of its sub-types. It stands, and turns, by its middle. */
export function ring<Name extends string>(name: FreeName<Name>, type: keyof typeof RINGS, place: Props<Box>) {
  const { size, balls } = RINGS[type];
  return box(
    name,
    { ...middle, width: size, height: size, mouseEnabled: false, ...place },
    image('', { skin: `res/ui/tianDao/img_tianDaoQuan${type}.png`, width: size, height: size }),
    ...Array.from({ length: balls }, (_, index) => ball(type, index)),
  );
}
