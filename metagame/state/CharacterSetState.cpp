/*
 * Names the fields by which the hero set and each hero's health are described.
 */
#include "metagame/state/CharacterSetState.h"

namespace rooftop {

DESCRIBE(CharacterHealthState, Id, HealthNormalized)
DESCRIBE(CharacterSetState, SelectedCharacter, PreviousSelectedCharacter, CharacterHealthSet, Characters,
	TemporaryCharacters)

} // namespace rooftop
