/*
 * Two skins load independently, and each one's arrival asks for a new layout, as does a new value.
 * The layout then sizes the fill from the bar's current width.
 */
import { Plate, type SizeGrid } from '../display/Plate';
import { Skin } from '../loading/index';
import { companionSkin } from './companionSkin';
import { Skinned } from './Skinned';

/** A ground that fills up from the left. The ground "x.png" has its fill in "x$progress.png". */
export class ProgressBar extends Skinned {
  static readonly skinParts = ['progress'];

  #filling = this.addBack(new Plate());
  #fillSkin = new Skin(() => this.resized());
  #value = 0;

  override get skin(): string {
    return super.skin;
  }
  override set skin(value: string) {
    super.skin = value;
    this.#fillSkin.url = companionSkin(value, 'progress');
  }
  override get sizeGrid(): SizeGrid {
    return super.sizeGrid;
  }
  override set sizeGrid(value: SizeGrid) {
    super.sizeGrid = value;
    this.#filling.grid = value;
  }

  /** 0 to 1. */
  get value(): number {
    return this.#value;
  }
  /**
   * NaN counts as 0 and 1.5 becomes 1, so the fill never outgrows the bar.
   */
  set value(value: number) {
    this.#value = Math.min(Math.max(value || 0, 0), 1);
    this.resized();
  }

  protected override fit(): void {
    super.fit();
    this.#filling.texture = this.#value ? this.#fillSkin.texture : null;
    // A bar 200 wide at 0.25 gets a fill 50 wide.
    this.#filling.fill(this.width * this.#value, this.height);
  }

  protected override destroyed(): void {
    // The setter above passes this on to both skins; the inherited method would clear only the
    // ground's.
    this.skin = '';
  }
}
