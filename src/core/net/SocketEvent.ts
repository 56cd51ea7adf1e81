/** What the link tells of itself. `CONNECT` comes on the event bus too, once messages can be sent. */
export const SocketEvent = {
  CONNECT: 'CONNECT',
  CLOSE: 'CLOSE',
  IO_ERROR: 'IO_ERROR',
} as const;
