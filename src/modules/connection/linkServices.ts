/** What features above the link do for it. Each puts its own in place; until then the plain way is taken. */
export const linkServices = {
  /** Takes the guide's overlay off the stage, since the player cannot follow it now. */
  closeGuide: (): void => {},
};
