import type { Player } from './Player';

/** What can go wrong between client and game server, for whoever wants to see how the client copes. */
export class Link {
  /** Nothing is answered, new connections included, as if the server had died without a word. */
  silent = false;
  /** Every answer comes so many ms late. */
  delay = 0;
  /** The quick login after a lost connection is refused. */
  refuseReload = false;
  /** Writes every answer anew. */
  reword?: (answer: object) => object;
  /** Sees every request that is answered. */
  onRequest?: (name: string, request: object, player: Player) => void;

  constructor(private readonly players: ReadonlySet<Player>) {}

  /** Cuts every connection. */
  drop(): void {
    for (const player of this.players) player.cut();
  }

  /** Sends a frame as it is to every client. */
  sendRaw(bytes: Uint8Array): void {
    for (const player of this.players) player.sendRaw(bytes);
  }
}
