import type { Feature } from '../Feature';

const key = { kind: 'smallButton', width: 60, height: 58, states: 1 } as const;

/** The keys on which counts are typed. */
export const numericKeypad: Feature = {
  pictures: [
    { name: 'numericKeypad/btn_1.png', ...key },
    { name: 'numericKeypad/btn_2.png', ...key, kind: 'mainButton' },
  ],
};
