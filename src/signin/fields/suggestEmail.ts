/** Common mail domains, roughly by popularity; ties go to the earlier one. */
const DOMAINS = `
  gmail.com yahoo.com hotmail.com outlook.com icloud.com aol.com live.com msn.com me.com mac.com
  googlemail.com ymail.com rocketmail.com mail.com email.com protonmail.com proton.me zoho.com
  fastmail.com gmx.com comcast.net verizon.net att.net sbcglobal.net bellsouth.net cox.net
  charter.net earthlink.net optonline.net frontier.com juno.com aim.com hotmail.co.uk yahoo.co.uk
  live.co.uk btinternet.com sky.com ntlworld.com virginmedia.com talktalk.net blueyonder.co.uk
  hotmail.fr yahoo.fr orange.fr wanadoo.fr free.fr sfr.fr laposte.net live.fr outlook.fr neuf.fr
  gmx.de gmx.net web.de t-online.de freenet.de yahoo.de hotmail.de outlook.de arcor.de libero.it
  hotmail.it yahoo.it virgilio.it alice.it tiscali.it live.it hotmail.es yahoo.es outlook.es
  yahoo.com.br uol.com.br bol.com.br terra.com.br ig.com.br yahoo.com.mx live.com.mx yahoo.com.ar
  mail.ru yandex.ru rambler.ru bk.ru list.ru inbox.ru yahoo.co.jp docomo.ne.jp ezweb.ne.jp
  naver.com qq.com 163.com 126.com rediffmail.com yahoo.co.in yahoo.ca hotmail.ca live.ca shaw.ca
  bigpond.com yahoo.com.au live.nl bluewin.ch telenet.be`
  .trim()
  .split(/\s+/);

const MAX_EDITS = 2;

/** The Levenshtein distance. */
function countEdits(from: string, to: string): number {
  let row = Array.from({ length: to.length + 1 }, (_, index) => index);
  for (let i = 0; i < from.length; i += 1) {
    const next = [i + 1];
    for (let j = 0; j < to.length; j += 1) {
      const substitution = (row[j] ?? 0) + (from[i] === to[j] ? 0 : 1);
      next.push(Math.min(substitution, (row[j + 1] ?? 0) + 1, (next[j] ?? 0) + 1));
    }
    row = next;
  }
  return row[to.length] ?? 0;
}

/** The email with its domain corrected, if that looks like a misspelt common one. */
export function suggestEmail(email: string): string | undefined {
  const [name, typed, ...rest] = email.split('@');
  const domain = typed?.toLowerCase();
  if (!domain || rest.length || DOMAINS.includes(domain)) return undefined;
  const [closest] = DOMAINS.filter(known => Math.abs(known.length - domain.length) <= MAX_EDITS)
    .map(known => ({ known, edits: countEdits(domain, known) }))
    .filter(({ edits }) => edits <= MAX_EDITS)
    .sort((one, other) => one.edits - other.edits);
  return closest && `${name}@${closest.known}`;
}
