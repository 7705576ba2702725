/*
 * Declares the page of skill cheats, which changes both the saved skills and the moves of the unit
 * in the scene.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/SkillId.h"

#include <vector>

namespace rooftop {

class ICharacterSkillConfiguration;
class ICheatService;
class IConfigProviderService;
class IGameStateStorage;
class IPlayerProvider;
class ISkillProvider;
// A declaration is enough here, since the type only appears as the result of a method that is
// defined elsewhere.
struct CharacterId;

// The skills of the selected hero.
class CharacterSkillsCheatOptions final : public ICheatOptions
{
public:
	CharacterSkillsCheatOptions(IGameStateStorage& storage, ICheatService& cheats,
		const ICharacterSkillConfiguration& skills, const ISkillProvider& obtained, const IPlayerProvider& players,
		const IConfigProviderService& configs)
		: _storage(storage), _cheats(cheats), _skills(skills), _obtained(obtained), _players(players), _configs(configs) {}

	void ListOptions(DebugOptions& options) override;

private:
	CharacterId SelectedHero() const;
	// Does nothing without a player in the scene, or when his unit has no decoder.
	void RemoveMoves(const std::vector<SkillId>& skills) const;
	void TakeFromPlayer(const std::vector<SkillId>& skills);

	IGameStateStorage& _storage;
	ICheatService& _cheats;
	const ICharacterSkillConfiguration& _skills;
	// Tells which skills are left after a lock, so that their moves can be given back.
	const ISkillProvider& _obtained;
	const IPlayerProvider& _players;
	const IConfigProviderService& _configs;
	SkillId _skill; // none until one is picked
};

} // namespace rooftop
