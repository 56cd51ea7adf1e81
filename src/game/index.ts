import { registerClasses } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameMain } from './GameMain';

// The login client loads this file when it needs the game, and makes the one `GameMain`.
GameGlobal.GameMainClazz = GameMain;
registerClasses({ GameMain });
