/*
 * Brings the page of game controls to life by filling the scrolling panels, masking pictures,
 * preparing the reels and giving the buttons their messages. That much is done in the constructor.
 * The frame loop, the layers and the first run of both countdowns wait until the page enters.
 * Later clicks start the same countdowns again.
 */
import { FrameManager } from '#core/schedule/FrameManager';
import { Button, Picture, View } from '#engine';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { FloatNoticeManager } from '#ui/messages/FloatNoticeManager';
import { HelpAlert } from '#ui/messages/HelpAlert';
import { MiniLoading } from '#ui/messages/MiniLoading';
import { KitGalleryUI } from './KitGalleryUI';

/** A cell of the reels. */
class ReelCell extends View {
  readonly #icon = this.addChild(new Picture());

  /**
   * The data is a bare number, so 7 shows res/icon/big/7.png. The size is fixed so that every
   * picture fills the same 80 by 80 space.
   */
  protected override onData(): void {
    this.#icon.skin = `res/icon/big/${this.dataSource}.png`;
    this.#icon.size(80, 80);
  }
}

/** Shows the game's own controls at work, and the messages that they bring up. */
export class KitGallery extends KitGalleryUI {
  constructor() {
    super();
    this.#fillPanels();
    this.#maskPictures();
    this.#prepareReels();
    this.btn_seconds.clickHandler = () => this.btn_seconds.startCooling(9000, '', true, { fontSize: 24, unit: '秒' });
    this.btn_pie.clickHandler = () => this.btn_pie.startCooling(6000, this.btn_pie.skin);
    this.btn_ask.clickHandler = () =>
      Alert.show("消耗<span color='#c0392b'>100</span>灵石重置心法？", { noLabel: '取 消' });
    this.btn_check.clickHandler = () => this.#askOnce();
    this.btn_help.clickHandler = () =>
      HelpAlert.show('1. 每日可挑战三次。<br/>2. 胜者得灵石，败者亦有收获。<br/>3. 次数于子时重置。');
    this.btn_notice.clickHandler = () => FloatNoticeManager.getInstance().DDMessage('道具不足');
    this.btn_loading.clickHandler = () => MiniLoading.instance.show('服务器连接中');
    // Registered with `once`, so entering again does not start the loop or create the layers a
    // second time.
    this.once('enter', this, this.#start);
  }

  #start(): void {
    FrameManager.getInstance().startFrameLoop();
    LayerManager.createLayers();
    // The layers have to be created first, since `Alert` is given the top one as its parent.
    Alert.parentLayer = LayerManager.top;
    this.btn_seconds.startCooling(9000, '', true, { fontSize: 24, unit: '秒' });
    this.btn_pie.startCooling(6000, this.btn_pie.skin);
  }

  #askOnce(): void {
    Alert.show('是否花费灵石立即完成？', {
      noLabel: '取 消',
      showNoMoreCheck: true,
      checkSelected: true,
      leftText: '拥有灵石：2680',
    });
  }

  #fillPanels(): void {
    for (let index = 0; index < 8; index++) {
      const across = this.scroller.addChild(this.#entry(`第${index + 1}层`));
      // Each panel gets its own button, because a node has one parent at a time. The last button
      // starts at 7 × 176 = 1232 in a panel 528 wide, and at 7 × 66 = 462 in a column 330 high, so
      // both overflow.
      across.move(index * 176, 12);
      const down = this.column.addChild(this.#entry(`第${index + 1}层`));
      down.move(6, index * 66);
      // In the row, mark 1 starts in view at x 176, while mark 6 starts out of sight at 1056. The
      // column's only mark is also out of view at first, at y 396.
      if (index === 1 || index === 6) RedPointUtil.addRedToUI(across);
      if (index === 6) RedPointUtil.addRedToUI(down);
    }
  }

  #entry(label: string): Button {
    return Object.assign(new Button(), { skin: 'common/btn_2.png', label, labelColors: '#fffbe8' });
  }

  #maskPictures(): void {
    // Has to match the size that the layout gives the three bars. The fractions try a part from
    // either side and nothing at all: 0.7 of 180 is 126.
    const frame = { width: 180, height: 16 };
    ClipUtil.setRectMask(this.bar_left, frame, 0.7);
    ClipUtil.setRectMask(this.bar_right, frame, 0.4, 'right');
    ClipUtil.setRectMask(this.bar_middle, frame, 0);
    ClipUtil.setRectMask(this.bar_bottom, { width: 80, height: 80 }, 0.6, 'bottom');
  }

  #prepareReels(): void {
    const { slots } = this;
    slots.itemRender = ReelCell;
    slots.dataSource = [1, 2, 3, 4, 5, 6];
    // None of these numbers is among the six in `dataSource`, so a result is easy to tell from the
    // pictures that spin past.
    slots.resultData = [7, 8, 9];
    slots.setItemSize(96, 110);
    slots.startPlay(0);
    // The array holds the arguments for `startPlay`, which is called with the reels as its `this`.
    slots.on('click', slots, slots.startPlay, [2000, 1000, null]);
  }
}
