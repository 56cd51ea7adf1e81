import { stage } from '#engine';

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

/** Where something of a phone's browser lies over the page, it goes when the player touches the stage. */
export function followFullScreen(): void {
  stage.on('click', stage, async () => {
    const { fullscreenElement, webkitFullscreenElement } = document as Document & { webkitFullscreenElement?: Element };
    if (fullscreenElement ?? webkitFullscreenElement) return;
    try {
      await ask();
    } catch (refusal) {
      console.warn(refusal);
    }
  });
}
