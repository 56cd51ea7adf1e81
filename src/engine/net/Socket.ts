import { Dispatcher } from '../events/Dispatcher';

/** What a socket needs of the host's connection. The page's WebSocket offers it. */
export interface SocketLink {
  binaryType: string;
  onopen: ((event: never) => void) | null;
  onmessage: ((event: never) => void) | null;
  onclose: ((event: never) => void) | null;
  onerror: ((event: never) => void) | null;
  send(data: Uint8Array<ArrayBuffer> | string): void;
  close(): void;
}

/** A WebSocket. Raises "open", "message" with a frame's bytes (a text frame gives its text), "close" with the code, "error". */
export class Socket extends Dispatcher {
  /** Opens a connection. Hosts and tests put their own function in place. */
  static open: (address: string) => SocketLink = address => new WebSocket(address);

  #connection: SocketLink | null = null;
  #connected = false;
  #address = '';

  get connected(): boolean {
    return this.#connected;
  }

  /** Where the socket is or was last connected to. */
  get address(): string {
    return this.#address;
  }

  /** Leaves an earlier connection without a word. Throws when the address is none. */
  connect(address: string): void {
    this.#leave()?.close();
    this.#address = address;
    const connection = Socket.open(address);
    this.#connection = connection;
    connection.binaryType = 'arraybuffer';
    connection.onopen = () => {
      this.#connected = true;
      this.raise('open');
    };
    connection.onmessage = ({ data }: { data: ArrayBuffer | string }) => {
      this.raise('message', typeof data === 'string' ? data : new Uint8Array(data));
    };
    connection.onerror = () => this.raise('error');
    connection.onclose = ({ code }: { code: number }) => {
      this.#leave();
      this.raise('close', code);
    };
  }

  /** Sends one frame. Gives false when nothing is connected. */
  send(data: Uint8Array<ArrayBuffer> | string): boolean {
    if (!this.#connected) return false;
    this.#connection!.send(data);
    return true;
  }

  /** Asks for the end of the connection; "close" follows. */
  close(): void {
    this.#connected = false;
    this.#connection?.close();
  }

  #leave(): SocketLink | null {
    const left = this.#connection;
    this.#connection = null;
    this.#connected = false;
    if (left) left.onopen = left.onmessage = left.onclose = left.onerror = null;
    return left;
  }
}
