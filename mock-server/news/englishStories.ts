import { endedEarly, type FoughtBout } from '../content/bouts';
import { fighters, getFighterName } from '../content/fighters';
import type { Story, StoryFacts } from './types';

const formatDivision = (division: string) =>
  division
    .replace(/^womens/, "women's ")
    .replace(/([A-Z])/g, ' $1')
    .toLowerCase()
    .replace(/ +/g, ' ');

const describeFinish = (bout: FoughtBout) =>
  endedEarly(bout)
    ? `${bout.method === 'KO_TKO' ? 'by knockout' : 'by submission'} in round ${bout.round}`
    : 'on the judges’ cards';

export const englishStories: ((facts: StoryFacts) => Story)[] = [
  ({ event, main, others }) => ({
    title: `${getFighterName(main.winner)} settles it ${describeFinish(main)}`,
    description: `The main event of ${event} had everybody on their feet before the first minute was over.`,
    subject: `bout_${main.winner.slug}_${main.loser.slug}`,
    body: `It took ${getFighterName(main.winner)} a while to find the range. Once it was there, it never left.

“I told my corner to stop counting,” the winner said, a towel round the neck and one eye half shut. “You can’t fight a clock and a person.”

## The rest of the night

${others.map(bout => `- **${bout.winner.lastName}** beat ${bout.loser.lastName} ${describeFinish(bout)}`).join('\n')}

The whole card can be watched again in the [library](https://www.vantor.example/browse).`,
  }),
  ({ guest, nextEvent }) => ({
    title: `Why ${guest.lastName} is so hard to hit`,
    description: 'We watched eleven rounds with the sound off and counted steps.',
    subject: `talk_${guest.slug}`,
    body: `Most fighters move after they punch. ${getFighterName(guest)} moves **while** punching, half a shoe to the left, and the answer goes past the ear.

Coaches at ${guest.club} call it “leaving the room”. It is drilled with chalk on the floor, forty minutes a day, and nobody is allowed to talk.

> A miss costs more than a hit. That is the whole idea.

Whether it works against somebody who refuses to follow, we will see at ${nextEvent}.`,
  }),
  ({ nextEvent, others }) => ({
    title: `${nextEvent}: The card is set`,
    description: 'Six fights, one belt and a rematch that both sides asked for.',
    subject: `event_${others[0]?.red.slug}_${others[0]?.blue.slug}_${nextEvent.replace(/\D/g, '')}`,
    body: `The matchmakers took their time, and it shows: no fight on this card is there to fill a gap.

Doors open at six, the first bell rings at seven, and the main event walks out at about ten. All times are local.

## How to watch

1. Every fight is live in the application.
2. Replays are there an hour after the last bell.
3. Results can be hidden in the preferences until you have seen them.`,
  }),
  ({ guest }) => ({
    title: `A morning at ${guest.club}`,
    description: 'Six o’clock, four degrees, and somebody has already swept the mats.',
    subject: `gym_${guest.slug}`,
    body: `The key is under the third brick. Whoever comes first puts the kettle on; whoever comes last wipes the mats.

Today that is ${getFighterName(guest)}, who has a fight in five weeks and a cold. “The cold will go,” says the coach. “The five weeks will go faster.”

By nine the windows have steamed up, the radio has lost its station, and eleven people are asleep on the floor.`,
  }),
  ({ main, event }) => ({
    title: `“I heard the bell before I heard the crowd”`,
    description: `${getFighterName(main.loser)} on losing at ${event}, and on the drive home.`,
    subject: `talk_${main.loser.slug}`,
    body: `**How are you?** Sore. Honest answer: sore and a bit bored.

**Have you watched it again?** Once. My mother has watched it four times and says I won.

**What would you change?** The second round. I stood still to look at my work. That’s for painters.

**And now?** Two weeks of nothing. Then I ask for the rematch, politely, every day.`,
  }),
  () => ({
    title: 'How a round is scored',
    description:
      'Ten points, three judges and a lot of shouting: what counts, and what only looks good.',
    subject: 'word_10_9',
    body: `The winner of a round gets ten points, the other one nine or fewer. Three judges sit on three sides and do not speak to each other.

What counts, in this order:

1. **Effect**: who hurt whom, or came closer to ending it.
2. **Pressure**, but only where the first was even.
3. **Ground held**, but only where both were even.

Noise counts for nothing, though it is hard not to hear.`,
  }),
  ({ guest, nextEvent }) => ({
    title: `${guest.lastName} steps in on nine days’ notice`,
    description: `A broken hand leaves a gap at ${nextEvent}, and somebody was in shape.`,
    subject: `camp_${guest.slug}`,
    body: `The call came on a ferry. “I said yes, then I asked who,” says ${getFighterName(guest)}.

Nine days are enough to make the weight and too few to worry. The plan fits on the back of a ticket, and the ticket is on the fridge at ${guest.club}.`,
  }),
  ({ main }) => ({
    title: `Inside the ${formatDivision(main.division.slug)} rankings`,
    description: 'One up, two down, and a name that was missing for a year.',
    subject: `division_${main.division.slug}`,
    body: `${fighters
      .filter(({ division }) => division === main.division)
      .map(
        fighter =>
          `${fighter.rank ? `${fighter.rank}.` : '**C**'} ${getFighterName(fighter)}, ${fighter.wins}-${fighter.losses}-${fighter.draws}`,
      )
      .join('\n\n')}

The list is redone after every numbered evening, by people who have to sign it with their names.`,
  }),
];
