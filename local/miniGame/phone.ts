// The phone on which the stand-in platform runs: its screen, keyboard, loudspeaker and memory are this page's.
import type { PhoneCalls, PhoneEvent, Start } from './messages';

/**
 * The browser's pointer events, by the names under which the platform listens for them.
 */
const TOUCHES = {
  pointerdown: 'TouchStart',
  pointermove: 'TouchMove',
  pointerup: 'TouchEnd',
  pointercancel: 'TouchCancel',
} as const;

const screen = document.querySelector('canvas')!;
const line = document.querySelector('input')!;
const waiting = document.querySelector('output')!;
const platform = new Worker('/platform/platform.js');
/**
 * Holds at most one sound per voice: a new one first stops and replaces the old.
 */
const voices = new Map<number, HTMLAudioElement>();

const tell = (...event: PhoneEvent) => platform.postMessage(event);

const calls: PhoneCalls = {
  keep: storage => localStorage.setItem('miniGame', JSON.stringify(storage)),
  keyboard(text) {
    Object.assign(line, { hidden: text === undefined, value: text ?? '' });
    line.focus();
  },
  // An empty text hides the notice just as a missing one does.
  wait: (text = '') => Object.assign(waiting, { hidden: !text, textContent: text }),
  // Both dialogs block this page until they are closed, so answers go back in the order of the
  // questions. alert() returns undefined, which counts as a yes.
  ask: (text, hasChoice) => tell('Answer', hasChoice ? confirm(text) : (alert(text) ?? true)),
  sound(voice, src, loop) {
    voices.get(voice)?.pause();
    voices.delete(voice);
    if (!src) return;
    const audio = Object.assign(new Audio(src), { loop, onended: () => tell(`Ended${voice}`) });
    voices.set(voice, audio);
    // A browser may refuse to play before the first touch. The game is then told that the sound
    // has ended, so it does not wait for it.
    audio.play().catch(() => tell(`Ended${voice}`));
  },
  restart: () => location.reload(),
  exit() {
    platform.terminate();
    screen.remove();
  },
};

// The message is the call's name followed by its arguments, as callPhone posts it.
platform.onmessage = ({ data: [name, ...values] }) => Reflect.apply(calls[name as keyof PhoneCalls], calls, values);

for (const [type, name] of Object.entries(TOUCHES)) {
  screen.addEventListener(type, event => {
    const { pointerId: identifier, clientX, clientY, timeStamp, buttons } = event as PointerEvent;
    // A mouse also moves with no button down, which a finger on glass cannot do, so such moves are
    // dropped.
    if (name !== 'TouchMove' || buttons) tell(name, { changedTouches: [{ identifier, clientX, clientY }], timeStamp });
  });
}
// Otherwise a press on the canvas would take the focus from the text line.
screen.onmousedown = event => event.preventDefault();
line.oninput = () => tell('KeyboardInput', { value: line.value });
line.onkeydown = ({ key }) => {
  if (key !== 'Enter') return;
  tell('KeyboardConfirm', { value: line.value });
  tell('KeyboardComplete');
};
document.addEventListener('visibilitychange', () => tell(document.hidden ? 'Hide' : 'Show', { query: {} }));

const start: Start = {
  width: screen.clientWidth,
  height: screen.clientHeight,
  density: devicePixelRatio,
  canvas: screen.transferControlToOffscreen(),
  user: new URLSearchParams(location.search).get('account') ?? 'tester',
  storage: JSON.parse(localStorage.getItem('miniGame') ?? '{}'),
};
// The canvas must stand in the transfer list too, as it can be moved to a worker but not copied.
platform.postMessage(['Start', start], [start.canvas]);
