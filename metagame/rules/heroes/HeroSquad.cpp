/*
 * Keeps the saved squad and the live members in step. The shown members are what others watch; a
 * second list also holds those hidden while a hero is lent. Lending changes only the live lists,
 * so rebuilding them from the saved state is enough to end it.
 */
#include "metagame/rules/heroes/HeroSquad.h"

#include "metagame/config/Lookup.h"
#include "metagame/rules/heroes/HeroSquadMember.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/state/HeroSquadState.h"

namespace rooftop {

HeroSquad::HeroSquad(std::shared_ptr<HeroSquadState> state, const ICharacterService& heroes,
	const ISkillSetProvider& skillSet, const ICharacterSkillConfiguration& skills)
	: _state(std::move(state)), _heroes(heroes), _skillSet(skillSet), _skills(skills)
{
	InitializeMembers();
}

void HeroSquad::Follow(std::shared_ptr<HeroSquadState> state)
{
	_state = std::move(state);
	_hasTemporaryCharacter = false;
	InitializeMembers();
}

std::shared_ptr<IHeroSquadMember> HeroSquad::FindMember(CharacterId characterId) const
{
	for (const std::shared_ptr<IHeroSquadMember>& member : _members)
		if (member->CharacterId() == characterId)
			return member;
	return nullptr;
}

void HeroSquad::AddMember(CharacterId characterId)
{
	// A saved hero may lack a live member, for example if he couldn't be selected when the squad
	// was read. The check avoids a second record, and he is shown all the same.
	if (!FindFirst(_state->Members, &HeroSquadMemberState::CharacterId, characterId))
		_state->Members.Add(Make<HeroSquadMemberState>(characterId));
	if (!_hasTemporaryCharacter)
		Show(characterId);
}

void HeroSquad::RemoveMember(CharacterId characterId)
{
	std::shared_ptr<IHeroSquadMember> member = FindMember(characterId);
	if (!member)
		return;
	_state->Members.RemoveAll(
		[&](const Owned<HeroSquadMemberState>& saved) { return saved->CharacterId == characterId; });
	_members.Remove(member);
}

void HeroSquad::AddTemporaryMember(CharacterId characterId)
{
	// Must run before HideAll, since FindMember searches only the shown members. Reusing the found
	// member keeps his health and energy.
	std::shared_ptr<IHeroSquadMember> member = FindMember(characterId);
	_hasTemporaryCharacter = true;
	HideAll();
	if (member)
		_members.Add(member);
	else
		Show(characterId);
}

void HeroSquad::RemoveAllTemporaryMember()
{
	// Clears the flag and tests its old value, so without a lent hero the members aren't rebuilt
	// and keep their health.
	if (std::exchange(_hasTemporaryCharacter, false))
		InitializeMembers();
}

void HeroSquad::InitializeMembers()
{
	HideAll();
	_allMembers.clear();
	for (const HeroSquadMemberState& member : Records(_state->Members))
		if (_heroes.CanSelect(member.CharacterId))
			Show(member.CharacterId);
}

void HeroSquad::Show(CharacterId characterId)
{
	auto member = std::make_shared<HeroSquadMember>(characterId, _heroes, _skillSet, _skills);
	_allMembers.push_back(member);
	_members.Add(member);
}

void HeroSquad::HideAll()
{
	while (!_members.IsEmpty())
		_members.RemoveAt(0);
}

} // namespace rooftop
