/** The red points of the hubs' tabs: an activity's type, its id in the first hub and in the second. */
const RED_IDS: readonly (readonly [type: number, first: number, second: number])[] = [
  [1, 20801, 1951],
  [3, 20811, 1959],
  [5, 20813, 19511],
  [9, 20804, 1952],
  [13, 20806, 1954],
  [14, 20807, 1955],
  [18, 20812, 19510],
  [19, 0, 19512],
  [22, 20816, 19514],
  [23, 20817, 19515],
  [24, 20818, 19516],
  [25, 20819, 19517],
  [26, 20820, 19518],
  [1009, 20808, 1956],
  [2001, 20809, 1957],
  [2002, 20810, 1958],
  [2003, 20815, 19513],
  [4001, 0, 19519],
  [4002, 20822, 19520],
  [4003, 20823, 19521],
  [4004, 20824, 19522],
  [4005, 20825, 19523],
  [4009, 20826, 19524],
  [4011, 20827, 19525],
  [4012, 0, 19526],
  [4013, 20829, 0],
  [4016, 20830, 0],
];

export const FIRST_HUB_RED_IDS: ReadonlyMap<number, number> = new Map(RED_IDS.map(([type, id]) => [type, id]));
export const SECOND_HUB_RED_IDS: ReadonlyMap<number, number> = new Map(RED_IDS.map(([type, , id]) => [type, id]));
