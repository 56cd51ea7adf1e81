import type { LaunchVars } from '#launch/LaunchVars';
import type { EnterScene_C, MessageName, Messages, Part } from '#proto';
import type { Artwork, FrameRequest } from './art';
import type { Gear } from './fights/fighters';
import type { KindTables } from './Kinds';
import type { Outfit } from './outfits';
import type { Person } from './Person';
import type { Player } from './Player';
import type { RoleKind } from './Role';

/** Names of the messages that the client sends. */
export type RequestName = Extract<MessageName, `${string}_${'S' | 's'}`>;

/** What the world does when a client sends a request: it changes the store and answers with `player.send`. */
export type Answers = { [Name in RequestName]?: (player: Player, request: Messages[Name]) => void };

/** A state that only time, luck or other players would bring about. */
export interface Situation {
  /** What there is to see, in a few words. */
  about: string;
  /** The window that shows it. */
  window?: number;
  /** It begins with a fresh role of this kind. */
  role?: RoleKind;
  /** Launch values that the login server adds, such as another edition's. */
  launch?: LaunchVars;
  /** Changes what the world remembers, at the login. Nothing that is sent here reaches the client. */
  arrange?(player: Player): void;
  /** Sends what only a server would, once the role is in the scene and greeted. */
  push?(player: Player): void;
}

export type RedKey = number | string;

/** A node of the red-point tree. Its fields but `parent` are the attributes of the definitions file. */
export interface RedNode {
  id: RedKey;
  /** The node that is red when this one is, of whichever feature. */
  parent?: RedKey;
  /** The id under which controls register for it. Default: its own. */
  ui?: RedKey;
  [attribute: string]: RedKey | undefined;
}

/** A row of "functionIcon". Without `line` and `number` it stands last in the bar. */
export interface FunctionIcon {
  id: number;
  windID: number;
  /** The function's name, which its picture bears. */
  text: string;
  /** It stays when the bar is folded. */
  folded?: boolean;
  /** What is drawn, on the bar and in the tip of its opening. Default: a charm. */
  picture?: Omit<FrameRequest, 'name'>;
  [column: string]: unknown;
}

/** Open, closed, or open until a moment of the clock, to which its icon counts down. */
export type Opening = boolean | { until: number };

/** What a feature brings to the local world. All of it is optional. */
export interface Feature extends Artwork, KindTables {
  /** Rows of configuration tables, by table name. Several features may add rows to one table. */
  tables?: Record<string, readonly object[]>;
  /** The columns that tell the rows of a table apart, where that is not `id`. None: its rows may repeat. */
  keys?: Record<string, readonly string[]>;
  /** Whole files of the content server, by address. */
  files?: Record<string, () => string | Uint8Array>;
  /** Texts of the message catalogue, by number. */
  texts?: Record<number, string>;
  /** Its icons on the main screen: rows and pictures in one. */
  icons?: readonly FunctionIcon[];

  /** What a grown role holds of its items at first. */
  firstItems?: readonly (readonly [templateId: number, count: number])[];

  /** Requests that it alone answers. */
  answers?: Answers;
  /** By a name that no other feature uses. */
  situations?: Record<string, Situation>;

  /** Its fields of the message that lets the role into the scene. Records are merged, lists joined. */
  entrance?(player: Player): Part<EnterScene_C>;
  /** Runs when a role enters the game, for what the server tells without being asked. */
  greet?(player: Player): void;
  /** What the role, or one of the people, brings to a fight. Records are merged, lists joined. */
  fightGear?(player: Player, person: Readonly<Person>): Gear;
  /** The treasures and arts of the role's active body, for the pages that show it. Hero and mount are those of `entrance`. */
  outfit?(player: Player): Outfit;
  /** Runs for each midnight that passes, when `player.today` has been emptied. */
  newDay?(player: Player): void;

  // These are asked again after each request and as the clock moves. The client is told what has changed.

  /** What it adds to the role's attributes, by key. */
  attributes?(player: Player): Readonly<Record<string, number>>;
  /** The functions on which it has a say, by id. Where two features disagree, the function is closed. */
  functions?(player: Player): Readonly<Record<number, Opening>>;
  redPoints?: {
    nodes: readonly RedNode[];
    /** By node, the function that must be open for it or any node below it to be red. */
    needs?: Readonly<Record<RedKey, number>>;
    /** Which are red now. False stands for none, so that `[hasGift && 900]` will do. */
    lit?(player: Player): readonly (RedKey | false)[];
  };
  /** Pushes whatever else has changed; `player.news` tells what has. */
  refresh?(player: Player): void;
}
