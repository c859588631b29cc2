export interface WidgetEvent {
  id: string;
  title: string;
  startDate: string;
  endDate: string;
  thumbnailUrl: string;
}

export interface WidgetLocalisation {
  isRtl: boolean;
  language: string;
  region: string;
  translation: { translation_no_result: string; translation_title: string };
}

/** Android's home-screen widget runs outside the app and only receives data to display. */
export interface UpcomingWidget {
  setUpcomingEvents(events: WidgetEvent[]): void;
  setLocalisation(localisation: WidgetLocalisation): void;
}

/** What the widget shows; stored, because it outlives the app's process. */
export interface WidgetData {
  events?: WidgetEvent[];
  localisation?: WidgetLocalisation;
}
