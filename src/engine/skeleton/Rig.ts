/*
 * Poses a Spine skeleton and hands its visible parts to a canvas. A skin is worn first, then a
 * pose is taken, and `bounds` and `draw` read the result. World vertices and the looks of a part
 * go into lists shared by all rigs, so a canvas must use or copy a part before it returns from
 * `take`.
 */
import {
  BlendMode,
  ClippingAttachment,
  Color,
  MeshAttachment,
  MixBlend,
  MixDirection,
  RegionAttachment,
  Skeleton,
  SkeletonClipping,
  type SkeletonData,
  type Slot,
  type TextureAtlasRegion,
} from '@esotericsoftware/spine-core';
import { Texture } from 'pixi.js';
import type { Rect } from '../display/Rect';
import type { Changes } from './changesOf';
import type { Page } from './Page';
import type { SkeletonCanvas, SkeletonPart, SkeletonRig } from './SkeletonModel';

const BLEND_MODES = {
  [BlendMode.Normal]: 'normal',
  [BlendMode.Additive]: 'add',
  [BlendMode.Multiply]: 'multiply',
  [BlendMode.Screen]: 'screen',
} as const;
/**
 * Two triangles, 0-1-2 and 2-3-0, over the four corners of a plate.
 */
const PLATE = [0, 1, 2, 2, 3, 0];
/** Given no list, the runtime gathers no events. */
const NO_EVENTS = null as never;
const WHITE = Color.WHITE;
/** Numbers for each vertex that clipping gives: x, y, four of colour, u, v. */
const CLIPPED = 8;

/**
 * Two plates give 0, 1, 2, 2, 3, 0, 4, 5, 6, 6, 7, 4.
 */
const plates = (count: number) =>
  Array.from({ length: count }, (_, plate) => PLATE.map(corner => corner + 4 * plate)).flat();

const toByte = (share: number) => Math.round(share * 255);

// One part is drawn at a time, so all rigs share what that takes.
const clipping = new SkeletonClipping();
/**
 * Keeps its length after a large part, so only the first `2 * vertexCount` numbers belong to the
 * present one.
 */
const vertices: number[] = [];
const shared: SkeletonPart = {
  page: Texture.EMPTY,
  blendMode: 'normal',
  tint: 0,
  alpha: 0,
  vertexCount: 0,
  vertices,
  uvs: [],
  triangles: [],
};

function lookOf(slot: Slot, attachment: RegionAttachment | MeshAttachment, triangles: number[]): SkeletonPart | null {
  const { color, region, uvs } = attachment;
  const { r, g, b, a } = slot.color;
  if (!color.a) return null;
  shared.page = ((region as TextureAtlasRegion).page.texture as Page).texture;
  shared.blendMode = BLEND_MODES[slot.data.blendMode];
  // Shares of 1, 0.5 and 0 become 255, 128 and 0, packed as 0xff8000.
  shared.tint = (toByte(r * color.r) << 16) | (toByte(g * color.g) << 8) | toByte(b * color.b);
  shared.alpha = a * color.a;
  shared.vertexCount = uvs.length / 2;
  shared.uvs = uvs;
  shared.triangles = triangles;
  return shared;
}

/** The bones and slots of one skeleton, posed by the runtime of its format. */
export class Rig implements SkeletonRig {
  readonly #skeleton: Skeleton;
  /** The animation of the last pose. */
  #posed: number | undefined;

  /** @param changes those of each animation */
  constructor(
    data: SkeletonData,
    private readonly changes: readonly Changes[],
  ) {
    this.#skeleton = new Skeleton(data);
  }

  wear(place: number): void {
    const skin = this.#skeleton.data.skins[place]!;
    if (skin === this.#skeleton.skin) return;
    this.#skeleton.setSkin(skin);
    // Forces the next pose to start from the setup pose, which puts the new skin's attachments
    // into the slots.
    this.#posed = undefined;
  }

  /**
   * The first pose of an animation applies all its timelines; later ones apply only those listed
   * in `changes`. A place without an animation, such as -1, leaves the setup pose.
   */
  pose(animation: number, time: number): void {
    const skeleton = this.#skeleton;
    const isNew = animation !== this.#posed;
    this.#posed = animation;
    // What an animation leaves alone must not keep the pose of the last one.
    if (isNew) skeleton.setToSetupPose();
    const changes = this.changes[animation];
    const timelines = (isNew ? skeleton.data.animations[animation] : changes)?.timelines ?? [];
    const seconds = time / 1000;
    // Blending from the setup pose at full strength sets values instead of adding to the last
    // ones, so a time can be applied repeatedly or out of order.
    for (const timeline of timelines)
      timeline.apply(skeleton, seconds, seconds, NO_EVENTS, 1, MixBlend.setup, MixDirection.mixIn);
    if (isNew || changes?.movesBones) skeleton.updateWorldTransform();
  }

  bounds(): Rect {
    const { x, y, width, height } = this.#skeleton.getBoundsRect();
    // Turns y downwards: a box from -10 with height 100 then starts at -90. With nothing to
    // measure the width is infinite, and an empty box is given.
    return Number.isFinite(width) ? { x, y: -y - height, width, height } : { x: 0, y: 0, width: 0, height: 0 };
  }

  draw(canvas: SkeletonCanvas): void {
    for (const slot of this.#skeleton.drawOrder) {
      const { attachment } = slot;
      if (attachment instanceof ClippingAttachment) {
        clipping.clipStart(slot, attachment);
        continue;
      }
      // A hidden slot still reaches `clipEndWithSlot`, because the clip may end with it.
      const part = slot.color.a && slot.bone.active ? this.#partOf(slot) : null;
      if (part) canvas.take(clipping.isClipping() ? this.#clip(part) : part);
      clipping.clipEndWithSlot(slot);
    }
    // Ends a clip whose last slot never came; the clipper is shared, so it would otherwise cut the
    // next rig drawn.
    clipping.clipEnd();
  }

  #partOf(slot: Slot): SkeletonPart | null {
    const { attachment } = slot;
    if (attachment instanceof RegionAttachment) {
      // Must run before `lookOf`, which describes the part but leaves the vertices to its caller.
      attachment.computeWorldVertices(slot.bone, vertices, 0, 2);
      return lookOf(slot, attachment, PLATE);
    }
    if (attachment instanceof MeshAttachment) {
      attachment.computeWorldVertices(slot, 0, attachment.worldVerticesLength, vertices, 0, 2);
      return lookOf(slot, attachment, attachment.triangles);
    }
    return null;
  }

  /** Gives each triangle as a plate with two corners on one point: moving plates are drawn without new triangles. */
  #clip(part: SkeletonPart): SkeletonPart {
    const { vertexCount, uvs, triangles } = part;
    clipping.clipTriangles(
      vertices,
      2 * vertexCount,
      triangles as number[],
      triangles.length,
      uvs as number[],
      WHITE,
      WHITE,
      false,
    );
    const { clippedVertices, clippedTriangles } = clipping;
    // Doubles the third corner: 0, 1, 2 becomes 0, 1, 2, 2, so the plate's second triangle has no
    // area.
    const corners = clippedTriangles.flatMap((corner, i) => (i % 3 === 2 ? [corner, corner] : corner));
    // Copies two numbers for each corner from offset `first`; for corner 2 the uvs are at 22 and
    // 23.
    const pairs = (first: number) =>
      corners.flatMap(corner => clippedVertices.slice(corner * CLIPPED + first, corner * CLIPPED + first + 2));
    // New lists, so the shared ones stay untouched. If the clip leaves nothing, the part has no
    // triangles and the canvas must cope with that.
    return {
      ...part,
      vertexCount: corners.length,
      vertices: pairs(0),
      uvs: pairs(CLIPPED - 2),
      triangles: plates(corners.length / 4),
    };
  }
}
