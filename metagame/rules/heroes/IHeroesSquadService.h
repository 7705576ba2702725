/*
 * Declares how play code changes the squad, picks the hero in action and feeds health and skill
 * energy to the members. The `Try` methods answer with a response instead of a plain yes or no, so
 * a caller can tell why a change was refused.
 */
#pragma once

#include "base/events/Collection.h"
#include "base/ids/CharacterId.h"
#include "base/records/List.h"
#include "metagame/rules/heroes/SquadResponses.h"

#include <memory>
#include <string>

namespace rooftop {

class IHeroSquadMember;

// The heroes between whom the player switches during play.
class IHeroesSquadService
{
public:
	virtual ~IHeroesSquadService() = default;

	virtual bool IsInitialized() const = 0;

	// Families of skills that switching interrupts.
	virtual const List<std::string>& AvailableToInterruptFamilies() const = 0;

	virtual const Collection<std::shared_ptr<IHeroSquadMember>>& Members() const = 0;
	virtual bool HasSelectedMember() const = 0;
	// The result is a reference and can't say "nobody", so ask `HasSelectedMember` first.
	virtual IHeroSquadMember& SelectedMember() const = 0;
	virtual CharacterId PreviousCharacterId() const = 0;
	virtual bool HasTemporaryCharacter() const = 0;
	// Carries the id of a hero; `PreviousCharacterId` tells which one was played before.
	virtual const Event<CharacterId>& CharacterSelected() const = 0;

	virtual UpdateSquadResponse TryAddMember(CharacterId characterId) = 0;
	virtual UpdateSquadResponse TryAddTemporaryMember(CharacterId characterId) = 0;
	virtual UpdateSquadResponse TryRemoveMember(CharacterId characterId) = 0;
	virtual SelectSquadHeroResponse TrySelectMember(CharacterId characterId) = 0;
	virtual SelectSquadHeroResponse TrySelectFirstAliveMember() = 0;

	virtual void RestoreMemberHealth(CharacterId characterId) = 0;
	virtual void RestoreSquadHealth() = 0;
	virtual void ReceiveSkillEnergy(int amount) = 0; // the others get a share of what the selected member gets
	virtual void SetSelectedMemberHealth(float amount) = 0;
	virtual void SpendSkillEnergy(int amount) = 0;
	virtual void RemoveAllTemporary() = 0;
};

} // namespace rooftop
