import { frames } from '#engine';

/** The mean ms that a frame of the page takes in the program, begun with some work, drawing commands included. */
export function frameTime(count: number, work: (frame: number) => void = () => {}): Promise<number> {
  const { step } = frames;
  let [frame, all] = [0, 0];
  return new Promise(resolve => {
    frames.step = () => {
      const start = performance.now();
      work(frame);
      step();
      all += performance.now() - start;
      if (++frame < count) return;
      frames.step = step;
      resolve(all / count);
    };
  });
}
