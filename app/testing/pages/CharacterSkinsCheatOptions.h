#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/CharacterSkinId.h"

namespace rooftop {

class ICharacterConfiguration;
class ICheatService;
class IGameStateStorage;

// The skins of the selected hero.
class CharacterSkinsCheatOptions final : public ICheatOptions
{
public:
	CharacterSkinsCheatOptions(IGameStateStorage& storage, ICheatService& cheats, const ICharacterConfiguration& heroes)
		: _storage(storage), _cheats(cheats), _heroes(heroes) {}

	void ListOptions(DebugOptions& options) override;

private:
	IGameStateStorage& _storage;
	ICheatService& _cheats;
	const ICharacterConfiguration& _heroes;
	CharacterSkinId _skin; // none until one is picked
};

} // namespace rooftop
