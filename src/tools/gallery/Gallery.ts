/*
 * Puts the page of engine controls to work: it fills the list and the panel with generated rows,
 * draws shapes and masks, and plays a skeleton. Small handlers pass the state of one control to
 * another, as from the slider to the bar and its text, or from a clicked link to the input. Most
 * of the setup happens in the constructor, but the first dialog waits for the page to enter, and
 * the tip and the skeleton wait for their files to load.
 */
import {
  button,
  Dialog,
  DialogManager,
  DisplayNode,
  GlowFilter,
  image,
  label,
  layoutOf,
  Skeleton,
  SkeletonTemplate,
  stage,
  TooltipManager,
  textures,
} from '#engine';
import { GalleryRowUI, GalleryUI } from './GalleryUI';

class GalleryRow extends GalleryRowUI {
  /**
   * Set everything that depends on the record here, because a row that is given another record
   * keeps whatever is not overwritten. The list and the panel both use this class.
   */
  protected override onData(): void {
    this.icon.skin = this.dataSource.icon;
    this.txt_name.text = this.dataSource.name;
  }
}

class GalleryDialogUI extends layoutOf(Dialog)(
  { width: 292, height: 176 },
  image('bg', { skin: 'common/img_hdBg.png', sizeGrid: '27,32,29,29', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt', { text: '按住可以拖动，\n点确定就关闭。', fontSize: 20, leading: 6, centerX: 0, y: 32 }),
  image('drag', { left: 0, right: 0, top: 0, height: 100 }),
  button('sure', {
    skin: 'common/btn_w110_1.png',
    label: '确 定',
    labelSize: 20,
    labelColors: '#fffbe8',
    bottom: 22,
    centerX: 0,
  }),
) {}

/**
 * Names count from 1 and icons from `firstIcon`: `rowsOf('卷宗', 8, 50)` runs from "卷宗 1" with
 * 50.png to "卷宗 8" with 57.png.
 */
const rowsOf = (name: string, count: number, firstIcon: number) =>
  Array.from({ length: count }, (_, i) => ({
    icon: `res/icon/big/${firstIcon + i}.png`,
    name: `${name} ${i + 1}`,
  }));

/** Shows every control at work, for looking at the engine's drawing and trying it by hand. */
export class Gallery extends GalleryUI {
  #clicks = 0;
  /**
   * Added after the layout's own children and before the tooltip manager, so dialogs lie above the
   * controls and tooltips above the dialogs.
   */
  readonly #dialogs = this.addChild(new DialogManager());

  constructor() {
    super();
    this.addChild(new TooltipManager());
    this._list.cell = GalleryRow;
    this._list.array = rowsOf('仙品', 10_000, 1);
    this._list.selectedIndex = 1;
    this.btn_count.on('click', this, this.#count);
    this.slider.on('change', this, this.#slide);
    this.btn_dialog.on('click', this, this.#openModal);
    this.html.on('link', this, this.#follow);
    // Replaces the placeholder for everyone who uses `textures`, or keeps the present one if the
    // picture is not found. The next line reads the result, so it has to follow.
    textures.placeholder = textures.find('common/blackAlpha.png') ?? textures.placeholder;
    this.img_missing.texture = textures.placeholder;
    this.#fillPanel();
    this.#draw();
    this.#showBody();
    this.once('enter', this, this.#openLayers);
    this.movie.once('loaded', this, this.#showTip);
  }

  #count(): void {
    this.btn_count.label = `${++this.#clicks} 次`;
  }

  #slide(): void {
    // The slider counts from 0 to 100 and the bar from 0 to 1, so 40 becomes 0.4 and "40%".
    this.bar.value = this.slider.value / 100;
    this.txt_value.text = `${this.slider.value}%`;
  }

  #follow(href: string): void {
    this.inp.text = href;
  }

  #openModal(): void {
    this.#dialogs.open(Object.assign(new GalleryDialogUI(), { isModal: true }));
  }

  #openLayers(): void {
    this.#dialogs.open(new GalleryDialogUI()).move(378, 1064);
  }

  #showTip(): void {
    stage.raise('showTip', this.movie.tooltip, this.movie);
  }

  #fillPanel(): void {
    rowsOf('卷宗', 8, 50).forEach((record, i) => {
      // Rows are 76 high, so a step of 80 leaves a gap of 4, as in the list. Eight rows reach 636,
      // well past the panel's height of 196, which gives it something to scroll.
      const row = this.scroller.addChild(new GalleryRow()).move(0, i * 80);
      // No list manages the selection of these rows, so the frame is hidden by hand.
      row.selectBox.visible = false;
      row.dataSource = record;
    });
  }

  #draw(): void {
    const { graphics } = this.drawn;
    graphics.circle(40, 40, 39, '#dfeee8', { line: '#1f5c4d' });
    graphics.pie(40, 40, 35, -90, 150, '#2f7d68');
    graphics.rect({ x: 30, y: 30, width: 20, height: 20 }, '#c58b2a', 0.8);

    this.img_glow.filters = [new GlowFilter('#ffcc33', { blur: 5 })];
    const round = new DisplayNode();
    round.graphics.circle(40, 40, 38, '#ffffff');
    this.img_masked.mask = round;
    this.hole.graphics.circle(40, 40, 24, '#ffffff');
  }

  #showBody(): void {
    const template = new SkeletonTemplate();
    // The listener is attached before `load` is called, so the event cannot slip by unheard.
    template.once('loaded', this, () => {
      const body = this.body.addChild(new Skeleton(template)).scale(0.45);
      body.play('run', true);
    });
    template.load('res/atlas/hum/cloth/1001.skel');
  }
}
