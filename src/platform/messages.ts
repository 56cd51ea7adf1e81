/** How the host's services speak to players and developers. The game puts its own ways here; until then they are mute. */
export const messages = {
  /** Lets a short notice float over the game. */
  notice: (_text: string): void => {},
  /** Adds a line to a channel of the developers' log. */
  log: (_channel: string, _text: string): void => {},
  /** Shows developers a message on the stage. */
  debug: (_text: string): void => {},
};
