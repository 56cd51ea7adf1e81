const ID = 'audioFrame0';

const keeper = () => document.getElementById(ID) as HTMLAudioElement | null;

/** Calls back a few times a second from a silent sound, which goes on where a hidden page's timers are held back. */
export function startOuterFrame(callback: () => void): void {
  const src = `${globalThis.h5vars?.cdnPath ?? ''}res/soundMobile/doNotDelete.wav`;
  const audio = keeper() ?? document.body.appendChild(Object.assign(new Audio(src), { id: ID, muted: true }));
  Object.assign(audio, { loop: true, currentTime: 0, ontimeupdate: () => callback() });
  audio.play()?.catch(refusal => console.warn(refusal));
}

export function stopOuterFrame(): void {
  const audio = keeper();
  if (!audio) return;
  audio.ontimeupdate = null;
  audio.pause();
  audio.remove();
}
