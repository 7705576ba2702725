/*
 * Wraps the skin state of the current game state in a new CharacterSkinSet at each call.
 */
#include "metagame/rules/skins/CharacterSkinSetProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/state/GameState.h"

namespace rooftop {

CharacterSkinSet CharacterSkinSetProvider::Get() const
{
	return CharacterSkinSet(_storage.Get().SkinSet.Share(), _heroes, _skins);
}

} // namespace rooftop
