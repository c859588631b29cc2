import type { ComponentType } from 'react';
import { connect } from 'react-redux';
import type { RootState } from '#/base/store';
import { getLabel } from './getLabel';
import type { Translations } from './language/types';

export interface TranslationProps {
  getLabel: typeof getLabel;
  translations: Translations;
}

const mapStateToProps = (state: RootState): TranslationProps => ({
  getLabel,
  translations: state.services.language.translations,
});

/** For components outside the screen providers: re-renders them when the translations change. */
export function withTranslations() {
  return <Props extends object>(
    component: ComponentType<Props & TranslationProps>,
  ): ComponentType<Props> =>
    connect(
      mapStateToProps,
      {},
    )(component as ComponentType<object>) as unknown as ComponentType<Props>;
}
