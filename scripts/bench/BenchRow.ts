/** One measured figure and the largest value that is still good. */
export interface BenchRow {
  name: string;
  value: number;
  limit: number;
  unit: string;
}
