import { StyleSheet, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { getLinkProps } from '#/platform/form';
import { Image } from '#/platform/image';
import { links } from '#/platform/links';
import { isWebUrl } from '#/platform/webView/isWebUrl';
import { Style } from '#/theme/Style';
import { LLButton } from '../LLButton';
import { LLText } from '../LLText';
import type { WidgetBodyProps, WidgetProps } from './types';
import { WidgetFrame } from './WidgetFrame';

const open = (url: string) =>
  links
    .open(url)
    .catch(payload => LoggerService.logError({ message: 'LiveLike: Open link error', payload }));

function Alert({ widget: { image_url, link_label, link_url, text } }: WidgetBodyProps) {
  return (
    <>
      <View style={styles.row}>
        {!!image_url && <Image source={{ uri: image_url }} style={styles.image} />}
        {!!text && <LLText style={styles.text}>{text}</LLText>}
      </View>
      {!!link_url && isWebUrl(link_url) && (
        <LLButton
          {...getLinkProps(() => open(link_url))}
          text={link_label || getLabel(LABELS.learnMore)}
        />
      )}
    </>
  );
}

export function LLAlertWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={Alert} caption={LABELS.engagementAlert} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Style.GUTTER_SMALL,
  },
  image: { width: 112, height: 63, overflow: 'hidden', borderRadius: Style.BORDER_RADIUS },
  text: { flexShrink: 1 },
});
