/** One figure of the benchmark, with the bound that it must keep. */
export interface Measurement {
  name: string;
  value: number;
  unit: string;
  /** The least it may be. */
  floor?: number;
  /** The most it may be. */
  target?: number;
}

export type Benchmark = () => Measurement[] | Promise<Measurement[]>;
