import { browser, stage } from '#engine';

type Ask = 'requestFullscreen' | 'webkitRequestFullscreen' | 'mozRequestFullScreen' | 'msRequestFullscreen';
const ASKS: readonly Ask[] = [
  'requestFullscreen',
  'webkitRequestFullscreen',
  'mozRequestFullScreen',
  'msRequestFullscreen',
];

const ask = () => {
  const page = document.documentElement as HTMLElement & Partial<Record<Ask, () => unknown>>;
  const name = ASKS.find(one => page[one]);
  return name && page[name]!();
};

/** Phones hide the browser's own bars only when the player touches the page. */
export function followFullScreen(): void {
  if (!browser.mobile) return;
  stage.on('click', stage, async () => {
    if (document.fullscreenElement) return;
    try {
      await ask();
    } catch (refusal) {
      console.warn(refusal);
    }
  });
}
