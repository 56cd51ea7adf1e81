export { Sounds, sounds, useSounds } from './Sounds';
export { Voice } from './Voice';
