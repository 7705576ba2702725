/*
 * Names the fields by which each skin signal is described; a field added to a signal must be
 * listed here too.
 */
#include "metagame/rules/skins/SkinSignals.h"

namespace rooftop {

DESCRIBE(CharacterSkinObtainedSignal, CharacterSkinId, CharacterId)
DESCRIBE(CharacterSkinSelectedSignal, SkinId)
DESCRIBE(CharacterSkinGoalChangedSignal, CharacterSkinIds)
DESCRIBE(CharacterSkinUnlockedSignal, CharacterSkinIds, IsDeferredSkinDisplay)

} // namespace rooftop
