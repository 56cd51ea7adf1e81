import { leaveGame } from './leaveGame';

/** What features above the link do for it. Each puts its own in place; until then the plain way is taken. */
export const linkServices = {
  /** Takes the guide's overlay off the stage, since the player cannot follow it now. */
  closeGuide: (): void => {},
  /** Tells the host that a login or the creation of a role was asked for. */
  reportLogin: (): void => {},
  /** Counts something that the player did. */
  track: (_event: string, _properties: Readonly<Record<string, string>>): void => {},
  /** Logs the account out at the host. The game does not go on. */
  logOut: leaveGame,
};
