import { registerClasses } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameMain } from './GameMain';
import { preloadFiles } from './preloadFiles';

// The login client loads this file when it needs the game, and makes the one `GameMain`.
Object.assign(GameGlobal, { GameMainClazz: GameMain, preloadFiles });
registerClasses({ GameMain });
