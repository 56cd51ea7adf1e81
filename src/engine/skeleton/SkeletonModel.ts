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
  /** A new rig, or one that was given back. It must be given a skin and a pose. */
  takeRig(): SkeletonRig;
  giveBack(rig: SkeletonRig): void;
}

/** The bones and parts of one skeleton. */
export interface SkeletonRig {
  /** Shows the parts of a skin, by its place in the list, from the next pose on. */
  wear(skin: number): void;
  /** Takes the pose of an animation, by its place in the list, at a time in ms. */
  pose(animation: number, time: number): void;
  /** The box round the present pose, y pointing down. */
  bounds(): Rect;
  /** Hands over the parts of the present pose, the lowest first. */
  draw(canvas: SkeletonCanvas): void;
}

/** What a pose is drawn on. */
export interface SkeletonCanvas {
  take(part: SkeletonPart): void;
}

/** A piece of a page. It is valid until the next one is handed over. */
export interface SkeletonPart {
  page: Texture;
  blendMode: BLEND_MODES;
  /** 0xrrggbb */
  tint: number;
  alpha: number;
  vertexCount: number;
  /** Pairs of x and y; y points up. The list may be longer than the part. */
  vertices: ArrayLike<number>;
  /** Pairs of u and v, one for each vertex. */
  uvs: ArrayLike<number>;
  /** Three vertices each. */
  triangles: ArrayLike<number>;
}
