/**
 * A message that the client makes itself, by the hundred, and hands to the handlers of the server's messages.
 *
 * Its class's `classType` is its pool. One that comes from the pool keeps the values of its last use.
 */
export abstract class WireRecord {
  inPool = false;

  get myClass(): { readonly classType?: string } {
    return this.constructor as { classType?: string };
  }
}
