import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  type Container,
  type DefaultBatchableMeshElement,
  type Matrix,
  multiplyColors,
  Texture,
} from 'pixi.js';
import type { SkeletonPart } from './SkeletonModel';

const toBgr = (rgb: number) => ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);

/**
 * Neighbouring parts of a skeleton that look alike, as one element of PixiJS's batch. A fight makes hundreds of them in
 * a second, for which a `Mesh` with its geometry and buffers is too heavy.
 *
 * Moving vertices is cheap. Other triangles, or more of them, make PixiJS gather all that is drawn with it anew: so the
 * lists never shrink, and spare triangles stay as they are as long as they join spare vertices alone.
 */
export class SkeletonMesh implements DefaultBatchableMeshElement {
  readonly positions: number[] = [];
  readonly uvs: number[] = [];
  readonly indices: number[] = [];
  readonly transform: Matrix;
  texture = Texture.EMPTY;
  blendMode: BLEND_MODES = 'normal';
  tint = 0xffffff;
  alpha = 1;

  // What the batch asks of its elements, and notes on them.
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly roundPixels = 0;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  attributeSize = 0;
  indexSize = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  readonly #owner: Container;
  #vertices = 0;
  #corners = 0;
  #isReshaped = false;

  /** It is drawn in the place and the colour of its owner. */
  constructor(owner: Container) {
    this.#owner = owner;
    this.transform = owner.groupTransform;
  }

  /** 0xaabbggrr */
  get color(): number {
    const { groupColor, groupAlpha } = this.#owner;
    return multiplyColors(toBgr(this.tint), groupColor) + ((this.alpha * groupAlpha * 255) << 24);
  }

  /** Starts anew with the looks of a part. */
  begin({ page, blendMode, tint, alpha }: SkeletonPart): void {
    this.#isReshaped ||= blendMode !== this.blendMode;
    this.texture = page;
    this.blendMode = blendMode;
    this.tint = tint;
    this.alpha = alpha;
  }

  looksLike({ page, blendMode, tint, alpha }: SkeletonPart): boolean {
    return this.alpha === alpha && this.texture === page && this.blendMode === blendMode && this.tint === tint;
  }

  add({ vertexCount, vertices, uvs, triangles }: SkeletonPart): void {
    const first = this.#vertices;
    for (let i = 0; i < 2 * vertexCount; i++) {
      this.positions[2 * first + i] = vertices[i]!;
      this.uvs[2 * first + i] = uvs[i]!;
    }
    for (let i = 0; i < triangles.length; i++) this.#join(this.#corners++, first + triangles[i]!);
    this.#vertices += vertexCount;
  }

  /** Ends a pose, also one in which it has no part. Says whether the batch that holds it must be made anew. */
  finish(): boolean {
    this.#hideSpare();
    const isReshaped = this.#isReshaped || this.#vertices > this.attributeSize;
    this.attributeSize = this.positions.length / 2;
    this.indexSize = this.indices.length;
    this.#vertices = this.#corners = 0;
    this.#isReshaped = false;
    return isReshaped;
  }

  /** Lays the spare vertices on one point, so that nothing is seen of them. */
  #hideSpare(): void {
    const { positions, indices } = this;
    for (let i = 2 * this.#vertices; i < positions.length; i++) positions[i] = i < 2 ? 0 : positions[i - 2]!;
    for (let i = this.#corners; i < indices.length; i += 3) {
      if (Math.min(indices[i]!, indices[i + 1]!, indices[i + 2]!) >= this.#vertices) continue;
      for (let corner = 0; corner < 3; corner++) this.#join(i + corner, 0);
    }
  }

  #join(corner: number, vertex: number): void {
    if (corner < this.indices.length && this.indices[corner] === vertex) return;
    this.indices[corner] = vertex;
    this.#isReshaped = true;
  }
}
