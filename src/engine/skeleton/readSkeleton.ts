import {
  AtlasAttachmentLoader,
  BlendMode,
  ClippingAttachment,
  Color,
  MeshAttachment,
  MixBlend,
  MixDirection,
  RegionAttachment,
  Skeleton,
  SkeletonBinary,
  SkeletonClipping,
  type SkeletonData,
  SkeletonJson,
  type Slot,
  Texture as SpineTexture,
  TextureAtlas,
  type TextureAtlasRegion,
} from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import type { Rect } from '../display/Rect';
import type { SkeletonModel, SkeletonPart, SkeletonRig } from './SkeletonModel';

/** The text of an atlas, read. */
export type SkeletonAtlas = TextureAtlas;

const VERSION = '4.0.';
/** The version stands behind a hash of 8 bytes and its own length. */
const VERSION_PLACE = 9;

const BLEND_MODES = {
  [BlendMode.Normal]: 'normal',
  [BlendMode.Additive]: 'add',
  [BlendMode.Multiply]: 'multiply',
  [BlendMode.Screen]: 'screen',
} as const;
const PLATE = [0, 1, 2, 2, 3, 0];
const WHITE = Color.WHITE;
/** Numbers for each vertex that clipping gives: x, y, four of colour, u, v. */
const CLIPPED = 8;

export function readAtlas(text: string): SkeletonAtlas {
  return new TextureAtlas(text);
}

/** What the reader knows of a page; it asks for the size alone. */
class Page extends SpineTexture {
  constructor(readonly texture: Texture) {
    super({ width: texture.width, height: texture.height } as ImageBitmap);
  }
  setFilters(): void {}
  setWraps(): void {}
  dispose(): void {}
}

const plates = (count: number) =>
  Array.from({ length: count }, (_, plate) => PLATE.map(corner => corner + 4 * plate)).flat();

const toRgb = (...shares: number[]) => shares.reduce((color, share) => color * 256 + Math.round(share * 255), 0);

class Rig implements SkeletonRig {
  readonly #skeleton: Skeleton;
  readonly #clipping = new SkeletonClipping();
  readonly #vertices: number[] = [];
  #posed = -1;

  constructor(data: SkeletonData) {
    this.#skeleton = new Skeleton(data);
    this.#skeleton.updateWorldTransform();
  }

  wear(skin: number): void {
    this.#skeleton.setSkin(this.#skeleton.data.skins[skin]!);
    this.#skeleton.setSlotsToSetupPose();
    this.#posed = -1;
  }

  pose(animation: number, time: number): void {
    const skeleton = this.#skeleton;
    const seconds = time / 1000;
    // What an animation leaves alone must not keep the pose of the last one.
    if (animation !== this.#posed) skeleton.setToSetupPose();
    this.#posed = animation;
    const { animations } = skeleton.data;
    animations[animation]?.apply(skeleton, seconds, seconds, false, [], 1, MixBlend.setup, MixDirection.mixIn);
    skeleton.updateWorldTransform();
  }

  bounds(): Rect {
    const { x, y, width, height } = this.#skeleton.getBoundsRect();
    return Number.isFinite(width) ? { x, y: -y - height, width, height } : { x: 0, y: 0, width: 0, height: 0 };
  }

  draw(take: (part: SkeletonPart) => void): void {
    const clipping = this.#clipping;
    for (const slot of this.#skeleton.drawOrder) {
      const { attachment } = slot;
      if (attachment instanceof ClippingAttachment) {
        clipping.clipStart(slot, attachment);
        continue;
      }
      const part = slot.bone.active ? this.#partOf(slot) : null;
      if (part) take(clipping.isClipping() ? this.#clip(part) : part);
      clipping.clipEndWithSlot(slot);
    }
    clipping.clipEnd();
  }

  #partOf(slot: Slot): SkeletonPart | null {
    const { attachment } = slot;
    const vertices = this.#vertices;
    if (attachment instanceof RegionAttachment) {
      vertices.length = 8;
      attachment.computeWorldVertices(slot.bone, vertices, 0, 2);
      return this.#look(slot, attachment, PLATE);
    }
    if (attachment instanceof MeshAttachment) {
      vertices.length = attachment.worldVerticesLength;
      attachment.computeWorldVertices(slot, 0, vertices.length, vertices, 0, 2);
      return this.#look(slot, attachment, attachment.triangles);
    }
    return null;
  }

  #look(slot: Slot, attachment: RegionAttachment | MeshAttachment, triangles: number[]): SkeletonPart | null {
    const { color } = attachment;
    const alpha = slot.color.a * color.a;
    if (!alpha) return null;
    const { page } = attachment.region as TextureAtlasRegion;
    return {
      page: (page.texture as Page).texture,
      blendMode: BLEND_MODES[slot.data.blendMode],
      tint: toRgb(slot.color.r * color.r, slot.color.g * color.g, slot.color.b * color.b),
      alpha,
      vertices: this.#vertices,
      uvs: attachment.uvs,
      triangles,
    };
  }

  /** Gives each triangle as a plate with two corners on one point: moving plates are drawn without new triangles. */
  #clip(part: SkeletonPart): SkeletonPart {
    const clipping = this.#clipping;
    const { vertices, uvs, triangles } = part;
    clipping.clipTriangles(
      vertices as number[],
      vertices.length,
      triangles as number[],
      triangles.length,
      uvs as number[],
      WHITE,
      WHITE,
      false,
    );
    const { clippedVertices, clippedTriangles } = clipping;
    const corners = clippedTriangles.flatMap((corner, i) => (i % 3 === 2 ? [corner, corner] : corner));
    const pairs = (first: number) =>
      corners.flatMap(corner => clippedVertices.slice(corner * CLIPPED + first, corner * CLIPPED + first + 2));
    return { ...part, vertices: pairs(0), uvs: pairs(CLIPPED - 2), triangles: plates(corners.length / 4) };
  }
}

function readData(bytes: Uint8Array, attachments: AtlasAttachmentLoader): SkeletonData {
  const version = String.fromCharCode(...bytes.subarray(VERSION_PLACE, VERSION_PLACE + VERSION.length));
  // The reader takes the whole buffer, whatever part of it the bytes are.
  if (version === VERSION) return new SkeletonBinary(attachments).readSkeletonData(bytes.slice());
  const text = new TextDecoder().decode(bytes);
  if (!/^\s*\{/.test(text)) throw new Error('The skeleton is not of format 4.0');
  return new SkeletonJson(attachments).readSkeletonData(text);
}

/** Reads a binary file, or one that holds JSON text. The textures are those of the atlas's pages. */
export function readSkeleton(bytes: Uint8Array, atlas: SkeletonAtlas, textures: readonly Texture[]): SkeletonModel {
  for (const [i, page] of atlas.pages.entries()) page.setTexture(new Page(textures[i]!));
  const data = readData(bytes, new AtlasAttachmentLoader(atlas));
  return {
    animations: data.animations.map(({ name, duration }) => ({ name, duration: duration * 1000 })),
    skins: data.skins.map(skin => skin.name),
    makeRig: () => new Rig(data),
  };
}
