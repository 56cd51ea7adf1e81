/** Sizes, scales and speeds of the scenes. */
class SceneConstants {
  /** A cell, in pixels. */
  readonly GridW = 64;
  readonly GridH = 64;
  readonly GridHalfW = 32;
  readonly GridHalfH = 32;
  /** How far the followed actor may stray from the middle of the view before the view moves. */
  readonly ScrollW = 0;
  readonly ScrollH = 0;
  /** Of actors behind things. */
  readonly alpha = 0.6;

  readonly roleDir = 8;
  /** In how many directions effects are drawn; the others are mirrored. */
  readonly effDir: number = 5;
  readonly mainScale = 0.27;
  readonly fightScale = 0.35;
  /** While a body's own height is not known. */
  readonly DefaultBodyHeight = 130;

  /** The usual pace, and how many ms a cell takes at it. */
  readonly priceSpeed = 1000;
  readonly walkIrun = 0.5;
  readonly atkSpeedMax = 2000;
  // The file of the skill effects may bring other values for these four.
  runSpeed = 250;
  baseSpeed = 1.5;
  fightBaseSpeed = 2;
  monthCardDigSpeed = 2;

  /** How long the skeletons of a scene are kept after their last use, in ms. */
  sceneResDispDelay = 20_000;
  /** Where the skeletons of a body lie: shadow, mount and clothes. */
  readonly EquipPathName: readonly string[] = [
    'res/atlas/hum/shadow/s',
    'res/atlas/hum/horse/',
    'res/atlas/hum/cloth/',
  ];
  readonly SingleHorsePathName: readonly string[] = ['res/atlas/hum/horse/'];

  /** Back to the start values, for tests. */
  reset(): void {
    Object.assign(this, new SceneConstants());
  }
}

export const SceneConst = new SceneConstants();
