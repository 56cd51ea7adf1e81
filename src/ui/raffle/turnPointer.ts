import { type DisplayNode, eases, Tween } from '#engine';

const STEP = 36;
const THREE_TURNS = 1080;
const TURN_MS = 2500;

/** Turns the pointer of a wheel of ten to a place, counted clockwise from 0 at the top. */
export function turnPointer(pointer: DisplayNode, place: number, skips: boolean, complete: () => void): void {
  Tween.clear(pointer);
  pointer.rotation = skips ? STEP * place : pointer.rotation % 360;
  if (skips) complete();
  else Tween.to(pointer, { rotation: THREE_TURNS + STEP * place }, TURN_MS, { ease: eases.Strong.easeInOut, complete });
}
