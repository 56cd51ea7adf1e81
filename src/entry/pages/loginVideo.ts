/*
 * Plays the clip that the page's address names, slowed to 0.7.
 */
import { clipAddress } from './clipAddress';

const video = document.querySelector('video')!;
const clip = clipAddress(location);
if (clip) {
  // Loading a source sets the playing rate back to this default, so it is set first.
  video.defaultPlaybackRate = 0.7;
  video.src = clip;
  video.play()?.catch(fault => console.warn(fault));
}
