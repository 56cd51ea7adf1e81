import { Container } from 'pixi.js';
import { SkeletonMesh } from './SkeletonMesh';
import type { SkeletonRig } from './SkeletonModel';

/** Shows the pose of a skeleton with as few meshes as the looks of its parts allow. */
export class SkeletonPicture extends Container<SkeletonMesh> {
  constructor() {
    super();
    this.scale.y = -1;
  }

  show(rig: SkeletonRig): void {
    let used = 0;
    let mesh: SkeletonMesh | undefined;
    rig.draw(part => {
      if (!mesh?.looksLike(part)) {
        mesh = this.children[used++] ?? this.addChild(new SkeletonMesh());
        mesh.begin(part);
      }
      mesh.add(part);
    });
    this.children.forEach((one, i) => {
      if (i < used) one.finish();
      else one.clear();
    });
  }
}
