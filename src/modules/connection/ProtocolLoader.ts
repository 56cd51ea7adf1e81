import { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import { StartUpSections } from '#core/net/StartUpSections';
import { NeededFiles } from '#core/resources/NeededFiles';
import { ResPath } from '#core/resources/ResPath';
import { single } from '#core/Singleton';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { attempt, clock, frames, loader } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { PlatformConst } from '#tables/PlatformConst';

/** Compiling stops for the frame when it has lasted longer, in ms. */
const FRAME_BUDGET = 30;

function startUpSections(): string[] {
  const sections = [...StartUpSections];
  if (GameParams.platform === PlatformConst.PF_QQ) sections.push('QqZoneBuf');
  if (GameGlobal.onMiniGame) sections.push('OpenServiceAct');
  return sections;
}

/** What the file holds, if it arrived whole. */
function read(file: string | undefined): ProtocolLibrary | undefined {
  try {
    return file ? new ProtocolLibrary(file) : undefined;
  } catch (fault) {
    console.warn(fault);
    return undefined;
  }
}

/** Brings the protocol once in a run: loads its library and compiles what the game needs from the start. */
export class ProtocolLoader {
  /** There once everything is compiled. */
  library: ProtocolLibrary | undefined;
  #begun = false;
  #readAt = 0;
  #sections: string[] = [];

  constructor(private readonly onReady: () => void) {}

  /** Does nothing while the protocol is on its way or there. */
  start(): void {
    if (this.#begun) return;
    this.#begun = true;
    single(NeededFiles).load(ResPath.PROTO_LIB, lost => {
      const complete = (file?: string) => {
        loader.release(ResPath.PROTO_LIB);
        const library = read(file);
        if (library) this.#loaded(library);
        else lost();
      };
      loader.load(ResPath.PROTO_LIB, 'text', { complete });
    });
  }

  #loaded(library: ProtocolLibrary): void {
    console.log(`开始解析协议${library.sections.size}`);
    this.#readAt = clock.steady();
    this.#sections = startUpSections();
    this.#compile(library);
  }

  /** Goes on in the next frame when this one has no more time. */
  #compile(library: ProtocolLibrary): void {
    while (this.#sections.length) {
      // One that is damaged costs its feature, not the game.
      attempt(() => library.compile(this.#sections.shift()!));
      if (frames.elapsed() > FRAME_BUDGET) {
        SeparateFrame.pushOnceNextFrame(this.#compile, this, [library]);
        return;
      }
    }
    console.log(`${Math.round(clock.steady() - this.#readAt)}解析完proto`);
    this.library = library;
    this.onReady();
  }
}
