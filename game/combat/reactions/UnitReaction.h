#pragma once

#include "engine/flow/Flows.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

class IUnit;

// What all reactions share. A kind is a class that tells what happens, and a line in UnitReactionsUtility.cpp:
//
//     Flow<> HitReaction::Run()
//     {
//         _changes.Apply(Unit(), UnitAttribute::TakingDamage);
//         co_await Seconds(Unit().Animator().TakeHit(Data<HitReactionData>().HitIndex));
//     }
//
// It is complete when this ends. An error in it is logged and interrupts the reaction.
class UnitReaction : public IUnitReaction
{
public:
	explicit UnitReaction(IUnit& unit);

	SkillStatus Status() const final { return _status; }
	const Event<SkillStatus>& SetState() const final { return _setState; }
	bool HasDeathValidator() const override { return false; }

	void Begin(std::shared_ptr<const UnitReactionData> data) final;
	void Interrupt() final;
	void HideProcess() final;

protected:
	virtual Flow<> Run() = 0;

	// However it ended, for what `_changes` can't take back.
	virtual void CleanUp() {}

	IUnit& Unit() const { return _unit; }

	// What it was begun with last.
	template<class Kind>
	const Kind& Data() const { return static_cast<const Kind&>(*_data); }
	bool WasBegun() const { return _data != nullptr; }

	// What comes next, as the last thing that this one does: it may take over what this one changed.
	void GoOnWith(Owned<UnitReactionData> next);

	// Goes on beside `Run` and ends with it, such as falling.
	void Meanwhile(Flow<> steps);

	// What is changed for as long as it lasts.
	UnitChanges _changes;

private:
	void End(SkillStatus status);

	IUnit& _unit;
	std::shared_ptr<const UnitReactionData> _data;
	SkillStatus _status = SkillStatus::Inactive;
	Event<SkillStatus> _setState;
	Flows _flows; // end as soon as the unit is gone
};

} // namespace rooftop
