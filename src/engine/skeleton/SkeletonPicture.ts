import { ViewContainer } from 'pixi.js';
import { SkeletonMesh } from './SkeletonMesh';
import type { SkeletonCanvas, SkeletonPart, SkeletonRig } from './SkeletonModel';
import { SkeletonPipe } from './SkeletonPipe';

/** Shows the pose of a skeleton with as few meshes as the looks of its parts allow. */
export class SkeletonPicture extends ViewContainer implements SkeletonCanvas {
  override readonly renderPipeId = SkeletonPipe.extension.name;
  readonly batched = true;
  /** The lowest first. Those that the present pose does not need show nothing. */
  readonly meshes: SkeletonMesh[] = [];
  #used = 0;

  constructor() {
    super({});
    this.scale.y = -1;
  }

  show(rig: SkeletonRig): void {
    this.#used = 0;
    rig.draw(this);
    let isReshaped = false;
    for (const mesh of this.meshes) if (mesh.finish()) isReshaped = true;
    if (isReshaped && this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
    this.onViewUpdate();
  }

  take(part: SkeletonPart): void {
    // Clipping may leave nothing. PixiJS takes a batch without triangles for one that holds all.
    if (!part.triangles.length) return;
    const { meshes } = this;
    if (!this.#used || !meshes[this.#used - 1]!.looksLike(part)) {
      if (this.#used === meshes.length) meshes.push(new SkeletonMesh(this));
      meshes[this.#used++]!.begin(part);
    }
    meshes[this.#used - 1]!.add(part);
  }

  protected override updateBounds(): void {
    const bounds = this._bounds.clear();
    for (const { positions } of this.meshes) {
      for (let i = 0; i < positions.length; i += 2) {
        bounds.addFrame(positions[i]!, positions[i + 1]!, positions[i]!, positions[i + 1]!);
      }
    }
    if (!this.meshes.length) bounds.set(0, 0, 0, 0);
  }
}
