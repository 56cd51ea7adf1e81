import { GameParams } from '#launch/GameParams';
import { PlatformConst } from '#tables/PlatformConst';

const LIBRARY = 'res/xmllib/xmllib.lib';

const codes = (library: string, ...platforms: string[]) => platforms.map(platform => [platform, library]);

/** The library files of the platforms that have their own. */
const LIBRARIES: Readonly<Record<string, string>> = Object.fromEntries([
  ...codes(
    'res/xmllib_01z/xmllib.lib',
    PlatformConst.q527408_q527419,
    'q527408_q527593',
    'q527408_q527662',
    '527408_527593',
  ),
  ...codes('res/xmllib_miniGame01z/xmllib.lib', PlatformConst.WX, 'WXTest', '714093_714094', '639147_639148', 'DYTest'),
  ...codes('res/xmllib_farland/xmllib.lib', 'kz', 'kzTest', 'kztest'),
]);

/** Where the content server keeps the files that several parts of the game share. */
export class ResPath {
  static readonly Map_URL = 'res/map/';
  static readonly Mapo_Url = 'res/map/mapo/';
  static readonly MAP_BIN = 'res/map/mapo/map.biz';
  static readonly Eff_URL = 'res/atlas/eff/';
  static readonly Drop_URL = 'res/icon/big/';
  static readonly MAINUI_URL = 'res/ui/mainUI.json';
  static readonly Common_URL = 'res/ui/common.json';
  static readonly sceneRes = 'res/ui/sceneRes.json';
  static readonly equipIcon = 'res/icon/big/equip.json';
  static readonly PROTO_LIB = 'proto/proto.xml';
  static readonly LANGUAGE_XML = 'res/config/language.xml';
  static readonly MAGIC_XML = 'res/config/magic.xml';
  static readonly REDPOINT_XML = 'res/config/redPoint.xml';
  /** The configuration library. */
  static XML_LIB_URL = LIBRARY;

  static changeUrlByPlatform(): void {
    ResPath.XML_LIB_URL = LIBRARIES[GameParams.platform] ?? LIBRARY;
  }

  /** The file of a sound. Whole paths stay as they are. */
  static getSoundUrl(name?: string | null): string {
    if (name?.startsWith('res/')) return name;
    const end = name?.lastIndexOf('.') ?? 0;
    const stem = end > 0 ? name?.slice(0, end) : name;
    if (!stem) {
      console.warn('声音不能为空');
      return '';
    }
    return `res/soundMobile/${stem}.wav`;
  }
}
