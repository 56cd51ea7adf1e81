import { type DisplayNode, layOver, timers } from '#engine';
import type { HostVideo } from './HostVideo';

/** The pictures of the two buttons, and what they do. */
export interface VideoButtons {
  readonly playImage: string;
  readonly closeImage: string;
  readonly closeSize: { readonly width: number; readonly height: number };
  onToggle(): void;
  onClose(): void;
}

/** How far the close button reaches above the video. */
const CLOSE_ABOVE = 40;

const pictureOf = (url: string) => (url ? `url(${JSON.stringify(url)})` : '');

function addElement<Tag extends 'video' | 'div'>(tag: Tag, above: number): HTMLElementTagNameMap[Tag] {
  const element = document.body.appendChild(document.createElement(tag));
  element.style.zIndex = `${Number(document.querySelector('canvas')!.style.zIndex) + above}`;
  return element;
}

function addButton(image: string, onclick: () => void): HTMLElement {
  const button = Object.assign(addElement('div', 2), { onclick });
  Object.assign(button.style, {
    backgroundImage: pictureOf(image),
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
  });
  return button;
}

/** A video element of the page, with a button over all of it that pauses it, and one at its corner that closes it. */
export class PageVideo implements HostVideo {
  readonly #video = addElement('video', 1);
  readonly #play: HTMLElement;
  readonly #close: HTMLElement;

  constructor(
    src: string,
    private readonly buttons: VideoButtons,
  ) {
    Object.assign(this.#video, { controls: false, preload: 'auto', loop: true, muted: true, src });
    this.#video.style.objectFit = 'fill';
    for (const inline of ['webkit-playsinline', 'playsinline']) this.#video.setAttribute(inline, 'true');
    this.#play = addButton(buttons.playImage, buttons.onToggle);
    this.#close = addButton(buttons.closeImage, buttons.onClose);
    this.#close.style.backgroundSize = 'contain';
  }

  cover(area: DisplayNode): void {
    // The page may move what it shows without telling the stage.
    timers.frameLoop(1, this, this.#follow, [area]);
    this.#follow(area);
  }

  setPlaying(isPlaying: boolean): void {
    this.#play.style.backgroundImage = pictureOf(isPlaying ? '' : this.buttons.playImage);
    if (isPlaying) this.#video.play()?.catch(console.warn);
    else this.#video.pause();
  }

  destroy(): void {
    timers.clear(this);
    this.#video.pause();
    for (const element of [this.#video, this.#play, this.#close]) element.remove();
  }

  #follow(area: DisplayNode): void {
    const { width, height } = this.buttons.closeSize;
    layOver(this.#video, area);
    layOver(this.#play, area);
    layOver(this.#close, area, { x: area.width - width / 2, y: -CLOSE_ABOVE, width, height });
  }
}
