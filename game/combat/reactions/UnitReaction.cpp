/*
 * Runs the life of a reaction: `Begin` stores the data and starts `Run`, and `End` stops the
 * flows, takes back the changes and tells the listeners. Listeners may begin or end the same
 * reaction while they are told, so the state is checked again around those calls.
 */
#include "game/combat/reactions/UnitReaction.h"

#include "base/Log.h"
#include "game/combat/ICombatManager.h"
#include "game/core/UntilItEnds.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"

namespace rooftop {

// The cast throws if the unit isn't `Referable`, as the flows need something to end with.
UnitReaction::UnitReaction(IUnit& unit) : _unit(unit), _flows(dynamic_cast<const Referable&>(unit)) {}

void UnitReaction::Begin(std::shared_ptr<const UnitReactionData> data)
{
	if (!data)
		return;
	Interrupt();
	_flows.Stop(); // a reaction whose process was hidden may still be running
	_changes.TakeBack();
	_data = data;
	_status = SkillStatus::Running;
	_setState.Tell(_status);
	if (_data != data || _status != SkillStatus::Running) // whoever heard of it ended it
		return;
	_changes.Apply(_unit, data->TemporaryAttributes.Items());
	const std::string_view name = KindName(*data);
	_flows.Start(UntilItEnds(Run(), name, [this, data](bool isDone) { // `Run` reads the data to its end
		End(isDone ? SkillStatus::Success : SkillStatus::Failed);
	}));
}

void UnitReaction::Interrupt()
{
	if (_status == SkillStatus::Running)
		End(SkillStatus::Failed);
}

void UnitReaction::HideProcess()
{
	// `Run` goes on unseen; `Interrupt` no longer ends it, but its own end still reports a result.
	if (std::exchange(_status, SkillStatus::Inactive) != SkillStatus::Inactive)
		_setState.Tell(_status);
}

void UnitReaction::End(SkillStatus status)
{
	// Set first, so that `CleanUp` can tell success from failure.
	_status = status;
	_flows.Stop();
	try
	{
		if (status == SkillStatus::Failed)
			ResetSkinLookDirection(_unit);
		_changes.TakeBack();
		CleanUp();
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), KindName(*_data));
	}
	if (_status == status) // or else it has begun anew in there
		_setState.Tell(status);
}

void UnitReaction::GoOnWith(Owned<UnitReactionData> next)
{
	_unit.CombatManager().ReactionManager().TryStart(std::move(next));
}

void UnitReaction::Meanwhile(Flow<> steps)
{
	// Steps that finish leave the reaction running; only an error in them ends it.
	_flows.Start(UntilItEnds(std::move(steps), KindName(*_data), [this](bool isDone) {
		if (!isDone)
			Interrupt();
	}));
}

} // namespace rooftop
