import { decodeHTMLEntities } from '#/lib/decodeHTMLEntities';
import { type Cue, parseWebVtt } from '#/lib/parseWebVtt';
import { transport } from '#/platform/transport';
import type { StreamRequest, Track } from './types';

const TIMEOUT = 15_000;

const toPlainText = (line: string): string => decodeHTMLEntities(line.replace(/<[^>]*>/g, ''));

/** The WebVTT files beside a stream, which the native player can't load itself. */
export class SidecarSubtitles {
  readonly tracks: Track[];
  selectedId: string | undefined;
  private cues: Cue[] = [];
  private shown = '';
  private position = 0;
  private selections = 0;

  constructor(
    private readonly files: StreamRequest['subtitles'],
    private readonly listener: { onLines(lines: string[]): void; onFailure(): void },
  ) {
    this.tracks = files.map(({ language }, index) => ({
      id: String(index),
      language,
      name: language,
    }));
  }

  /** Undefined turns the subtitles off. */
  select(id: string | undefined): void {
    if (id === this.selectedId) return;
    const file = this.files[Number(id)];
    this.selectedId = file && id;
    const selection = ++this.selections;
    this.setCues([]);
    if (!file) return;
    transport(file.url, { timeout: TIMEOUT })
      .then(async response => parseWebVtt(await response.text()))
      .then(
        cues => selection === this.selections && this.setCues(cues),
        () => {
          if (selection !== this.selections) return;
          // Shown as off, so that choosing the language again retries.
          this.selectedId = undefined;
          this.listener.onFailure();
        },
      );
  }

  /** In seconds. */
  setPosition(position: number): void {
    this.position = position;
    const time = position * 1000;
    const lines = this.cues
      .filter(({ start, end }) => start <= time && time < end)
      .flatMap(({ part }) => part.map(toPlainText))
      .filter(Boolean);
    if (lines.join('\n') === this.shown) return;
    this.shown = lines.join('\n');
    this.listener.onLines(lines);
  }

  close(): void {
    this.selections += 1;
  }

  private setCues(cues: Cue[]): void {
    this.cues = cues;
    this.setPosition(this.position);
  }
}
