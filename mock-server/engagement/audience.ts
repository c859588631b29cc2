/** The sample fans. What users write is never translated. */
export const nicknames = `
Southpaw_Sam CageSide_Kim Ringrat88 ElbowRoom Marta_MMA TapOutTom NightOwl Jabberwock LowKickLou
Clinchy FifthRound Noor_K GroundGame Haymaker_H TeepTeep OpenGuard Yuki_R CutmanCarl Bellringer
SprawlBrawl Ana_Fights Checkhook RopeADope LiverShot Dev_Z TenEight WalkOut Overhand_O Pivot Kimura_K
`
  .trim()
  .split(/\s+/);

/** How many lines a chat room starts with. */
export const OPENING_LINES = 7;

/**
 * The order matters for the start of a chat: `Engagement` posts the first `OPENING_LINES` of these
 * to the room `main`, pairing each with the nickname at the same index. The first line thus comes
 * from Southpaw_Sam, and the seventh, about the takedown, from NightOwl as the newest message. A
 * line inserted among the first seven shifts the later pairs and pushes the seventh out of the
 * opening; one added at the end leaves it unchanged.
 */
export const chatLines = [
  'Here we go! Been waiting all week for this one',
  'That walkout gave me chills',
  'Those low kicks are adding up already',
  'Watching from Recife at 3 am, worth it',
  'He has to get off the fence',
  'First round 10-9, easy',
  'No way, the takedown stole it',
  'What a counter!',
  'The corner is telling him to double the jab',
  'Fight of the night, calling it now',
  'Anyone else jumping off the sofa right now?',
  'Good stoppage, he was done',
  'She has not lost a scramble all year',
  'My dad trained at that gym in the nineties',
  'Left hook, every single time',
  'How is he still standing?',
  'Judges will have fun with that one',
  'Great defence, nobody talks about that',
  'Body shots win fights',
  'That chin is made of granite',
  'Watching with my daughter, she is hooked',
  'Both of them deserve a rematch',
  'The pace of this round is unreal',
  'Ref should have broken that up earlier',
  'I said second round at the start!',
  'Crowd is so loud you can hear it through the wall',
  'Next one is the fight I came for',
  'Respect to both corners tonight',
];
