import { StyleSheet, View } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { countriesData } from '#/session/fields/countriesData';
import type { AuthenticationField } from '#/session/fields/types';
import { AuthenticationFieldNameEnum as FieldName } from '#/session/vocabulary';
import { keepLeftToRight } from '#/text/rtlText';
import { DropDown } from './DropDown';
import { TextField, type TextFieldProps } from './TextField';

interface PhoneNumberFieldProps extends TextFieldProps {
  /** All fields of the flow, which include the country code. */
  fields: Record<string, AuthenticationField>;
}

export function PhoneNumberField({ fields, ...props }: PhoneNumberFieldProps) {
  const code = fields[FieldName.PHONE_COUNTRY_CODE];
  const country = code && countriesData[code.value];
  return (
    <View style={styles.row}>
      {code && (
        <View style={styles.code}>
          <DropDown
            actionSheetTitle={getLabel(LABELS.countryCode)}
            displayedLabel={
              country && `${country.flag} ${keepLeftToRight(`+${country.countryCallingCode}`)}`
            }
            field={code}
            onChange={props.onChange}
            onFocus={props.onFocus}
          />
        </View>
      )}
      <View style={styles.number}>
        <TextField {...props} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  code: { width: '34%' },
  number: { flex: 1 },
});
