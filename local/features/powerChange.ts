import { KINDS } from '../art/kinds';
import type { FrameRequest } from '../art/request';
import type { Painter } from '../art/sketch';
import type { Feature } from '../Feature';
import { inkFade } from '../samples/plates';
import { roleDefinition } from './items/attributes';

/** A stroke of ink that runs out to both sides. */
const band = inkFade([0, 0.8, 0.8, 0.6, 0], 'across');

/** One font serves gains and losses, so only its signs have a colour. */
const signedDigits: Painter = (ink, sketch) => {
  const only = (others: RegExp) => ({ ...sketch, chars: sketch.chars.replace(others, ' ') });
  KINDS.greenDigits.paint(ink, only(/[^+]/g));
  KINDS.redDigits.paint(ink, only(/[^-]/g));
  KINDS.whiteDigits.paint(ink, only(/[+-]/g));
};

const names = roleDefinition.map(
  ({ id, name }): FrameRequest => ({ name: `powerChange/${id}.png`, kind: 'title', text: name, height: 38 }),
);

/** The pictures that show a change of power and attributes. */
export const powerChange: Feature = {
  pictures: [
    ...names,
    { name: 'powerChange/bgAttr.png', kind: 'black', width: 293, height: 35, paint: band },
    {
      name: 'powerChange/font_num1.png',
      kind: 'whiteDigits',
      chars: '+-.%0123456789',
      height: 30,
      gap: -8,
      paint: signedDigits,
    },
    { name: 'powerChange/font_powerAdd.png', kind: 'greenDigits', chars: '0123456789+', height: 34, gap: -28 },
    { name: 'powerChange/font_powerReduc.png', kind: 'redDigits', chars: '0123456789-', height: 34, gap: -28 },
  ],
};
