import type { Texture } from 'pixi.js';
import { premultiplied } from '../loading/decodePicture';
import { loader, plainUrl } from '../loading/index';

/** How many templates use a page, by its url. */
const users = new Map<string, number>();

export function takePage(url: string, isPremultiplied: boolean, priority?: number): Promise<Texture | undefined> {
  if (isPremultiplied) premultiplied.add(plainUrl(url));
  users.set(url, (users.get(url) ?? 0) + 1);
  return loader.request(url, 'image', priority);
}

/** The last one to leave a page releases it, or gives up its load. */
export function leavePage(url: string): void {
  const left = (users.get(url) ?? 1) - 1;
  if (left) {
    users.set(url, left);
    return;
  }
  users.delete(url);
  loader.cancel(url);
  loader.release(url);
}

/** For tests, each of which starts with nothing loaded. */
export function forgetPages(): void {
  users.clear();
}
