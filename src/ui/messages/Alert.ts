import { catalogText } from '#core/globals';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { type Align, type DisplayNode, type Listener, runCallback, stage } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { ButtonPlus } from '#ui/controls/ButtonPlus';
import { AlertUI } from './ui/AlertUI';

/** What an alert asks, beside its text. */
export interface AlertOptions {
  /** A picture, or words in place of one. */
  titleSkin?: string;
  /** On whom the handlers are called, each with `params`, and with the state of the check box when that is shown. */
  caller?: object;
  yesHandler?: Listener | null;
  noHandler?: Listener | null;
  /** Runs after every answer and at every other close. The no handler stands in for it, so that one may run twice. */
  closeFunction?: Listener | null;
  params?: readonly unknown[] | null;
  /** Words or a picture ("x.png"), either followed by "|" and a skin for the button. An empty one changes nothing. */
  okLabel?: string | null;
  noLabel?: string | null;
  /** With false there is one button in the middle. */
  twoButtons?: boolean;
  showClose?: boolean;
  /** Offers not to ask again. Remembering the answer is up to the caller. */
  showNoMoreCheck?: boolean;
  checkSelected?: boolean;
  checkLabel?: string;
  /** A short line above the buttons, such as what the player owns. */
  leftText?: string;
  align?: Align;
  /** Keeps the player from what lies below. A question does so unless told otherwise. */
  isModal?: boolean;
  /** Without it the alert stands in the middle. */
  position?: { readonly x: number; readonly y: number } | null;
  layer?: DisplayNode | null;
}

const ABOVE_WINDOWS = 1100;
const TEXT_Y = { withCheck: 86, alone: 115 };
const TEXT_HEIGHT = 139;
/** A text that is higher than that begins here, and ends above what follows it. */
const LONG_TEXT = { top: 82, aboveCheck: 232, aboveLine: 270, bottom: 300 };
const CONFIRMING = new Set(['ok', 'yes', 'sure']);
const REFUSING = new Set(['no', 'cancel']);

const isPicture = (look: string) => look.includes('.png');

/** The game's one dialog for messages and questions. Several may stand at once; closed ones are used again. */
export class Alert extends AlertUI {
  static readonly classType = 'module.common.view.Alert';
  /** Where alerts stand if nothing else is said. */
  static parentLayer: DisplayNode | undefined;

  /** Shows rich text: what comes from outside must be escaped. */
  static show(text: string, options: AlertOptions = {}): Alert {
    const alert = ObjectPool.getObject(Alert);
    alert.#open(text, options);
    return alert;
  }

  /** Takes an alert off without calling anybody. */
  static recycleObj(alert: Alert | null | undefined): void {
    ObjectPool.disposeObject(alert);
  }

  closeFunction: Listener | null = null;

  readonly #plainLooks = new Map(
    [this.okButton, this.noButton, this.yesButton].map(button => [button, { label: button.label, skin: button.skin }]),
  );
  #options: AlertOptions = {};

  constructor() {
    super();
    this.zOrder = ABOVE_WINDOWS;
    this.closeHandler = () => this.close();
    this.txtContent.on('link', this, this.#followLink);
    this.on('enter', this, () => stage.on('resize', this, this.#place));
    this.on('leave', this, () => stage.off('resize', this, this.#place));
  }

  /** Closes it as the player would with the close button. */
  override close(_name?: string): void {
    const { closeFunction } = this;
    this.closeFunction = null;
    this.#goOn(
      () => this.#call(closeFunction),
      () => Alert.recycleObj(this),
    );
  }

  /** Back to the pool. */
  dispose(): void {
    this.#options = {};
    this.closeFunction = null;
    this.name = '';
    this.removeSelf();
  }

  protected override answered(name: string): void {
    const { yesHandler, noHandler } = this.#options;
    const handler = CONFIRMING.has(name) ? yesHandler : REFUSING.has(name) ? noHandler : null;
    this.#goOn(
      () => this.#call(handler),
      () => this.close(),
    );
  }

  #open(text: string, options: AlertOptions): void {
    this.#options = { ...options };
    this.closeFunction = options.closeFunction ?? options.noHandler ?? null;
    this.isModal = options.isModal ?? !!options.yesHandler;
    this.txtContent.align = options.align ?? 'center';
    this.txtContent.text = text;
    this.leftTxt.text = options.leftText;
    this.#showTitle(options.titleSkin || 'common/img_alertTitle.png');
    this.#showCheck(options);
    this.#placeText(options);
    this.#showButtons(options);
    (options.layer ?? Alert.parentLayer ?? stage).addChild(this);
    this.#place();
  }

  #showTitle(title: string): void {
    this.titleBmp.skin = isPicture(title) ? title : '';
    this.txtTitle.text = isPicture(title) ? '' : title;
  }

  #showCheck({ showNoMoreCheck = false, checkSelected = false, checkLabel = '本次登录不再提示' }: AlertOptions): void {
    this.noMoreCheck.visible = showNoMoreCheck;
    this.noMoreCheck.selected = checkSelected;
    this.noMoreCheck.label = checkLabel;
  }

  #placeText({ showNoMoreCheck, leftText }: AlertOptions): void {
    const text = this.txtContent;
    const { top, aboveCheck, aboveLine, bottom } = LONG_TEXT;
    const isLong = text.textHeight > TEXT_HEIGHT;
    const end = showNoMoreCheck ? aboveCheck : leftText ? aboveLine : bottom;
    text.y = isLong ? top : showNoMoreCheck ? TEXT_Y.withCheck : TEXT_Y.alone;
    text.height = isLong ? end - top : TEXT_HEIGHT;
  }

  #showButtons(options: AlertOptions): void {
    const { twoButtons = true, okLabel = catalogText(1068), noLabel = catalogText(1321) } = options;
    this.okButton.visible = this.noButton.visible = twoButtons;
    this.yesButton.visible = !twoButtons;
    this.btnClose.visible = options.showClose ?? true;
    this.#dress(twoButtons ? this.okButton : this.yesButton, okLabel);
    this.#dress(this.noButton, noLabel);
  }

  #dress(button: ButtonPlus, look: string | null): void {
    const plain = this.#plainLooks.get(button)!;
    const [label = '', skin] = (look ?? '').split('|');
    button.skin = skin || plain.skin;
    button.labelSkin = isPicture(label) ? label : '';
    button.label = isPicture(label) ? '' : label || plain.label;
  }

  /** Also after the stage has changed its size, since the player may have moved it. */
  #place(): void {
    const { position } = this.#options;
    this.centerX = this.centerY = position ? undefined : 0;
    if (position) this.move(position.x, position.y);
  }

  /** Handlers may close this alert themselves, and it may then show the next question already: that one stays. */
  #goOn(handle: () => void, next: () => void): void {
    const asked = this.#options;
    handle();
    if (this.#options === asked) next();
  }

  #call(handler: Listener | null | undefined): void {
    const { caller, params, showNoMoreCheck } = this.#options;
    const given = [...(params ?? []), ...(showNoMoreCheck ? [this.noMoreCheck.selected] : [])];
    runCallback(() => handler?.apply(caller, given as never[]));
  }

  #followLink(href: string): void {
    DispatchManager.dispatchEvent2(ModuleCommand.ALERT_LINK_EVENT, href);
    this.close();
  }
}
