import { randomUUID } from 'node:crypto';

/** Lets whoever may watch fetch the streams, for a while: a stream is served without a session. */
export class Tickets {
  private readonly valid = new Set<string>();

  issue(): string {
    const ticket = randomUUID();
    this.valid.add(ticket);
    return ticket;
  }

  isValid(ticket: string): boolean {
    return this.valid.has(ticket);
  }

  /** Every stream that plays now has to be asked for anew. */
  expire(): void {
    this.valid.clear();
  }
}
