import { type DisplayNode, timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ContactButton } from '#launch/reporters';
import { placeOnPage } from '#platform/placeOnPage';
import { isClosedBy, ServiceDigit } from '../customerService';

/** These apps let the game open the customer service itself. */
const PERMISSIVE_APPS = ['Douyin', 'DouyinLite'];
const PLACED_MS = 10;

function isNeeded(): boolean {
  const isOffered = !!GameParams.h5vars.versionClose && !isClosedBy(ServiceDigit.release);
  return GameGlobal.onTTMini && isOffered && !PERMISSIVE_APPS.includes(GameParams.systemInfo.appName ?? '');
}

/** Where only a button of the platform may lead to the customer service, it lays one over that of the game. */
export class PlatformContact {
  #button: ContactButton | undefined;

  constructor(private readonly own: DisplayNode) {
    own.on('enter', this, this.#makeSoon).on('leave', this, this.#drop);
  }

  /** It floats above the game, so it has to give way to a window. */
  hideFor(window: DisplayNode): void {
    this.#button?.hide();
    window.once('leave', this, this.#show);
  }

  #makeSoon(): void {
    if (isNeeded()) timers.once(PLACED_MS, this, this.#make);
  }

  #make(): void {
    const { x, y, width, height } = placeOnPage(this.own);
    const { floor } = Math;
    const style = { left: floor(x), top: floor(y), width: floor(width), height: floor(height), backgroundColor: '' };
    this.#button = globalThis.sdk?.createContactButton?.({ type: 'image', image: 'btn_kf.png', style });
    this.#button?.onTap(() => console.info('click tap'));
    this.#show();
    // It keeps its place in the row.
    if (this.#button) this.own.alpha = 0;
  }

  #show(): void {
    this.#button?.show();
  }

  #drop(): void {
    timers.clear(this);
    this.#button?.hide();
    this.#button?.destroy();
    this.#button = undefined;
    this.own.alpha = 1;
  }
}
