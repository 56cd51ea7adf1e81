import { Label, layout, Picture } from '#engine';

const QUALITIES = [1, 2, 3, 4, 5];
const STEP = 94;

/** The badges of the five qualities of prey, each with a number. It stands on a dark ground. */
export class QualityRow extends layout({ width: STEP * QUALITIES.length, height: 36, mouseEnabled: false }) {
  readonly labels = QUALITIES.map((quality, place) => {
    const x = STEP * place;
    Object.assign(this.addChild(new Picture()), { skin: `hunt/img_quality${quality}.png`, x, width: 36, height: 36 });
    return Object.assign(this.addChild(new Label()), { x: x + 38, centerY: 0, fontSize: 21, color: '#fbf9fa' });
  });

  write(textOf: (quality: number) => string): void {
    for (const [place, label] of this.labels.entries()) label.text = textOf(place + 1);
  }

  /** From the lowest quality on. */
  show(counts: readonly (number | undefined)[]): void {
    this.write(quality => `*${counts[quality - 1] ?? 0}`);
  }
}
