import { randomUUID } from 'node:crypto';

/** Temporary stream access for entitled users, since streams are served without a session. */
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

  /** Invalidates all tickets, so active streams need a new URL. */
  expire(): void {
    this.valid.clear();
  }
}
