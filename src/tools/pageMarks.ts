import { type DisplayNode, loader, onFault, stage, textures } from '#engine';

/** What one frame shows may ask for more in the next. */
const QUIET_FRAMES = 4;
const QUIET_MS = 200;

/** Writes the errors of listeners and timers on the page's body, for whoever drives the page. */
export function markFaults(): void {
  const faults: string[] = [];
  onFault(fault => {
    console.error(fault);
    faults.push(String(fault));
    document.body.dataset.fault = faults.join('\n');
  });
}

/** The skins on the stage that have no picture. */
function missingSkins(node: DisplayNode): string[] {
  const { skin = '' } = node as { skin?: string };
  const own = skin && !textures.find(skin) ? [skin] : [];
  return [...own, ...node.children.flatMap(missingSkins)];
}

function reportMissingSkins(): void {
  for (const skin of new Set(missingSkins(stage))) {
    console.error(`No picture for the skin ${skin}. Does the module list its atlas in UIResUrls?`);
  }
}

/** Marks the page's body as ready to be pictured when nothing is on its way any more. */
export function markWhenQuiet(): void {
  let frames = 0;
  let since = 0;
  const look = (time: number) => {
    const busy = loader.running || document.fonts.status === 'loading';
    if (busy || !frames) since = time;
    frames = busy ? 0 : frames + 1;
    if (frames <= QUIET_FRAMES || time - since <= QUIET_MS) {
      requestAnimationFrame(look);
      return;
    }
    reportMissingSkins();
    document.body.dataset.ready = 'true';
  };
  requestAnimationFrame(look);
}
