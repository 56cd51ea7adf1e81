import { image, layout } from '#engine';
import type { HeadVO, Part } from '#proto';
import { lookAtPlayer } from './lookAtPlayer';

const PLAIN = { grade: 1, head: 1_101_000 };
const filled = { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false } as const;

const urlOf = (picture: number | undefined) => (picture ? `res/head/${picture}.png` : '');

/** A player's head on its ground and in its frame, in any size. */
export class Portrait extends layout(
  { width: 84, height: 84 },
  image('imgGround', { ...filled, skin: urlOf(PLAIN.grade) }),
  image('imgHead', { ...filled, isOverlay: true }),
  image('imgFrame', { ...filled, isOverlay: true }),
) {
  #userId = '';

  constructor() {
    super();
    this.on('click', this, () => lookAtPlayer(this.#userId));
  }

  /** Without a head only the ground shows. With the player's id a click shows his details. */
  show(head: Part<HeadVO> | null | undefined, userId = ''): void {
    this.#userId = userId;
    this.imgGround.skin = urlOf(head?.grade || PLAIN.grade);
    this.imgHead.skin = head ? urlOf(head.head || PLAIN.head) : '';
    this.imgFrame.skin = urlOf(head?.frame);
  }
}
