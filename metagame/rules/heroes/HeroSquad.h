#pragma once

#include "base/events/Collection.h"
#include "base/ids/CharacterId.h"

#include <memory>

namespace rooftop {

class ICharacterService;
class ICharacterSkillConfiguration;
class IHeroSquadMember;
class ISkillSetProvider;
struct HeroSquadState;

// The saved heroes of the squad, each with the health and the energy of this run.
class HeroSquad
{
public:
	HeroSquad(std::shared_ptr<HeroSquadState> state, const ICharacterService& heroes,
		const ISkillSetProvider& skillSet, const ICharacterSkillConfiguration& skills);

	// Whoever watches the members sees those of another saved game take their places.
	void Follow(std::shared_ptr<HeroSquadState> state);

	// The members that are shown. While a hero is lent, that is only this one.
	const Collection<std::shared_ptr<IHeroSquadMember>>& Members() const { return _members; }
	std::shared_ptr<IHeroSquadMember> FindMember(CharacterId characterId) const;

	// All members that were shown since they were last read from the saved game.
	const std::vector<std::shared_ptr<IHeroSquadMember>>& AllHeroSquadMembers() const { return _allMembers; }

	void AddMember(CharacterId characterId); // while a hero is lent, the new one isn't shown yet
	void RemoveMember(CharacterId characterId);

	bool HasTemporaryCharacter() const { return _hasTemporaryCharacter; }
	void AddTemporaryMember(CharacterId characterId);
	void RemoveAllTemporaryMember(); // the others return with full health and no energy

private:
	void InitializeMembers();
	void Show(CharacterId characterId);
	void HideAll();

	std::shared_ptr<HeroSquadState> _state;
	const ICharacterService& _heroes;
	const ISkillSetProvider& _skillSet;
	const ICharacterSkillConfiguration& _skills;
	Collection<std::shared_ptr<IHeroSquadMember>> _members;
	std::vector<std::shared_ptr<IHeroSquadMember>> _allMembers;
	bool _hasTemporaryCharacter = false;
};

} // namespace rooftop
