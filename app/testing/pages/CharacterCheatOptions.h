/*
 * Declares the page of hero cheats, which also answers, through ISkillEnergyCheatOptions, whether
 * skill energy is unlimited.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/CharacterId.h"
#include "game/units/ISkillEnergyCheatOptions.h"

namespace rooftop {

class ICharacterConfiguration;
class ICheatService;
class IGameStateStorage;
class IHeroesSquadService;

class CharacterCheatOptions final : public ICheatOptions, public ISkillEnergyCheatOptions
{
public:
	CharacterCheatOptions(IGameStateStorage& storage, ICheatService& cheats, const ICharacterConfiguration& heroes,
		IHeroesSquadService& squad)
		: _storage(storage), _cheats(cheats), _heroes(heroes), _squad(squad) {}

	void ListOptions(DebugOptions& options) override;

	bool UnlimitedSkillEnergy() const override { return _unlimitedSkillEnergy; }

private:
	void UnlockAllCharacters();
	// Expects a picked hero and does nothing more if he is already owned.
	void UnlockCharacter();
	void PlayCharacter();
	void UnlockCharactersAndSkills();

	IGameStateStorage& _storage;
	ICheatService& _cheats;
	const ICharacterConfiguration& _heroes;
	IHeroesSquadService& _squad;
	// The menu edits this flag and UnlimitedSkillEnergy reads it. It isn't written to the game
	// state here, so a new page starts with it off.
	bool _unlimitedSkillEnergy = false;
	CharacterId _hero; // none until one is picked
};

} // namespace rooftop
