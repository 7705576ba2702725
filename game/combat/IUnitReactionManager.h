#pragma once

#include "base/events/Event.h"
#include "game/combat/UnitReactionData.h"
#include "game/skills/SkillStatus.h"

#include <span>
#include <vector>

namespace rooftop {

// Something that a unit goes through, which takes it over for a while. A unit has one of each kind, used again and again.
class IUnitReaction
{
public:
	virtual ~IUnitReaction() = default;

	virtual SkillStatus Status() const = 0;
	virtual const Event<SkillStatus>& SetState() const = 0;

	// A unit without health dies when this has ended, not before: the reaction, or the one that it leads to, sees to it.
	virtual bool HasDeathValidator() const = 0;

	virtual void Begin(std::shared_ptr<const UnitReactionData> data) = 0;
	virtual void Interrupt() = 0;

	// Lets it come to its end sooner where that can be: who is wrapped in web breaks out.
	virtual void TryFinish() {}
};

// The reactions of a unit, and those that wait for their turn. An interrupted one takes them along.
class IUnitReactionManager
{
public:
	virtual ~IUnitReactionManager() = default;

	virtual const Event<IUnitReaction&, SkillStatus>& ReactionSwitchState() const = 0;

	virtual bool HasActive() const = 0;
	virtual std::vector<IUnitReaction*> ActiveReactions() const = 0;
	virtual std::vector<IUnitReaction*> StoredSequence() const = 0;

	// Plays these one after another instead of those that wait. The first begins inside the call; what runs by then goes
	// on beside it. One of the same kind is interrupted instead, and takes along what waits behind the first.
	virtual void TryStart(std::span<const Owned<UnitReactionData>> sequence) = 0;
	void TryStart(Owned<UnitReactionData> reaction) { TryStart(std::span<const Owned<UnitReactionData>>(&reaction, 1)); }

	// The unit stops, too.
	virtual void InterruptAll() = 0;

	// The one that plays this kind of data.
	template<class Data>
	IUnitReaction& GetReaction() { return GetReaction(RecordOf<Data>::Info); }
	virtual IUnitReaction& GetReaction(const Description& data) = 0;
};

} // namespace rooftop
