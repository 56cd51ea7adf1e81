import { button, Dialog, DialogManager, image, label, layoutOf, stage } from '#engine';
import { GalleryRowUI, GalleryUI } from './GalleryUI';

class GalleryRow extends GalleryRowUI {
  protected override onData(): void {
    this.icon.skin = this.dataSource.icon;
    this.txt_name.text = this.dataSource.name;
  }
}

class GalleryDialogUI extends layoutOf(Dialog)(
  { width: 500, height: 300 },
  image('bg', { skin: 'common/img_panelDimin.png', sizeGrid: '100,120,40,120', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt', { text: '可以拖动，也可以关闭。', centerX: 0, centerY: 0 }),
  button('btn_sure', {
    name: 'sure',
    skin: 'common/btn_1.png',
    label: '确 定',
    labelColors: '#fffbe8',
    bottom: 30,
    centerX: 0,
  }),
) {}

/** Shows every control at work, for looking at the engine's drawing and trying it by hand. */
export class Gallery extends GalleryUI {
  #clicks = 0;
  readonly #dialogs = new DialogManager();

  constructor() {
    super();
    this._list.cell = GalleryRow;
    this._list.array = Array.from({ length: 200 }, (_, i) => ({
      icon: `res/icon/big/${i + 1}.png`,
      name: `仙品 第${i + 1}件`,
    }));
    this._list.selectedIndex = 1;
    this.btn_count.on('click', this, this.#count);
    this.slider.on('change', this, this.#slide);
    this.btn_dialog.on('click', this, this.#openDialog);
    this.#fillPanel();
    this.#draw();
  }

  #count(): void {
    this.btn_count.label = `${++this.#clicks} 次`;
  }

  #slide(): void {
    this.bar.value = this.slider.value / 100;
    this.txt_value.text = `${this.slider.value}%`;
  }

  #openDialog(): void {
    stage.addChild(this.#dialogs);
    this.#dialogs.open(new GalleryDialogUI());
  }

  #fillPanel(): void {
    for (let i = 0; i < 8; i++) {
      const row = new GalleryRow();
      row.move(0, i * 80);
      row.selectBox.visible = false;
      row.dataSource = { icon: `res/icon/big/${i + 50}.png`, name: `卷宗 ${i + 1}` };
      this.scrolled.addChild(row);
    }
  }

  #draw(): void {
    const { graphics } = this.drawn;
    graphics.circle(45, 45, 44, '#dfeee8', { line: '#1f5c4d' });
    graphics.pie(45, 45, 40, -90, 150, '#2f7d68');
    graphics.rect({ x: 35, y: 35, width: 20, height: 20 }, '#c58b2a', 0.8);
  }
}
