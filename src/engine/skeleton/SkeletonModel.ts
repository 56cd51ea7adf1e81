import type { BLEND_MODES, Texture } from 'pixi.js';
import type { Rect } from '../display/Rect';

export interface SkeletonAnimation {
  readonly name: string;
  /** In ms. */
  readonly duration: number;
}

/** What a skeleton's files describe. All skeletons of a template share it. */
export interface SkeletonModel {
  readonly animations: readonly SkeletonAnimation[];
  readonly skins: readonly string[];
  makeRig(): SkeletonRig;
}

/** The bones and parts of one skeleton. */
export interface SkeletonRig {
  /** Shows the parts of a skin, by its place in the list. */
  wear(skin: number): void;
  /** Takes the pose of an animation, by its place in the list, at a time in ms. */
  pose(animation: number, time: number): void;
  /** The box round the present pose, y pointing down. */
  bounds(): Rect;
  /** Hands over the parts of the present pose, the lowest first. */
  draw(take: (part: SkeletonPart) => void): void;
}

/** A piece of a page. It is valid until the next one is handed over. */
export interface SkeletonPart {
  page: Texture;
  blendMode: BLEND_MODES;
  /** 0xrrggbb */
  tint: number;
  alpha: number;
  /** Pairs of x and y; y points up. */
  vertices: ArrayLike<number>;
  /** Pairs of u and v, one for each vertex. */
  uvs: ArrayLike<number>;
  /** Three vertices each. */
  triangles: ArrayLike<number>;
}
