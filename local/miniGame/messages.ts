/** What the phone hands to the platform at its start. */
export interface Start {
  canvas: OffscreenCanvas;
  width: number;
  height: number;
  density: number;
  /** Who is logged in on the platform. */
  user: string;
  storage: Record<string, string>;
}

/** What happens on the phone, by the name under which the game listens for it. */
export type PhoneEvent = [name: string, event?: unknown];

/** What the platform has the phone do. */
export interface PhoneCalls {
  keep(storage: Record<string, string>): void;
  /** Without a text the keyboard closes. */
  keyboard(text?: string): void;
  /** Without a text the platform shows no waiting. */
  wait(text?: string): void;
  ask(text: string, hasChoice: boolean): void;
  /** Without an address the voice falls silent. */
  sound(voice: number, src?: string, loop?: boolean): void;
  restart(): void;
  exit(): void;
}
