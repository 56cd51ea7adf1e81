import type { Texture } from 'pixi.js';
import { Box, cutTexture, type DrawCommand, loader, Movie, Picture, stage, Tween, timers } from '#engine';

/** A single picture becomes so many pieces of a strip. */
const PIECES = 3;

/** How the decoration sways: degrees to each side, ms of a swing, ms of rest. */
const SWAY = { degrees: 7, ms: 1100, delay: 100 };
/** How far from the right edge of its picture a swaying decoration hangs. */
const HINGE = 10;
const FLOWER_INTERVAL = 150;

const endOf = (piece: DrawCommand) => piece.x + piece.texture.width;

/** Views stay drawable after their picture was released; they are blank then. */
const viewOf = (picture: Texture) => cutTexture(picture, 0, 0, picture.width, picture.height);

function cutInPieces(picture: Texture): Texture[] {
  const width = Math.floor(picture.width / PIECES);
  return Array.from({ length: PIECES }, (_, i) => {
    const x = i * width;
    return cutTexture(picture, x, 0, i < PIECES - 1 ? width : picture.width - x, picture.height);
  });
}

/**
 * The picture behind the login pages: a still one, or a strip that moves sideways without end.
 *
 * Raises "loaded" when the pictures of `bgUrls` are drawn.
 */
export class ScrollPicture extends Box {
  /** Makes it a moving strip. */
  autoPlay = false;
  /** Frames between two steps of the strip. */
  frameGap = 1;
  /** The pieces of the strip, in the order in which they follow each other. */
  bmpds: readonly Texture[] = [];
  isLoaded = false;
  effLoaded = false;
  /** Shown once the background is. Its owner gives it a picture. */
  readonly logoImg?: Picture;
  /** The decoration, when it is an animation. */
  flower?: Movie;
  /** The decoration, when it is a picture that hangs from the right edge. */
  tree?: Picture;

  #urls: readonly string[] = [];
  #flowerUrl = '';
  /** Pixels for each step; below 0 the strip moves left. */
  #speed = 1;

  constructor(needLogo = false) {
    super();
    if (!needLogo) return;
    this.logoImg = this.addChild(new Picture());
    this.logoImg.visible = false;
  }

  get bgUrls(): readonly string[] {
    return this.#urls;
  }
  set bgUrls(urls: readonly string[]) {
    this.#urls = urls;
    loader.loadAll(urls, 'image', { complete: () => urls === this.#urls && this.#onLoadComplete() });
  }

  /** A fraction such as 1/4 moves one pixel every 4 frames. The new pace counts from the next `startScroll`. */
  set speed(value: number) {
    const frames = value > 0 && value < 1 ? 1 / value : 0;
    const isFraction = frames > 0 && Number.isInteger(frames);
    const turns = this.#speed * value < 0;
    this.#speed = isFraction ? 1 : value;
    this.frameGap = isFraction ? frames : 1;
    if (turns && this.autoPlay) this.#lay();
  }

  /** The address of a decoration: an atlas with an animation, or a picture. */
  set flowerUrl(url: string) {
    this.#flowerUrl = url;
    this.effLoaded = false;
    if (url.includes('.json')) (this.flower ??= this.#makeFlower()).url = url;
    else (this.tree ??= this.#makeTree()).skin = url;
  }

  get eff(): Movie | Picture | undefined {
    return this.flower ?? this.tree;
  }

  /** Draws the pictures of `bgUrls` that have loaded, or the one that is given. */
  draw(value: Texture | null = null): void {
    const loaded = this.#urls.flatMap(url => loader.held(url, 'image') ?? []);
    const pictures = loaded.length || !value ? loaded : [value];
    for (const piece of this.bmpds) piece.destroy();
    const isCut = this.autoPlay && this.#urls.length < 2;
    this.bmpds = pictures.flatMap(picture => (isCut ? cutInPieces(picture) : viewOf(picture)));
    const width = this.#lay();
    if (width && !this.autoPlay) this.size(width, this.bmpds[0]!.height);
  }

  /** Gives the strip a size to cover. */
  resetSize(width: number, height: number): void {
    if (!this.autoPlay) return;
    this.size(width, height);
    this.#growRight();
    if (this.effLoaded) this.#onEffLoaded();
  }

  startScroll(): void {
    if (!this.isLoaded) return;
    timers.frameLoop(this.frameGap, this, this.#onFrame);
    if (this.tree && this.effLoaded) this.#sway(-SWAY.degrees);
  }

  stopScroll(): void {
    timers.clear(this, this.#onFrame);
    if (this.tree) Tween.clear(this.tree);
  }

  /** Takes it off for good and releases its pictures. */
  dispose(): void {
    const urls = [...this.#urls, this.#flowerUrl, this.logoImg?.skin];
    this.#urls = [];
    this.stopScroll();
    this.destroy();
    for (const url of urls) if (url) loader.release(url);
  }

  protected override destroyed(): void {
    super.destroyed();
    this.graphics.clear();
    for (const piece of this.bmpds) piece.destroy();
    this.bmpds = [];
  }

  get #strip(): DrawCommand[] {
    return this.graphics.children as DrawCommand[];
  }

  #onLoadComplete(): void {
    if (this.logoImg) this.logoImg.visible = true;
    this.draw();
    this.isLoaded = true;
    if (this.effLoaded) this.#onEffLoaded();
    if (this.autoPlay) this.startScroll();
    this.raise('loaded');
  }

  /** Puts all pieces side by side, from the left edge, and tells how far they reach. */
  #lay(): number {
    this.graphics.clear();
    let x = 0;
    for (const piece of this.bmpds) {
      this.graphics.texture(piece, x);
      x += piece.width;
    }
    return x;
  }

  #onFrame(): void {
    if (!this.bmpds.length) return;
    if (this.#speed < 0) this.#turnLeft();
    else this.#turnRight();
    let x = this.#strip[0]!.x + this.#speed;
    for (const piece of this.#strip) {
      piece.x = x;
      x = endOf(piece);
    }
  }

  /** The picture that follows a piece along the strip, or the one before it. */
  #beside(piece: DrawCommand, step: 1 | -1): Texture {
    const { bmpds } = this;
    return bmpds[(bmpds.indexOf(piece.texture) + step + bmpds.length) % bmpds.length]!;
  }

  /** What has left the box on one side comes back on the other. */
  #turnLeft(): void {
    const first = this.#strip[0]!;
    const last = this.#strip.at(-1)!;
    if (endOf(first) < 0) {
      const x = endOf(last);
      first.texture = this.#beside(last, 1);
      first.x = x;
      this.graphics.moveTo(first, this.#strip.length - 1);
    }
    this.#growRight();
  }

  #turnRight(): void {
    const last = this.#strip.at(-1)!;
    if (last.x > this.width) this.#putFirst(last);
    const first = this.#strip[0]!;
    if (first.x > 0) this.#putFirst(this.graphics.texture(first.texture));
  }

  #putFirst(piece: DrawCommand): void {
    const first = this.#strip[0]!;
    const { x } = first;
    piece.texture = this.#beside(first, -1);
    piece.x = x - piece.texture.width;
    this.graphics.moveTo(piece, 0);
  }

  #growRight(): void {
    let last = this.#strip.at(-1);
    while (last && endOf(last) <= this.width) last = this.graphics.texture(this.#beside(last, 1), endOf(last));
  }

  #makeFlower(): Movie {
    const flower = this.addChild(new Movie());
    Object.assign(flower, { interval: FLOWER_INTERVAL, autoPlay: true, visible: false });
    return flower.on('loaded', this, this.#onEffLoaded);
  }

  #makeTree(): Picture {
    const tree = this.addChild(new Picture());
    tree.visible = false;
    return tree.on('loaded', this, this.#onEffLoaded);
  }

  /** The decoration waits for the background. */
  #onEffLoaded(): void {
    this.effLoaded = true;
    const { eff, flower, tree } = this;
    eff!.visible = this.isLoaded;
    if (!this.isLoaded) return;
    const height = Math.min(stage.height, this.height);
    if (flower) {
      const picture = flower.placeOf(0);
      flower.move(this.width - picture.x - picture.width, height - picture.y - picture.height);
    } else if (tree) {
      Object.assign(tree, { pivotX: tree.width - HINGE, pivotY: tree.height / 2 });
      tree.move(this.width, 0.75 * height);
      this.#sway(-SWAY.degrees);
    }
  }

  #sway(rotation: number): void {
    const { ms, delay } = SWAY;
    Tween.to(this.tree!, { rotation }, ms, { delay, complete: () => this.#sway(-rotation) });
  }
}
