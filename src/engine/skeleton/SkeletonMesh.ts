import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import type { SkeletonPart } from './SkeletonModel';

const FIRST_VERTICES = 32;
/** Whole triangles: what is drawn next must begin with one. */
const FIRST_INDICES = 48;

/** A list of numbers that grows by doubling. */
function grow<T extends Float32Array | Uint32Array>(list: T, length: number): T {
  if (length <= list.length) return list;
  const grown = new (list.constructor as new (length: number) => T)(Math.max(length, 2 * list.length));
  grown.set(list);
  return grown;
}

/**
 * Neighbouring parts of a skeleton that look alike, drawn as one.
 *
 * Moving vertices is cheap. Other triangles, or more of them, make PixiJS gather all that is drawn with it anew: so the
 * lists keep spare room, and the triangles there stay as they are as long as they join spare vertices alone.
 */
export class SkeletonMesh extends Mesh<MeshGeometry> {
  #like?: SkeletonPart;
  #vertices = 0;
  #indices = 0;
  #rejoined = false;

  constructor() {
    const geometry = new MeshGeometry({
      positions: new Float32Array(2 * FIRST_VERTICES),
      uvs: new Float32Array(2 * FIRST_VERTICES),
      indices: new Uint32Array(FIRST_INDICES),
    });
    geometry.batchMode = 'batch';
    super({ geometry, texture: Texture.EMPTY });
    this.eventMode = 'none';
  }

  /** Starts anew with the looks of a part. */
  begin(part: SkeletonPart): void {
    this.#like = part;
    this.#vertices = this.#indices = 0;
    this.texture = part.page;
    this.blendMode = part.blendMode;
    this.tint = part.tint;
    this.alpha = part.alpha;
  }

  looksLike({ page, blendMode, tint, alpha }: SkeletonPart): boolean {
    const like = this.#like;
    return like?.page === page && like.blendMode === blendMode && like.tint === tint && like.alpha === alpha;
  }

  add({ vertices, uvs, triangles }: SkeletonPart): void {
    const first = this.#vertices;
    this.#makeRoom(first + vertices.length / 2, this.#indices + triangles.length);
    this.geometry.positions.set(vertices, 2 * first);
    this.geometry.uvs.set(uvs, 2 * first);
    for (let i = 0; i < triangles.length; i++) this.#join(this.#indices + i, first + triangles[i]!);
    this.#vertices += vertices.length / 2;
    this.#indices += triangles.length;
  }

  /** Lays the spare vertices on one point, so that nothing is seen of them. */
  finish(): void {
    const { positions, indices } = this.geometry;
    for (let i = 2 * this.#vertices; i < positions.length; i++) positions[i] = positions[i - 2] ?? 0;
    for (let i = this.#indices; i < indices.length; i += 3) {
      if (Math.min(indices[i]!, indices[i + 1]!, indices[i + 2]!) >= this.#vertices) continue;
      for (let corner = 0; corner < 3; corner++) this.#join(i + corner, 0);
    }
    this.geometry.getBuffer('aPosition').update();
    if (this.#rejoined && this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
    this.#rejoined = false;
  }

  clear(): void {
    this.#vertices = this.#indices = 0;
    this.finish();
  }

  #makeRoom(vertices: number, indices: number): void {
    const { geometry } = this;
    const positions = grow(geometry.positions, 2 * vertices);
    if (positions !== geometry.positions) {
      geometry.uvs = grow(geometry.uvs, positions.length);
      geometry.positions = positions;
    }
    const joined = grow(geometry.indices, indices);
    if (joined !== geometry.indices) geometry.indices = joined;
  }

  #join(corner: number, vertex: number): void {
    const { indices } = this.geometry;
    if (indices[corner] === vertex) return;
    indices[corner] = vertex;
    this.#rejoined = true;
  }
}
