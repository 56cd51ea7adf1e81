import { useNotice } from '#core/globals';
import { playGame } from '#local/headless';
import { alerts, openWindow, pressEach, settle } from '../base/headless';

/** The whole game with a window open: the role's guild comes with its entrance. `notices` are those shown since. */
export async function playWith(windowId: number, ...situations: string[]) {
  const { player } = await playGame({ situations });
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  openWindow(windowId);
  await settle();
  return { player, notices };
}

export function confirm(): Promise<void> {
  const { okButton, yesButton } = alerts()[0]!;
  return pressEach(okButton.visible ? okButton : yesButton);
}
