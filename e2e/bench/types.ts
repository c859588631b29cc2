/** One benchmark result and its budget. */
export interface Measurement {
  name: string;
  value: number;
  unit: string;
  /** Minimum allowed value. */
  floor?: number;
  /** Maximum allowed value. */
  target?: number;
}

export type Benchmark = () => Measurement[] | Promise<Measurement[]>;
