import { ExtensionType, type InstructionSet, type Renderer, type RenderPipe } from 'pixi.js';
import type { SkeletonPicture } from './SkeletonPicture';

/** Puts the meshes of skeletons into a renderer's batches. It is added to PixiJS before a renderer is made. */
export class SkeletonPipe implements RenderPipe<SkeletonPicture> {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: 'skeleton' } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable({ meshes }: SkeletonPicture, instructions: InstructionSet): void {
    for (const mesh of meshes) this.renderer.renderPipes.batch.addToBatch(mesh, instructions);
  }

  updateRenderable({ meshes }: SkeletonPicture): void {
    for (const mesh of meshes) mesh._batcher.updateElement(mesh);
  }

  /** True when a mesh has turned to a page that its batch lacks. */
  validateRenderable({ meshes }: SkeletonPicture): boolean {
    return meshes.some(mesh => !mesh._batcher?.checkAndUpdateTexture(mesh, mesh.texture));
  }

  destroy(): void {}
}
