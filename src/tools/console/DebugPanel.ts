/*
 * Shows the log by channel and runs typed commands. DebugLog keeps the lines and reports new ones
 * through onPrint; the panel appends those of the channel on view and reads the stored lines when
 * a channel is chosen. Channel buttons and line counts change only in a rebuild, which show and
 * the refresh button ask for. Two timers started by show keep the pointer's cell and the server's
 * clock current.
 */
import { DebugLog } from '#core/DebugLog';
import { catalogText } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { Button, later, pointer, stage, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { SystemUtil } from '#platform/SystemUtil';
import { SceneConst } from '#tables/SceneConst';
import { DebugPanelUI, logButton } from '#tools/ui/DebugPanelUI';
import { TileSceneMap } from '#world/map/TileSceneMap';
import { DebugToolLoader } from './DebugToolLoader';

const POINTER_MS = 100;
const CLOCK_MS = 1000;
const FOLDED = { width: 36, height: 80 };
const BOTTOM_MARGIN = 50;
const BUTTON_MARGINS = 16;
const Text = { protocolLines: 2869, clock: 2876 };

/** The developers' console: the log, the server's clock, the cell under the pointer, a line for commands, and the tools. */
export class DebugPanel extends DebugPanelUI {
  /** The channel that is shown. */
  currentPart = DebugLog.protocol;

  readonly #log = DebugLog.getInstance();

  constructor() {
    super();
    Object.assign(this, { name: 'DebugPanel', x: 0, y: 10 });
    const tools = DebugToolLoader.getInstance();
    this.btnHtml.clickHandler = () => tools.togglePreviewer('HtmlTool');
    this.btnItem.clickHandler = () => tools.togglePreviewer('PreviewProps');
    this.btnCloth.clickHandler = () => tools.togglePreviewer('PreviewCloth');
    this.btnElement.clickHandler = () => tools.togglePreviewer('ElementList');
    this.btnSkill.clickHandler = () => tools.onSwitchMagic();
    this.btnProto.clickHandler = () => tools.show();

    this.btnHide.clickHandler = () => this.fold();
    this.btnAll.clickHandler = () => this.#showChannel(DebugLog.protocol);
    this.btnClear.clickHandler = () => this.#clear();
    this.btnCopy.clickHandler = () => SystemUtil.setClipboard(this.txtLog.text);
    this.btnRefresh.clickHandler = () => later.add(this, this.#rebuild);
    // DebugLog.runCommand is looked up at each Enter, so a function put there after the panel was
    // built is used too.
    this.txtInput.on('enterKey', this, () => DebugLog.runCommand(this.txtInput.text, this));
    this.txtTime.on('click', this, this.#printTimes);
    // There is one place for a listener: a second panel would take the new lines away from the
    // first.
    this.#log.onPrint = (channel, text) => this.#append(channel, text);
  }

  /** Comes to the top of the stage. Once there, it stays. */
  show(): void {
    DebugLog.isOpenPanel = true;
    stage.addChild(this);
    // Set at each show, so a change of debugMode takes effect the next time the panel is shown.
    for (const button of [this.btnHtml, this.btnItem, this.btnSkill, this.btnProto])
      button.visible = GameParams.debugMode;
    later.add(this, this.#rebuild);
    timers.loop(POINTER_MS, this, this.#showPointer);
    timers.loop(CLOCK_MS, this, this.#showClock);
    // Fills the clock at once instead of leaving it to the timer's first call.
    this.#showClock();
  }

  fold(): void {
    const box = this.boxPanel;
    box.visible = !box.visible;
    // Folded, the panel itself shrinks too, not just its content. Unfolded at y 10 on a stage 1280
    // high, it becomes 1280 - 10 - 50 = 1220 high.
    Object.assign(this, box.visible ? { width: box.width, height: stage.height - this.y - BOTTOM_MARGIN } : FOLDED);
    if (box.visible) box.height = this.height - box.y;
  }

  #rebuild(): void {
    const { channels } = this.#log;
    // The first child stays. The slice is a copy, so destroying buttons does not disturb the loop.
    for (const button of this.strip.children.slice(1)) button.destroy();
    for (const [channel, lines] of channels) {
      if (channel === DebugLog.protocol) this.btnAll.tooltip = catalogText(Text.protocolLines, lines.length);
      else this.#addButton(channel, lines.length);
    }
    // A channel that was cleared may be gone from the log; the view then falls back to the
    // protocol.
    this.#showChannel(channels.has(this.currentPart) ? this.currentPart : DebugLog.protocol);
  }

  #addButton(channel: string, count: number): void {
    const tooltip = `${HtmlUtil.escape(channel)}:${count}条`;
    const button = Object.assign(new Button(), logButton, { name: channel, label: channel, tooltip });
    // A label 100 wide asks for 116; short labels keep the standard width.
    button.width = Math.max(logButton.width, button.caption.textWidth + BUTTON_MARGINS);
    button.clickHandler = () => this.#showChannel(channel);
    this.strip.addChild(button);
  }

  #showChannel(channel: string): void {
    this.currentPart = channel;
    this.txtLog.text = (this.#log.channels.get(channel) ?? []).map(line => `${line}\n`).join('');
  }

  #append(channel: string, text: string): void {
    // Lines passed over here, as while the panel is folded, appear once their channel is chosen
    // again or the strip is rebuilt.
    if (channel === this.currentPart && this.onStage && this.boxPanel.visible) this.txtLog.text += `${text}\n`;
  }

  #clear(): void {
    this.#log.clear(this.currentPart);
    this.txtLog.text = '';
  }

  #showPointer(): void {
    const [mode, map] = [GameData.mapMode, TileSceneMap.instance];
    // Without a mode or a map the last text stays as it is.
    if (!mode || !map) return;
    const { x, y } = map.elementLayer.fromStage(pointer);
    // Rounds down, so that a point counts for the cell it lies in: with cells 60 wide, x 119 is
    // still in column 1.
    const pair = (a: number, b: number) => `${Math.floor(a)},${Math.floor(b)}`;
    this.txtMousePos.text = [
      mode.id,
      mode.resourceId,
      pair(x, y),
      pair(x / SceneConst.GridW, y / SceneConst.GridH),
    ].join('|');
  }

  #showClock(): void {
    const now = TimeUtil.getServerDate();
    const time = [now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds()];
    // getMonth counts from 0, hence the 1 added.
    this.txtTime.text = catalogText(Text.clock, now.getFullYear(), now.getMonth() + 1, now.getDate(), ...time);
  }

  #printTimes(): void {
    const now = TimeUtil.getMilliseconds();
    console.log(`服务端当前时间：${TimeUtil.transData2(now)}`);
    // Both times are in milliseconds: a difference of 65,400 is passed on as 65 seconds.
    console.log(`服务器在线时长：${TimeUtil.getTime3(Math.floor((now - TimeUtil.loginServerTime) / 1000))}`);
  }
}
