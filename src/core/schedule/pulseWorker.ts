// Runs in a worker of its own: told a number of ms, it sends an empty message that often.
addEventListener('message', ({ data }: MessageEvent<number>) => {
  setInterval(() => postMessage(null), data);
});
