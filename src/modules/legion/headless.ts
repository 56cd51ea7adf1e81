import { useNotice } from '#core/globals';
import { type DisplayNode, stage } from '#engine';
import { click } from '#engine/headless/headless';
import { playGame } from '#local/headless';
import { nodesOf } from '#tools/inspect/nodes';
import { Alert } from '#ui/messages/Alert';
import { openWindow, settle } from '../base/headless';

/** The whole game with a window open: the role's guild comes with its entrance. `notices` are those shown since. */
export async function playWith(windowId: number, ...situations: string[]) {
  const { player } = await playGame({ situations });
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  openWindow(windowId);
  await settle();
  return { player, notices };
}

/** Clicks controls one after the other, each once the server has answered the last. */
export async function press(...controls: DisplayNode[]): Promise<void> {
  for (const control of controls) {
    click(control);
    await settle(100);
  }
}

export const alerts = () => nodesOf(stage).filter(node => node instanceof Alert);

export function confirm(): Promise<void> {
  const { okButton, yesButton } = alerts()[0]!;
  return press(okButton.visible ? okButton : yesButton);
}
