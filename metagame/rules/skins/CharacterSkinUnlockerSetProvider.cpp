/*
 * Builds a CharacterSkinUnlockerSet on each call, around the unlocker record of the game state
 * that the storage holds at that moment.
 */
#include "metagame/rules/skins/CharacterSkinUnlockerSetProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/state/GameState.h"

namespace rooftop {

CharacterSkinUnlockerSet CharacterSkinUnlockerSetProvider::Get() const
{
	return CharacterSkinUnlockerSet(_storage.Get().CharacterSkinUnlockerSet.Share(), _goals, _skins, _cache);
}

} // namespace rooftop
