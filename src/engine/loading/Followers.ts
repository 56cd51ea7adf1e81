/**
 * Links places and urls both ways: a place knows its url, and a map finds the places at a url.
 * `join` hands out a place that enters the map only through `move`.
 */
interface Place<T extends object> {
  readonly follower: WeakRef<T>;
  url: string;
}

/** Who shows what, by url. They are held weakly, so a control that is dropped needs no farewell. */
export class Followers<T extends object> {
  readonly #places = new Map<string, Set<Place<T>>>();
  readonly #dropped = new FinalizationRegistry<Place<T>>(place => this.#leave(place));

  join(follower: T): Place<T> {
    const place = { follower: new WeakRef(follower), url: '' };
    this.#dropped.register(follower, place);
    return place;
  }

  move(place: Place<T>, url: string): void {
    // Must run before the url changes, because `#leave` finds the old set by it.
    this.#leave(place);
    place.url = url;
    if (!url) return;
    const places = this.#places.get(url);
    if (places) places.add(place);
    else this.#places.set(url, new Set([place]));
  }

  has(url: string): boolean {
    return this.#places.has(url);
  }

  at(url: string): T[] {
    const places = this.#places.get(url);
    return places ? [...places].flatMap(place => place.follower.deref() ?? []) : [];
  }

  clear(): void {
    this.#places.clear();
  }

  #leave(place: Place<T>): void {
    const places = this.#places.get(place.url);
    places?.delete(place);
    // An emptied set goes too, so `has` turns false with the last place.
    if (!places?.size) this.#places.delete(place.url);
  }
}
