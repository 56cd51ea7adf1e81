import { sounds } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { AudioItem } from './AudioItem';
import { ResPath } from './ResPath';

interface Music {
  url: string;
  loops: number;
  complete: (() => void) | null;
  startTime: number;
}

const ENDLESS = 99_999_999;

/** Plays the game's effects and its music by name. Mini-games have no sound of the engine, but one of their platform. */
export class SoundPlayer {
  static _soundMuted = false;
  static _musicMuted = false;
  /** The music that was asked for last on a mini-game. */
  static musicData: Music | null = null;
  static _tMusic: AudioItem | null = null;
  /** The music that was asked for last elsewhere. */
  static _bgMusic = '';

  /** Plays an effect. On a mini-game it gives the sound, unless effects are muted. */
  static playSound(
    name: string,
    loops = 1,
    complete: (() => void) | null = null,
    _soundClass: unknown = null,
    startTime = 0,
  ): AudioItem | undefined {
    const url = ResPath.getSoundUrl(name);
    if (!url) return undefined;
    if (!GameGlobal.onMiniGame) {
      sounds.play(url, loops, complete ?? undefined, startTime);
      return undefined;
    }
    if (SoundPlayer._soundMuted) return undefined;
    const item = AudioItem.newAudio();
    const innerComplete = () => SoundPlayer.recoverSound(item);
    Object.assign(item, { url, loops, complete, innerComplete, startTime, volume: sounds.soundVolume });
    item.play();
    return item;
  }

  /** Plays a music in place of the present one; 0 loops go on for ever. */
  static playMusic(name: string, loops = 0, complete: (() => void) | null = null, startTime = 0): void {
    const url = ResPath.getSoundUrl(name);
    if (!url) return;
    if (!GameGlobal.onMiniGame) {
      SoundPlayer._bgMusic = url;
      sounds.playMusic(url, loops, complete ?? undefined, startTime);
      return;
    }
    SoundPlayer.musicData = { url, loops: loops > 0 ? loops : ENDLESS, complete, startTime };
    if (!SoundPlayer._musicMuted) SoundPlayer.#playMusicData(SoundPlayer.musicData);
  }

  static stopMusic(): void {
    if (GameGlobal.onMiniGame) SoundPlayer._tMusic?.stop();
    else sounds.stopMusic();
  }

  /** Phones silence a mini-game that is hidden, and during calls. Its music does not go on by itself. */
  static resumeMusic(): void {
    const item = SoundPlayer._tMusic;
    if (item && !item.isStopped) item.play();
  }

  static get musicMuted(): boolean {
    return GameGlobal.onMiniGame ? SoundPlayer._musicMuted : sounds.musicMuted;
  }
  /** Without it the music that was asked for last plays again. */
  static set musicMuted(muted: boolean) {
    if (muted === SoundPlayer.musicMuted) return;
    if (!GameGlobal.onMiniGame) {
      sounds.musicMuted = muted;
      if (!muted && !sounds.music && SoundPlayer._bgMusic) sounds.playMusic(SoundPlayer._bgMusic);
      return;
    }
    SoundPlayer._musicMuted = muted;
    if (muted) SoundPlayer._tMusic?.stop();
    else if (SoundPlayer.musicData) SoundPlayer.#playMusicData(SoundPlayer.musicData);
  }

  static get soundMuted(): boolean {
    return GameGlobal.onMiniGame ? SoundPlayer._soundMuted : sounds.soundMuted;
  }
  static set soundMuted(muted: boolean) {
    if (GameGlobal.onMiniGame) SoundPlayer._soundMuted = muted;
    else sounds.soundMuted = muted;
  }

  /** 0 to 1 each. Music that plays follows. */
  static setVolumes(music: number, sound: number): void {
    sounds.musicVolume = music;
    sounds.soundVolume = sound;
    const item = SoundPlayer._tMusic;
    if (item) item.volume = music;
    if (item?.audio) item.audio.volume = music;
  }

  static recoverSound(item: AudioItem | null | undefined): void {
    item?.dispose();
  }

  /** Back to the start values, for tests. */
  static reset(): void {
    SoundPlayer._soundMuted = SoundPlayer._musicMuted = false;
    SoundPlayer.musicData = SoundPlayer._tMusic = null;
    SoundPlayer._bgMusic = '';
    AudioItem.pools = [];
  }

  static #playMusicData(music: Music): void {
    const item = (SoundPlayer._tMusic ??= new AudioItem());
    Object.assign(item, { ...music, forceUse: true, loop: music.loops > 1, volume: sounds.musicVolume });
    item.play();
  }
}
