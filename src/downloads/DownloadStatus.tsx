import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { useTheme } from '#/uikit/theme/ThemeProvider';
import { getDownloadStatusText } from './getDownloadStatusText';
import { DownloadSelectors } from './selectors';

/** One-line download status; renders nothing for a video without a download. */
export function DownloadStatus({ id, fontSize }: { id: ContentId; fontSize?: number }) {
  const { colors, fonts } = useTheme();
  const [getItemById] = useState(DownloadSelectors.makeGetItemById);
  const record = useSelector((state: RootState) => getItemById(state, id));
  if (!record) return null;
  return (
    <QORText
      style={{
        color: colors.alert ?? colors.primary,
        fontFamily: fonts.secondaryName,
        fontSize: fontSize ?? Style.FONT_SIZE_SMALL,
      }}
    >
      {getDownloadStatusText(record.downloadState, record.progress)}
    </QORText>
  );
}
