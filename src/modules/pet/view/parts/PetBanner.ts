import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import { button, image, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { fontImage } from '#ui/text/parts';
import { PetFigure } from './PetFigure';
import { PetNamePlate } from './PetNamePlate';
import { PetStars } from './PetStars';

const arrow = { skin: 'common/btn_page.png', y: 150, width: 52, height: 52, anchorX: 0.5 } as const;

/** The head of the pages that train a hero: he stands on a stage, and arrows lead to the player's other heroes. */
export class PetBanner extends layout(
  { width: 614, height: 400 },
  image('imgStage', { x: 10, y: 8, width: 594, height: 388 }),
  image('', { skin: 'pet/img_frame.png', sizeGrid: '24,24,24,24', x: 8, y: 6, width: 598, height: 392 }),
  image('', { skin: 'res/bg/img_cgBg.png', centerX: 0, y: 282, width: 228, height: 76 }),
  part(PetFigure)('figure', { x: 307, y: 306, bodyScale: 0.78 }),
  part(PetNamePlate)('plate', { x: 112, y: 22 }),
  fontImage('fontLv', { skin: 'pet/font_lv.png', chars: '0123456789Lv.阶', gap: -8, centerX: 0, y: 322 }),
  image(
    'starBg',
    { ...look.darkPlate, centerX: 0, y: 354, width: 170, height: 34 },
    part(PetStars)('hboxStar', { centerX: 0, centerY: 0, space: 2 }),
  ),
  button('btnPre', { ...arrow, x: 58, scaleX: -1 }),
  button('btnNext', { ...arrow, x: 556 }),
) {
  /** Runs with the hero that an arrow leads to. */
  browseHandler: ((hero: PetInfo) => void) | undefined;

  /** The heroes in the order in which they stood when the page got one. Training does not shuffle them. */
  #ids: readonly string[] = [];
  #shown = '';
  #isBrowsing = false;

  constructor() {
    super();
    this.btnPre.on('click', this, this.#browse, [-1]);
    this.btnNext.on('click', this, this.#browse, [1]);
  }

  /** Shows a hero, and finds his place among the others. */
  show(hero: PetInfo): void {
    if (!this.#isBrowsing) this.#ids = PetDataManager.getInstance().allPetList.map(({ id }) => id);
    const place = this.#ids.indexOf(hero.id);
    this.#shown = hero.id;
    this.btnPre.visible = place !== 0;
    this.btnNext.visible = place <= 0 || place < this.#ids.length - 1;
    this.refresh(hero);
  }

  refresh({ tid, level, star }: PetInfo): void {
    this.figure.show(tid);
    this.plate.showHero(tid);
    this.fontLv.text = `Lv.${level}`;
    this.hboxStar.show(star);
    this.starBg.visible = star > 0;
  }

  /** The hero on show is gone: the next one takes his place, else the one before. */
  moveOn(): void {
    const neighbour = this.#neighbour(1) ?? this.#neighbour(-1);
    this.#ids = this.#ids.filter(id => id !== this.#shown);
    this.#goTo(neighbour);
  }

  #neighbour(step: number): PetInfo | undefined {
    return PetDataManager.getInstance().getPetInfo(this.#ids[this.#ids.indexOf(this.#shown) + step] ?? '');
  }

  #browse(step: number): void {
    this.#goTo(this.#neighbour(step));
  }

  #goTo(hero: PetInfo | undefined): void {
    this.#isBrowsing = true;
    if (hero) this.browseHandler?.(hero);
    this.#isBrowsing = false;
  }
}
