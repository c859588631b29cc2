/** A pattern that this engine can't compile must not block sign-up; the API validates too. */
export function withValidPattern<Definition extends { regexValidation?: string }>(
  definition: Definition,
): Definition {
  try {
    RegExp(definition.regexValidation ?? '');
    return definition;
  } catch {
    return { ...definition, regexValidation: undefined };
  }
}
