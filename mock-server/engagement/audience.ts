/** The sample fans. What users write is never translated. */
export const nicknames = `
Southpaw_Sam CageSide_Kim Ringrat88 ElbowRoom Marta_MMA TapOutTom NightOwl Jabberwock LowKickLou
Clinchy FifthRound Noor_K GroundGame Haymaker_H TeepTeep OpenGuard Yuki_R CutmanCarl Bellringer
SprawlBrawl Ana_Fights Checkhook RopeADope LiverShot Dev_Z TenEight WalkOut Overhand_O Pivot Kimura_K
`
  .trim()
  .split(/\s+/);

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
];
