#pragma once

#include "base/events/Event.h"
#include "game/combat/UnitReactionData.h"
#include "game/skills/SkillStatus.h"

#include <span>
#include <vector>

namespace rooftop {

// Something that happens to a unit and takes it over for a while, such as a fall. Each unit has one of each kind and reuses it.
class IUnitReaction
{
public:
	virtual ~IUnitReaction() = default;

	virtual SkillStatus Status() const = 0;
	virtual const Event<SkillStatus>& SetState() const = 0;

	// True if the reaction takes care of a death: a unit without health only dies at the end of it, or of the one that follows.
	virtual bool HasDeathValidator() const = 0;

	virtual void Begin(std::shared_ptr<const UnitReactionData> data) = 0;
	virtual void Interrupt() = 0;
	virtual void HideProcess() = 0; // sets the status to `Inactive`, while the reaction itself goes on

	// Ends the reaction early if it can be: a unit wrapped in web breaks out.
	virtual void TryFinish() {}
};

// The reactions of a unit, and those that wait for their turn. An interrupted reaction drops those that wait.
class IUnitReactionManager
{
public:
	virtual ~IUnitReactionManager() = default;

	virtual const Event<IUnitReaction&, SkillStatus>& ReactionSwitchState() const = 0;

	virtual bool HasActive() const = 0;
	virtual std::vector<IUnitReaction*> ActiveReactions() const = 0;
	virtual std::vector<IUnitReaction*> StoredSequence() const = 0;

	// Plays these reactions one after another, instead of those that wait. The first begins at once, beside what runs. If one
	// of the same kind runs, that is interrupted instead, and the rest of the sequence is dropped.
	virtual void TryStart(std::span<const Owned<UnitReactionData>> sequence) = 0;
	void TryStart(Owned<UnitReactionData> reaction) { TryStart(std::span<const Owned<UnitReactionData>>(&reaction, 1)); }

	// Interrupts all reactions, and stops the unit.
	virtual void InterruptAll() = 0;

	// The unit's reaction that plays this kind of data.
	template<class Data>
	IUnitReaction& GetReaction() { return GetReaction(RecordOf<Data>::Info); }
	virtual IUnitReaction& GetReaction(const Description& data) = 0;
};

} // namespace rooftop
