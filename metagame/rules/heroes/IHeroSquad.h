/*
 * Keeps the heroes of the squad in two views: the shown ones, which a lent hero replaces while it
 * stays, and the full list. Lent heroes are added and removed through methods of their own.
 */
#pragma once

#include "base/events/Collection.h"
#include "base/ids/CharacterId.h"

#include <memory>

namespace rooftop {

class IHeroSquadMember;

class IHeroSquad
{
public:
	virtual ~IHeroSquad() = default;

	// Those that are shown: while a hero is lent, that one alone.
	virtual const Collection<std::shared_ptr<IHeroSquadMember>>& Members() const = 0;
	// Not narrowed down to the lent hero, unlike `Members`.
	virtual const std::vector<std::shared_ptr<IHeroSquadMember>>& AllHeroSquadMembers() const = 0;
	virtual bool HasTemporaryCharacter() const = 0;

	virtual void AddMember(CharacterId characterId) = 0;
	virtual void AddTemporaryMember(CharacterId characterId) = 0;
	virtual void RemoveMember(CharacterId characterId) = 0;
	virtual void RemoveAllTemporaryMember() = 0;
	virtual std::shared_ptr<IHeroSquadMember> FindMember(CharacterId characterId) const = 0;
};

} // namespace rooftop
