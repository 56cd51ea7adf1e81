import { type DisplayNode, type Rect, stage } from '#engine';
import { placeOnScreen } from '../placeOnScreen';
import type { HostVideo } from './HostVideo';

/** The pictures of the two buttons, and what they do. */
export interface VideoButtons {
  readonly playImage: string;
  readonly closeImage: string;
  readonly closeSize: { readonly width: number; readonly height: number };
  onToggle(): void;
  onClose(): void;
}

/** How far the close button reaches above the video, in stage pixels. */
const CLOSE_ABOVE = 40;

const canvas = () => document.querySelector('canvas')!;
const pictureOf = (url: string) => (url ? `url(${JSON.stringify(url)})` : '');

function addElement<Tag extends 'video' | 'div'>(tag: Tag, above: number): HTMLElementTagNameMap[Tag] {
  const element = document.body.appendChild(document.createElement(tag));
  Object.assign(element.style, { position: 'fixed', zIndex: `${Number(canvas().style.zIndex) + above}` });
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

/** The place is in page pixels, from the corner of the canvas. */
function lay(element: HTMLElement, { x, y, width, height }: Rect): void {
  const { left, top } = canvas().getBoundingClientRect();
  Object.assign(element.style, {
    left: `${left + x}px`,
    top: `${top + y}px`,
    width: `${width}px`,
    height: `${height}px`,
  });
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
    const ratio = canvas().getBoundingClientRect().width / stage.width;
    const place = placeOnScreen(area, ratio);
    const width = this.buttons.closeSize.width * ratio;
    const height = this.buttons.closeSize.height * ratio;
    lay(this.#video, place);
    lay(this.#play, place);
    lay(this.#close, { x: place.x + place.width - width / 2, y: place.y - CLOSE_ABOVE * ratio, width, height });
  }

  setPlaying(isPlaying: boolean): void {
    this.#play.style.backgroundImage = pictureOf(isPlaying ? '' : this.buttons.playImage);
    if (isPlaying) this.#video.play().catch(console.warn);
    else this.#video.pause();
  }

  destroy(): void {
    this.#video.pause();
    for (const element of [this.#video, this.#play, this.#close]) element.remove();
  }
}
