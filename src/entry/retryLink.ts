import type { HtmlText } from '#engine';
import { startAnew } from '#platform/startAnew';
import { LOST } from './alerts';
import { isCodeLate } from './lateCode';

const RETRY = 'retry';

/** Stands in place of a text that is lost. */
export const LOST_TEXT = `<p align='center'>${LOST}<br/><span href='${RETRY}' color='#2f8873'>点击重试</span></p>`;

/** Runs when the player presses the link of `LOST_TEXT`. While code hangs, only a new start helps. */
export function onRetryLink(shown: HtmlText, again: () => void): void {
  shown.on('link', shown, (link: string) => {
    if (link === RETRY && !(isCodeLate() && startAnew())) again();
  });
}
