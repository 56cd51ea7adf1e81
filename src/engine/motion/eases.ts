/** The value at a time: elapsed and duration in ms, begin and change in the value's own unit. */
export type Ease = (elapsed: number, begin: number, change: number, duration: number) => number;

/** How far the change has come after a share of the time; both run from 0 to 1. */
type Curve = (share: number) => number;

const BACK = 1.70158;
const ELASTIC = 0.3;
const BOUNCES = [
  [1 / 2.75, 0, 0],
  [2 / 2.75, 1.5 / 2.75, 0.75],
  [2.5 / 2.75, 2.25 / 2.75, 0.9375],
  [Number.POSITIVE_INFINITY, 2.625 / 2.75, 0.984375],
] as const;

const power =
  (exponent: number): Curve =>
  share =>
    share ** exponent;

const back =
  (overshoot: number): Curve =>
  share =>
    share * share * ((overshoot + 1) * share - overshoot);

const elastic =
  (period: number): Curve =>
  share =>
    share && -(2 ** (10 * (share - 1))) * Math.sin(((share - 1 - period / 4) * 2 * Math.PI) / period);

const bounce: Curve = share => {
  const [, middle, height] = BOUNCES.find(([end]) => 1 - share < end)!;
  return 1 - (7.5625 * (1 - share - middle) ** 2 + height);
};

const toEase =
  (curve: Curve): Ease =>
  (elapsed, begin, change, duration) =>
    begin + change * (duration > 0 ? curve(elapsed / duration) : 1);

/** One curve makes all three: run backwards it slows down, and the third is half of either. */
function family(start: Curve, middle = start) {
  return {
    easeIn: toEase(start),
    easeOut: toEase(share => 1 - start(1 - share)),
    easeInOut: toEase(share => (share < 0.5 ? middle(2 * share) / 2 : 1 - middle(2 - 2 * share) / 2)),
  };
}

export const eases = {
  Linear: { ...family(power(1)), easeNone: toEase(power(1)) },
  Quad: family(power(2)),
  Cubic: family(power(3)),
  Quart: family(power(4)),
  Quint: family(power(5)),
  Strong: family(power(5)),
  Expo: family(share => share && 2 ** (10 * (share - 1))),
  Sine: family(share => 1 - Math.cos((share * Math.PI) / 2)),
  Circ: family(share => 1 - Math.sqrt(1 - share * share)),
  Elastic: family(elastic(ELASTIC), elastic(ELASTIC * 1.5)),
  Back: family(back(BACK), back(BACK * 1.525)),
  Bounce: family(bounce),
};

const byName = new Map(
  Object.entries(eases).flatMap(([name, kinds]) =>
    Object.entries(kinds).map(([kind, ease]): [string, Ease] => [`${name}.${kind}`, ease]),
  ),
);

/** The ease that data names, such as "Quad.easeIn". An unknown name is linear. */
export function easeNamed(name: string): Ease {
  return byName.get(name) ?? eases.Linear.easeNone;
}
