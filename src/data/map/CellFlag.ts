const [EXIST, ALPHA, SAFE, FLY] = [1, 2, 4, 8];

const has =
  (bit: number) =>
  (value = 0) =>
    (value & bit) !== 0;
const setting = (bit: number) => (value: number, on: boolean) => (on ? value | bit : value & (255 - bit));

/** The bits of a cell's value. None of them makes it walkable: any value above 0 does. */
export const CellFlag = {
  exist: EXIST,
  /** Something stands before it, so actors on it are drawn half transparent. */
  alpha: ALPHA,
  safe: SAFE,
  /** Means water: no cell is kept for those who fly. */
  fly: FLY,
  unExist: 255 - EXIST,
  unAlpha: 255 - ALPHA,
  unSafe: 255 - SAFE,
  unFly: 255 - FLY,

  isExist: has(EXIST),
  isAlpha: has(ALPHA),
  isSafe: has(SAFE),
  isWater: has(FLY),
  isFly: has(0),
  isDesert: has(0),

  setExist: setting(EXIST),
  setAlpha: setting(ALPHA),
  setSafe: setting(SAFE),
  setFly: setting(FLY),
  /** A blocked cell stays as it is. */
  setCell(value: number, safe: boolean, fly: boolean): number {
    return value && CellFlag.setFly(CellFlag.setSafe(value, safe), fly);
  },
} as const;
