import * as core from './core';

it('exports its public names', () => {
  expect(Object.keys(core).sort()).toEqual(
    `ADEvents AccountEvents AmplitudeServerZone AppEvents AuthenticationProviderNames Beacon
      CalendarEvents CarouselEvents ChromecastEvents ContentEvents DATE_FORMATS DEFAULT_THEME
      DeeplinkEvents DownloadEvents EpgEvents FavoritesEvents FighterPageEvents FlowId
      FullscreenEvents GridEvents HeroEvents HistoryEvents Http InterstitialEvents
      LabelNumberAgreement LanguageDirection LiveNowEvents LocalStorageProvider LoginEvents
      LogoutEvents MemoryStorageProvider MenuEvents MyListEvents NavigationEvents NewsEvents
      OTAEvents Orientation PartitionsEvents PlayButtonEvents PlaylistEvents PreferencesEvents
      PromoEvents Realm RelatedContentEvents ReviewEvents Search SearchEvents SectionEvents
      SessionEvents SignupEvents TIME_FORMATS TIME_UNIT_LABEL_MAP Tabs Translation UserEvents
      UserProfilesEvents VideoEvents WatchlistEvents getAnnotations getDate getDateFormat
      getDateTime getDateTimeLong getDuration getDurationForAccessibility getDurationTimeFormat
      getFontName getFormattedLabel getTime getTimezoneOffset getTimezoneOffsetInMs
      getTimezoneTZ getUserEngagementEvent hashStringSha256 i18nLanguages
      isAmplitudeMarketingProvider parseBooleanString stripHour`.split(/\s+/),
  );
});

it('exports the event names of the app, not those of the web providers', () => {
  expect(core.NavigationEvents.GENERAL).toBe('navigation.general');
});
