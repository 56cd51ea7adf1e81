/*
 * Shows one clip, either the one named in the page's address or a sample, and lets a click on an
 * area start and pause it. The area's background and text show the state, and after a failed load
 * the next click tries again.
 */
import { clipAddress } from './clipAddress';

const SAMPLE = 'res/av/skill/1101.mp4';
const PLAY = 'url("res/av/btnPlay2.png")';
const PAUSED = 'url("res/av/btnPlay.png")';

const video = document.querySelector('video')!;
const area = document.getElementById('area')!;

/** The game stands upright on a phone that lies on its side, and its film with it. */
function standUpright(turn: string): void {
  // Width and height are swapped because a quarter turn swaps them back: after `turn=90` the box
  // fills the window exactly.
  const turned = { position: 'fixed', left: '50%', top: '50%', width: '100vh', height: '100vw' };
  Object.assign(document.body.style, turned, { transform: `translate(-50%, -50%) rotate(${turn}deg)` });
}

function toggle(): void {
  area.textContent = '';
  // A failed element needs a fresh load, which also leaves it paused, so the same click goes on to
  // play below.
  if (video.error) video.load();
  if (!video.paused) {
    video.pause();
    area.style.backgroundImage = PAUSED;
    return;
  }
  area.style.backgroundImage = 'none';
  video.play()?.catch(fault => console.warn(fault));
}

const turn = /[?&]turn=([^&]+)/.exec(location.search)?.[1];
if (turn) standUpright(turn);
video.src = clipAddress(location) ?? new URL(SAMPLE, location.href).href;
// The current rate alone would not last, since each load sets it back to the default.
video.playbackRate = video.defaultPlaybackRate = 0.7;
video.onerror = () => {
  area.style.backgroundImage = 'none';
  area.textContent = '视频加载失败，点击重试';
};
area.style.backgroundImage = PLAY;
area.onclick = toggle;
