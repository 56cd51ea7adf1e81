import { loader, onFault } from '#engine';

const QUIET_FRAMES = 12;

/** Writes the errors of listeners and timers on the page's body, for whoever drives the page. */
export function markFaults(): void {
  const faults: string[] = [];
  onFault(fault => {
    console.error(fault);
    faults.push(String(fault));
    document.body.dataset.fault = faults.join('\n');
  });
}

/** Marks the page's body as ready to be pictured when nothing is on its way any more. */
export function markWhenQuiet(): void {
  let quiet = 0;
  const look = () => {
    quiet = loader.running || document.fonts.status === 'loading' ? 0 : quiet + 1;
    if (quiet > QUIET_FRAMES) document.body.dataset.ready = 'true';
    else requestAnimationFrame(look);
  };
  look();
}
