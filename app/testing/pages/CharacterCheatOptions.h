#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/CharacterId.h"
#include "game/units/ISkillEnergyCheatOptions.h"

namespace rooftop {

class ICharacterConfiguration;
class ICheatService;
class IGameStateStorage;

class CharacterCheatOptions final : public ICheatOptions, public ISkillEnergyCheatOptions
{
public:
	CharacterCheatOptions(IGameStateStorage& storage, ICheatService& cheats, const ICharacterConfiguration& heroes)
		: _storage(storage), _cheats(cheats), _heroes(heroes) {}

	void ListOptions(DebugOptions& options) override;

	bool UnlimitedSkillEnergy() const override { return _unlimitedSkillEnergy; }

private:
	void UnlockAllCharacters();
	void UnlockCharacter();
	void UnlockCharactersAndSkills();

	IGameStateStorage& _storage;
	ICheatService& _cheats;
	const ICharacterConfiguration& _heroes;
	bool _unlimitedSkillEnergy = false;
	CharacterId _hero; // none until one is picked
};

} // namespace rooftop
