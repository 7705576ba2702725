/*
 * Unlocks and locks hero skins through the cheat service, one picked skin at a time or all at
 * once.
 */
#include "app/testing/pages/CharacterSkinsCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

// Has to match the group and the label of the choice below, which it points to.
static constexpr std::string_view SkinOption = "Character Skins/Select Skin";

void CharacterSkinsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Character Skins", 6);
	// Collects the ids anew on each call, for the hero who is selected at that moment. A hero
	// without skins gives an empty list.
	options.Choice("Select Skin", _skin, [this] {
		std::vector<CharacterSkinId> ids;
		for (const Owned<CharacterSkinConfig>& skin :
			_heroes.GetAllSkins(_storage.Get().CharacterSet->SelectedCharacter))
			ids.push_back(skin->Id);
		return ids;
	});
	options.Action("Unlock", [this] {
		NeedChoice(!_skin.IsMissing(), SkinOption);
		_cheats.UnlockCharacterSkin(_skin);
	});
	options.Action("Lock", [this] {
		NeedChoice(!_skin.IsMissing(), SkinOption);
		_cheats.LockCharacterSkin(_skin);
	});
	// Gets no hero, so unlike the list above it isn't tied to the selected one.
	options.Action("Unlock All", [this] { _cheats.UnlockAllCharacterSkins(); });
	options.Action("Lock All", [this] { _cheats.LockAllCharacterSkins(); });
}

} // namespace rooftop
