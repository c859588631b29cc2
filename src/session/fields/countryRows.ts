/**
 * The countries and territories of ISO 3166-1 in the order of their English names: code, calling code,
 * currency, official language, region, English name, local name, and the tax number's short and full
 * name where one is known.
 */
export const countryRows = `
AF|93|AFN|fa|Asia & Pacific|Afghanistan|افغانستان
AX|358|EUR|sv|Europe|Åland Islands|Åland
AL|355|ALL|sq|Europe|Albania|Shqipëri
DZ|213|DZD|ar|Africa|Algeria|الجزائر
AS|1684|USD|en|Asia & Pacific|American Samoa|American Samoa
AD|376|EUR|ca|Europe|Andorra|Andorra
AO|244|AOA|pt|Africa|Angola|Angola
AI|1264|XCD|en|South/Latin America|Anguilla|Anguilla
AQ|672|USD|en|Unknown|Antarctica|Antarctica
AG|1268|XCD|en|South/Latin America|Antigua and Barbuda|Antigua and Barbuda
AR|54|ARS|es|South/Latin America|Argentina|Argentina|CUIT|Clave Única de Identificación Tributaria
AM|374|AMD|hy|Asia|Armenia|Հայաստան
AW|297|AWG|nl|South/Latin America|Aruba|Aruba
AU|61|AUD|en|Asia & Pacific|Australia|Australia|ABN|Australian Business Number
AT|43|EUR|de|Europe|Austria|Österreich|UID|Umsatzsteuer-Identifikationsnummer
AZ|994|AZN|az|Asia|Azerbaijan|Azərbaycan
BS|1242|BSD|en|South/Latin America|Bahamas|Bahamas
BH|973|BHD|ar|Arab States|Bahrain|البحرين
BD|880|BDT|bn|Asia & Pacific|Bangladesh|বাংলাদেশ
BB|1246|BBD|en|South/Latin America|Barbados|Barbados
BY|375|BYN|be|Europe|Belarus|Беларусь
BE|32|EUR|nl|Europe|Belgium|België|BTW|BTW-nummer
BZ|501|BZD|en|South/Latin America|Belize|Belize
BJ|229|XOF|fr|Africa|Benin|Bénin
BM|1441|BMD|en|North America|Bermuda|Bermuda
BT|975|BTN|dz|Asia & Pacific|Bhutan|འབྲུག
BO|591|BOB|es|South/Latin America|Bolivia|Bolivia
BQ|5997|USD|nl|Unknown|Bonaire, Sint Eustatius and Saba|Bonaire, Sint Eustatius en Saba
BA|387|BAM|bs|Europe|Bosnia and Herzegovina|Bosna i Hercegovina
BW|267|BWP|en|Africa|Botswana|Botswana
BV|47|NOK|no|Unknown|Bouvet Island|Bouvetøya
BR|55|BRL|pt|South/Latin America|Brazil|Brasil|CPF|Cadastro de Pessoas Físicas
IO|246|USD|en|Indian Ocean|British Indian Ocean Territory|British Indian Ocean Territory
VG|1284|USD|en|South/Latin America|British Virgin Islands|British Virgin Islands
BN|673|BND|ms|Asia & Pacific|Brunei|Brunei
BG|359|EUR|bg|Europe|Bulgaria|България|ДДС|ДДС номер
BF|226|XOF|fr|Africa|Burkina Faso|Burkina Faso
BI|257|BIF|rn|Africa|Burundi|Uburundi
KH|855|KHR|km|Asia & Pacific|Cambodia|កម្ពុជា
CM|237|XAF|fr|Africa|Cameroon|Cameroun
CA|1|CAD|en|North America|Canada|Canada|BN|Business Number
CV|238|CVE|pt|Africa|Cape Verde|Cabo Verde
KY|1345|KYD|en|South/Latin America|Cayman Islands|Cayman Islands
CF|236|XAF|fr|Africa|Central African Republic|République centrafricaine
TD|235|XAF|fr|Africa|Chad|Tchad
CL|56|CLP|es|South/Latin America|Chile|Chile|RUT|Rol Único Tributario
CN|86|CNY|zh|Asia & Pacific|China|中国
CX|61|AUD|en|Asia & Pacific|Christmas Island|Christmas Island
CC|61|AUD|en|Asia & Pacific|Cocos (Keeling) Islands|Cocos (Keeling) Islands
CO|57|COP|es|South/Latin America|Colombia|Colombia|NIT|Número de Identificación Tributaria
KM|269|KMF|ar|Indian Ocean|Comoros|جزر القمر
CG|242|XAF|fr|Africa|Congo|Congo
CK|682|NZD|en|Asia & Pacific|Cook Islands|Cook Islands
CR|506|CRC|es|South/Latin America|Costa Rica|Costa Rica|CPJ|Cédula Jurídica
CI|225|XOF|fr|Africa|Côte d’Ivoire|Côte d’Ivoire
HR|385|EUR|hr|Europe|Croatia|Hrvatska|OIB|Osobni identifikacijski broj
CU|53|CUP|es|South/Latin America|Cuba|Cuba
CW|599|XCG|nl|Unknown|Curaçao|Curaçao
CY|357|EUR|el|Europe|Cyprus|Κύπρος|ΦΠΑ|Αριθμός Εγγραφής Φ.Π.Α.
CZ|420|CZK|cs|Europe|Czechia|Česko|DIČ|Daňové identifikační číslo
CD|243|CDF|fr|Africa|Democratic Republic of the Congo|République démocratique du Congo
DK|45|DKK|da|Europe|Denmark|Danmark|CVR|Momsregistreringsnummer
DJ|253|DJF|ar|Arab States|Djibouti|جيبوتي
DM|767|XCD|en|South/Latin America|Dominica|Dominica
DO|1809|DOP|es|South/Latin America|Dominican Republic|República Dominicana|RNC|Registro Nacional del Contribuyente
EC|593|USD|es|South/Latin America|Ecuador|Ecuador|RUC|Número de Registro Único de Contribuyentes
EG|20|EGP|ar|Arab States|Egypt|مصر
SV|503|USD|es|South/Latin America|El Salvador|El Salvador
GQ|240|XAF|es|Africa|Equatorial Guinea|Guinea Ecuatorial
ER|291|ERN|ti|Africa|Eritrea|ኤርትራ
EE|372|EUR|et|Europe|Estonia|Eesti|KMKR|Käibemaksukohustuslase number
SZ|268|SZL|en|Africa|Eswatini|Eswatini
ET|251|ETB|am|Africa|Ethiopia|ኢትዮጵያ
FK|500|FKP|en|South/Latin America|Falkland Islands|Falkland Islands
FO|298|DKK|fo|Europe|Faroe Islands|Føroyar
FJ|679|FJD|en|Asia & Pacific|Fiji|Fiji
FI|358|EUR|fi|Europe|Finland|Suomi|ALV|Arvonlisäveronumero
FR|33|EUR|fr|Europe|France|France|TVA|Numéro de TVA intracommunautaire
GF|594|EUR|fr|South/Latin America|French Guiana|Guyane française
PF|689|XPF|fr|Asia & Pacific|French Polynesia|Polynésie française
TF|262|EUR|fr|Indian Ocean|French Southern Territories|Terres australes françaises
GA|241|XAF|fr|Africa|Gabon|Gabon
GM|220|GMD|en|Africa|Gambia|Gambia
GE|995|GEL|ka|Asia|Georgia|საქართველო
DE|49|EUR|de|Europe|Germany|Deutschland|USt-IdNr.|Umsatzsteuer-Identifikationsnummer
GH|233|GHS|en|Africa|Ghana|Ghana
GI|350|GIP|en|Europe|Gibraltar|Gibraltar
GR|30|EUR|el|Europe|Greece|Ελλάδα|ΑΦΜ|Αριθμός Φορολογικού Μητρώου
GL|299|DKK|kl|North America|Greenland|Kalaallit Nunaat
GD|1473|XCD|en|South/Latin America|Grenada|Grenada
GP|590|EUR|fr|South/Latin America|Guadeloupe|Guadeloupe
GU|1|USD|en|Asia & Pacific|Guam|Guam
GT|502|GTQ|es|South/Latin America|Guatemala|Guatemala|NIT|Número de Identificación Tributaria
GG|44|GBP|en|Europe|Guernsey|Guernsey
GN|224|GNF|fr|Africa|Guinea|Guinée
GW|245|XOF|pt|Africa|Guinea-Bissau|Guiné-Bissau
GY|592|GYD|en|South/Latin America|Guyana|Guyana
HT|509|HTG|ht|South/Latin America|Haiti|Ayiti
HM|672|AUD|en|Unknown|Heard and McDonald Islands|Heard and McDonald Islands
HN|504|HNL|es|South/Latin America|Honduras|Honduras
HK|852|HKD|zh|Asia & Pacific|Hong Kong|香港
HU|36|HUF|hu|Europe|Hungary|Magyarország|ANUM|Közösségi adószám
IS|354|ISK|is|Europe|Iceland|Ísland
IN|91|INR|hi|Asia & Pacific|India|भारत|GSTIN|Goods and Services Tax Identification Number
ID|62|IDR|id|Asia & Pacific|Indonesia|Indonesia
IR|98|IRR|fa|Asia & Pacific|Iran|ایران
IQ|964|IQD|ar|Arab States|Iraq|العراق
IE|353|EUR|en|Europe|Ireland|Ireland|VAT|VAT Identification Number
IM|44|GBP|en|Europe|Isle of Man|Isle of Man
IL|972|ILS|he|Europe|Israel|ישראל
IT|39|EUR|it|Europe|Italy|Italia|P.IVA|Partita IVA
JM|876|JMD|en|South/Latin America|Jamaica|Jamaica
JP|81|JPY|ja|Asia & Pacific|Japan|日本
JE|44|GBP|en|Europe|Jersey|Jersey
JO|962|JOD|ar|Arab States|Jordan|الأردن
KZ|7|KZT|kk|Asia|Kazakhstan|Қазақстан
KE|254|KES|sw|Africa|Kenya|Kenya
KI|686|AUD|en|Asia & Pacific|Kiribati|Kiribati
XK|383|EUR|sq|Europe|Kosovo|Kosovë
KW|965|KWD|ar|Arab States|Kuwait|الكويت
KG|996|KGS|ky|Asia|Kyrgyzstan|Кыргызстан
LA|856|LAK|lo|Asia & Pacific|Laos|ລາວ
LV|371|EUR|lv|Europe|Latvia|Latvija|PVN|Pievienotās vērtības nodokļa reģistrācijas numurs
LB|961|LBP|ar|Arab States|Lebanon|لبنان
LS|266|LSL|en|Africa|Lesotho|Lesotho
LR|231|LRD|en|Africa|Liberia|Liberia
LY|218|LYD|ar|Arab States|Libya|ليبيا
LI|423|CHF|de|Europe|Liechtenstein|Liechtenstein
LT|370|EUR|lt|Europe|Lithuania|Lietuva|PVM|PVM mokėtojo kodas
LU|352|EUR|lb|Europe|Luxembourg|Lëtzebuerg|TVA|Numéro d'identification à la TVA
MO|853|MOP|zh|Asia & Pacific|Macao|澳門
MG|261|MGA|mg|Africa|Madagascar|Madagasikara
MW|265|MWK|en|Africa|Malawi|Malawi
MY|60|MYR|ms|Asia & Pacific|Malaysia|Malaysia
MV|960|MVR|dv|Indian Ocean|Maldives|ދިވެހިރާއްޖެ
ML|223|XOF|fr|Africa|Mali|Mali
MT|356|EUR|mt|Europe|Malta|Malta|VAT|VAT Identification Number
MH|692|USD|en|Asia & Pacific|Marshall Islands|Marshall Islands
MQ|596|EUR|fr|South/Latin America|Martinique|Martinique
MR|222|MRU|ar|Arab States|Mauritania|موريتانيا
MU|230|MUR|en|Indian Ocean|Mauritius|Mauritius
YT|262|EUR|fr|Indian Ocean|Mayotte|Mayotte
MX|52|MXN|es|North America|Mexico|México|RFC|Registro Federal de Contribuyentes
FM|691|USD|en|Asia & Pacific|Micronesia|Micronesia
MD|373|MDL|ro|Europe|Moldova|Republica Moldova
MC|377|EUR|fr|Europe|Monaco|Monaco
MN|976|MNT|mn|Asia & Pacific|Mongolia|Монгол
ME|382|EUR|sr|Europe|Montenegro|Црна Гора
MS|1664|XCD|en|South/Latin America|Montserrat|Montserrat
MA|212|MAD|ar|Arab States|Morocco|المغرب
MZ|258|MZN|pt|Africa|Mozambique|Moçambique
MM|95|MMK|my|Asia & Pacific|Myanmar|မြန်မာ
NA|264|NAD|en|Africa|Namibia|Namibia
NR|674|AUD|en|Asia & Pacific|Nauru|Nauru
NP|977|NPR|ne|Asia & Pacific|Nepal|नेपाल
NL|31|EUR|nl|Europe|Netherlands|Nederland|BTW|Btw-nummer
NC|687|XPF|fr|Asia & Pacific|New Caledonia|Nouvelle-Calédonie
NZ|64|NZD|en|Asia & Pacific|New Zealand|New Zealand|NZBN|New Zealand Business Number
NI|505|NIO|es|South/Latin America|Nicaragua|Nicaragua
NE|227|XOF|fr|Africa|Niger|Niger
NG|234|NGN|en|Africa|Nigeria|Nigeria
NU|683|NZD|en|Asia & Pacific|Niue|Niue
NF|672|AUD|en|Asia & Pacific|Norfolk Island|Norfolk Island
KP|850|KPW|ko|Asia & Pacific|North Korea|북한
MK|389|MKD|mk|Europe|North Macedonia|Северна Македонија
MP|1670|USD|en|Asia & Pacific|Northern Mariana Islands|Northern Mariana Islands
NO|47|NOK|no|Europe|Norway|Norge|MVA|Organisasjonsnummer
OM|968|OMR|ar|Arab States|Oman|عُمان
PK|92|PKR|ur|Asia & Pacific|Pakistan|پاکستان
PW|680|USD|en|Asia & Pacific|Palau|Palau
PS|970|ILS|ar|Arab States|Palestine|فلسطين
PA|507|PAB|es|South/Latin America|Panama|Panamá
PG|675|PGK|en|Asia & Pacific|Papua New Guinea|Papua New Guinea
PY|595|PYG|es|South/Latin America|Paraguay|Paraguay
PE|51|PEN|es|South/Latin America|Peru|Perú|RUC|Registro Único de Contribuyentes
PH|63|PHP|en|Asia & Pacific|Philippines|Philippines|TIN|Tax Identification Number
PN|64|NZD|en|Asia & Pacific|Pitcairn Islands|Pitcairn Islands
PL|48|PLN|pl|Europe|Poland|Polska|NIP|Numer identyfikacji podatkowej
PT|351|EUR|pt|Europe|Portugal|Portugal|NIF|Número de Identificação Fiscal
PR|1|USD|es|South/Latin America|Puerto Rico|Puerto Rico
QA|974|QAR|ar|Arab States|Qatar|قطر
RE|262|EUR|fr|Indian Ocean|Réunion|La Réunion
RO|40|RON|ro|Europe|Romania|România|CIF|Codul de identificare fiscală
RU|7|RUB|ru|Europe|Russia|Россия|ИНН|Идентификационный номер налогоплательщика
RW|250|RWF|rw|Africa|Rwanda|U Rwanda
WS|685|WST|sm|Asia & Pacific|Samoa|Sāmoa
SM|378|EUR|it|Europe|San Marino|San Marino|COE|Codice operatore economico
ST|239|STN|pt|Africa|São Tomé and Príncipe|São Tomé e Príncipe
SA|966|SAR|ar|Arab States|Saudi Arabia|المملكة العربية السعودية
SN|221|XOF|fr|Africa|Senegal|Sénégal
RS|381|RSD|sr|Europe|Serbia|Србија
SC|248|SCR|en|Indian Ocean|Seychelles|Seychelles
SL|232|SLE|en|Africa|Sierra Leone|Sierra Leone
SG|65|SGD|en|Asia & Pacific|Singapore|Singapore
SX|1721|XCG|nl|Unknown|Sint Maarten|Sint-Maarten
SK|421|EUR|sk|Europe|Slovakia|Slovensko|IČ DPH|Identifikačné číslo pre daň z pridanej hodnoty
SI|386|EUR|sl|Europe|Slovenia|Slovenija|DDV|ID za DDV
SB|677|SBD|en|Asia & Pacific|Solomon Islands|Solomon Islands
SO|252|SOS|so|Arab States|Somalia|Soomaaliya
ZA|27|ZAR|en|Africa|South Africa|South Africa|VAT|VAT Registration Number
GS|500|GBP|en|Unknown|South Georgia and South Sandwich Islands|South Georgia and South Sandwich Islands
KR|82|KRW|ko|Asia & Pacific|South Korea|대한민국
SS|211|SSP|en|Africa|South Sudan|South Sudan
ES|34|EUR|es|Europe|Spain|España|NIF|Número de Identificación Fiscal
LK|94|LKR|si|Asia & Pacific|Sri Lanka|ශ්‍රී ලංකාව
BL|590|EUR|fr|South/Latin America|St. Barthélemy|Saint-Barthélemy
SH|290|SHP|en|Africa|St. Helena|St. Helena
KN|1869|XCD|en|South/Latin America|St. Kitts and Nevis|St. Kitts and Nevis
LC|1758|XCD|en|South/Latin America|St. Lucia|St. Lucia
MF|590|EUR|fr|South/Latin America|St. Martin|Saint-Martin
PM|508|EUR|fr|North America|St. Pierre and Miquelon|Saint-Pierre-et-Miquelon
VC|1784|XCD|en|South/Latin America|St. Vincent and Grenadines|St. Vincent and Grenadines
SD|249|SDG|ar|Arab States|Sudan|السودان
SR|597|SRD|nl|South/Latin America|Suriname|Suriname
SJ|47|NOK|no|Europe|Svalbard and Jan Mayen|Svalbard og Jan Mayen
SE|46|SEK|sv|Europe|Sweden|Sverige|MOMS|Momsregistreringsnummer
CH|41|CHF|de|Europe|Switzerland|Schweiz|MWST|Mehrwertsteuernummer
SY|963|SYP|ar|Arab States|Syria|سوريا
TW|886|TWD|zh|Asia & Pacific|Taiwan|臺灣
TJ|992|TJS|tg|Asia|Tajikistan|Тоҷикистон
TZ|255|TZS|sw|Africa|Tanzania|Tanzania
TH|66|THB|th|Asia & Pacific|Thailand|ไทย
TL|670|USD|pt|Asia & Pacific|Timor-Leste|Timor-Leste
TG|228|XOF|fr|Africa|Togo|Togo
TK|690|NZD|en|Asia & Pacific|Tokelau|Tokelau
TO|676|TOP|to|Asia & Pacific|Tonga|Tonga
TT|1868|TTD|en|South/Latin America|Trinidad and Tobago|Trinidad and Tobago
TN|216|TND|ar|Arab States|Tunisia|تونس
TR|90|TRY|tr|Europe|Türkiye|Türkiye|KDV|Vergi Kimlik Numarası
TM|993|TMT|tk|Asia|Turkmenistan|Türkmenistan
TC|1649|USD|en|South/Latin America|Turks and Caicos Islands|Turks and Caicos Islands
TV|688|AUD|en|Asia & Pacific|Tuvalu|Tuvalu
UM|1|USD|en|Unknown|U.S. Outlying Islands|U.S. Outlying Islands
VI|1340|USD|en|South/Latin America|U.S. Virgin Islands|U.S. Virgin Islands
UG|256|UGX|en|Africa|Uganda|Uganda
UA|380|UAH|uk|Europe|Ukraine|Україна|ІПН|Індивідуальний податковий номер
AE|971|AED|ar|Arab States|United Arab Emirates|الإمارات العربية المتحدة
GB|44|GBP|en|Europe|United Kingdom|United Kingdom|VAT|VAT Registration Number
US|1|USD|en|North America|United States|United States|EIN|Employer Identification Number
UY|598|UYU|es|South/Latin America|Uruguay|Uruguay|RUT|Registro Único Tributario
UZ|998|UZS|uz|Asia|Uzbekistan|Oʻzbekiston
VU|678|VUV|bi|Asia & Pacific|Vanuatu|Vanuatu
VA|39|EUR|it|Europe|Vatican City|Città del Vaticano
VE|58|VES|es|South/Latin America|Venezuela|Venezuela|RIF|Registro de Información Fiscal
VN|84|VND|vi|Asia & Pacific|Vietnam|Việt Nam
WF|681|XPF|fr|Asia & Pacific|Wallis and Futuna|Wallis-et-Futuna
EH|212|MAD|ar|Africa|Western Sahara|الصحراء الغربية
YE|967|YER|ar|Arab States|Yemen|اليمن
ZM|260|ZMW|en|Africa|Zambia|Zambia
ZW|263|USD|en|Africa|Zimbabwe|Zimbabwe
`;

/** Code, English name, local name. */
export const languageRows = `
am|Amharic|አማርኛ
ar|Arabic|العربية
az|Azerbaijani|azərbaycan
be|Belarusian|беларуская
bg|Bulgarian|български
bi|Bislama|Bislama
bn|Bangla|বাংলা
bs|Bosnian|bosanski
ca|Catalan|català
cs|Czech|čeština
da|Danish|dansk
de|German|Deutsch
dv|Divehi|ދިވެހި
dz|Dzongkha|རྫོང་ཁ
el|Greek|Ελληνικά
en|English|English
es|Spanish|español
et|Estonian|eesti
fa|Persian|فارسی
fi|Finnish|suomi
fo|Faroese|føroyskt
fr|French|français
he|Hebrew|עברית
hi|Hindi|हिन्दी
hr|Croatian|hrvatski
ht|Haitian Creole|Kreyòl ayisyen
hu|Hungarian|magyar
hy|Armenian|հայերեն
id|Indonesian|Indonesia
is|Icelandic|íslenska
it|Italian|italiano
ja|Japanese|日本語
ka|Georgian|ქართული
kk|Kazakh|қазақ тілі
kl|Kalaallisut|kalaallisut
km|Khmer|ខ្មែរ
ko|Korean|한국어
ky|Kyrgyz|кыргызча
lb|Luxembourgish|Lëtzebuergesch
lo|Lao|ລາວ
lt|Lithuanian|lietuvių
lv|Latvian|latviešu
mg|Malagasy|Malagasy
mk|Macedonian|македонски
mn|Mongolian|монгол
ms|Malay|Melayu
mt|Maltese|Malti
my|Burmese|မြန်မာ
ne|Nepali|नेपाली
nl|Dutch|Nederlands
no|Norwegian|norsk
pl|Polish|polski
pt|Portuguese|português
rn|Rundi|Ikirundi
ro|Romanian|română
ru|Russian|русский
rw|Kinyarwanda|Ikinyarwanda
si|Sinhala|සිංහල
sk|Slovak|slovenčina
sl|Slovenian|slovenščina
sm|Samoan|Gagana Sāmoa
so|Somali|Soomaali
sq|Albanian|shqip
sr|Serbian|српски
sv|Swedish|svenska
sw|Swahili|Kiswahili
tg|Tajik|тоҷикӣ
th|Thai|ไทย
ti|Tigrinya|ትግርኛ
tk|Turkmen|türkmen dili
to|Tongan|lea fakatonga
tr|Turkish|Türkçe
uk|Ukrainian|українська
ur|Urdu|اردو
uz|Uzbek|o‘zbek
vi|Vietnamese|Tiếng Việt
zh|Chinese|中文
`;

/** Code and English name. */
export const currencyRows = `
AED|United Arab Emirates Dirham
AFN|Afghan Afghani
ALL|Albanian Lek
AMD|Armenian Dram
AOA|Angolan Kwanza
ARS|Argentine Peso
AUD|Australian Dollar
AWG|Aruban Florin
AZN|Azerbaijani Manat
BAM|Bosnia-Herzegovina Convertible Mark
BBD|Barbadian Dollar
BDT|Bangladeshi Taka
BHD|Bahraini Dinar
BIF|Burundian Franc
BMD|Bermudan Dollar
BND|Brunei Dollar
BOB|Bolivian Boliviano
BRL|Brazilian Real
BSD|Bahamian Dollar
BTN|Bhutanese Ngultrum
BWP|Botswanan Pula
BYN|Belarusian Ruble
BZD|Belize Dollar
CAD|Canadian Dollar
CDF|Congolese Franc
CHF|Swiss Franc
CLP|Chilean Peso
CNY|Chinese Yuan
COP|Colombian Peso
CRC|Costa Rican Colón
CUP|Cuban Peso
CVE|Cape Verdean Escudo
CZK|Czech Koruna
DJF|Djiboutian Franc
DKK|Danish Krone
DOP|Dominican Peso
DZD|Algerian Dinar
EGP|Egyptian Pound
ERN|Eritrean Nakfa
ETB|Ethiopian Birr
EUR|Euro
FJD|Fijian Dollar
FKP|Falkland Islands Pound
GBP|British Pound
GEL|Georgian Lari
GHS|Ghanaian Cedi
GIP|Gibraltar Pound
GMD|Gambian Dalasi
GNF|Guinean Franc
GTQ|Guatemalan Quetzal
GYD|Guyanaese Dollar
HKD|Hong Kong Dollar
HNL|Honduran Lempira
HTG|Haitian Gourde
HUF|Hungarian Forint
IDR|Indonesian Rupiah
ILS|Israeli New Shekel
INR|Indian Rupee
IQD|Iraqi Dinar
IRR|Iranian Rial
ISK|Icelandic Króna
JMD|Jamaican Dollar
JOD|Jordanian Dinar
JPY|Japanese Yen
KES|Kenyan Shilling
KGS|Kyrgyz Som
KHR|Cambodian Riel
KMF|Comorian Franc
KPW|North Korean Won
KRW|South Korean Won
KWD|Kuwaiti Dinar
KYD|Cayman Islands Dollar
KZT|Kazakhstani Tenge
LAK|Laotian Kip
LBP|Lebanese Pound
LKR|Sri Lankan Rupee
LRD|Liberian Dollar
LSL|Lesotho Loti
LYD|Libyan Dinar
MAD|Moroccan Dirham
MDL|Moldovan Leu
MGA|Malagasy Ariary
MKD|Macedonian Denar
MMK|Myanmar Kyat
MNT|Mongolian Tugrik
MOP|Macanese Pataca
MRU|Mauritanian Ouguiya
MUR|Mauritian Rupee
MVR|Maldivian Rufiyaa
MWK|Malawian Kwacha
MXN|Mexican Peso
MYR|Malaysian Ringgit
MZN|Mozambican Metical
NAD|Namibian Dollar
NGN|Nigerian Naira
NIO|Nicaraguan Córdoba
NOK|Norwegian Krone
NPR|Nepalese Rupee
NZD|New Zealand Dollar
OMR|Omani Rial
PAB|Panamanian Balboa
PEN|Peruvian Sol
PGK|Papua New Guinean Kina
PHP|Philippine Peso
PKR|Pakistani Rupee
PLN|Polish Zloty
PYG|Paraguayan Guarani
QAR|Qatari Riyal
RON|Romanian Leu
RSD|Serbian Dinar
RUB|Russian Ruble
RWF|Rwandan Franc
SAR|Saudi Riyal
SBD|Solomon Islands Dollar
SCR|Seychellois Rupee
SDG|Sudanese Pound
SEK|Swedish Krona
SGD|Singapore Dollar
SHP|St. Helena Pound
SLE|Sierra Leonean Leone
SOS|Somali Shilling
SRD|Surinamese Dollar
SSP|South Sudanese Pound
STN|São Tomé and Príncipe Dobra
SYP|Syrian Pound
SZL|Swazi Lilangeni
THB|Thai Baht
TJS|Tajikistani Somoni
TMT|Turkmenistani Manat
TND|Tunisian Dinar
TOP|Tongan Paʻanga
TRY|Turkish Lira
TTD|Trinidad and Tobago Dollar
TWD|New Taiwan Dollar
TZS|Tanzanian Shilling
UAH|Ukrainian Hryvnia
UGX|Ugandan Shilling
USD|US Dollar
UYU|Uruguayan Peso
UZS|Uzbekistani Som
VES|Venezuelan Bolívar
VND|Vietnamese Dong
VUV|Vanuatu Vatu
WST|Samoan Tala
XAF|Central African CFA Franc
XCD|East Caribbean Dollar
XCG|Caribbean guilder
XOF|West African CFA Franc
XPF|CFP Franc
YER|Yemeni Rial
ZAR|South African Rand
ZMW|Zambian Kwacha
`;
