import { HBox, Picture } from '#engine';

const PLACES = 5;

/** The stars of a hero. After every five they begin anew in a better colour. */
export class PetStars extends HBox {
  starSize = 28;

  show(stars: number): void {
    const count = Math.min(stars, PLACES);
    while (this.numChildren > count) this.removeChildAt(0)?.destroy();
    while (this.numChildren < count) this.addChild(new Picture()).size(this.starSize, this.starSize);
    for (const [place, star] of (this.children as readonly Picture[]).entries()) {
      const colour = Math.floor(stars / PLACES) + (place < stars % PLACES ? 2 : 1);
      star.skin = `pet/img_quality_star${colour}.png`;
    }
  }
}
