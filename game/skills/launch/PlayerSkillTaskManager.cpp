/*
 * Turns button events into skill starts for one unit. HandleEvent offers an event to the running
 * skill first, then tries to queue a follower or to replace the running one, and starts a skill
 * afresh when nothing stands in the way. The queue holds one skill, _nextSkill, and HandleStatus
 * starts it when the followed skill succeeds. The various starts go through StartSkill, which
 * empties the queue, follows the new skill and reports the result.
 */
#include "game/skills/launch/PlayerSkillTaskManager.h"

#include "base/events/SignalBus.h"
#include "engine/assets/LiveAssets.h"
#include "game/movement/ButtonState.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSignals.h"

#include <algorithm>

namespace rooftop {

PlayerSkillTaskManager::PlayerSkillTaskManager(
	IUnit& unit, IActiveSkillsManager& skills, std::shared_ptr<const ActiveSkillsUsageSequence> usage)
	: _unit(unit), _skills(skills), _usage(std::move(usage))
{
	// Stands in for a missing configuration, so the other methods needn't test for null; it has no
	// families, so no button starts anything.
	static const auto noButtons = std::make_shared<const ActiveSkillsUsageSequence>();
	if (!_usage)
		_usage = noButtons;
}

void PlayerSkillTaskManager::HandleEvent(std::string_view family, ButtonState button, float duration)
{
	if (button == ButtonState::None || !_unit.State().CanUseSkills() || IsDead(_unit))
		return;
	IActiveSkill* running = _skills.RunningSkill();
	// While a skill is queued, further events are dropped, except that a release still reaches the
	// running skill.
	if (_nextSkill)
	{
		if (running && button == ButtonState::Release) // or one that is held would never end
			TryContinue(*running, family, button);
		return;
	}
	const SkillParameters parameters{.HoldDuration = duration};
	if (running)
	{
		if (!running->CanBeInterrupted())
		{
			// The order matters: the running skill gets the event first, waiting for its end comes
			// next, and cutting it short is the last resort. The first that returns true ends the
			// chain.
			TryContinue(*running, family, button) || TryQueue(*running, family, button)
				|| TryReplace(*running, family, button, parameters);
			return;
		}
		// This comes before CanStart, so the running skill is interrupted even if nothing starts
		// after it.
		running->Interrupt();
	}
	if (CanStart(family))
		TryStart(family, button, parameters);
}

bool PlayerSkillTaskManager::CanStart(std::string_view family) const
{
	// A family setting may permit a start that the unit in general refuses; one such setting is
	// enough.
	return _unit.CanUseSkill()
		|| std::ranges::any_of(_unit.Settings().SkillFamilyAvailabilitySet,
			[&](const SkillFamilyAvailabilitySettings& settings) { return settings.CanLaunch(_unit, family); });
}

bool PlayerSkillTaskManager::TryContinue(IActiveSkill& running, std::string_view family, ButtonState button)
{
	if (running.Family() != family || !running.TryContinue(button))
		return false;
	// Continuing is announced like a launch, although no new skill starts.
	_unit.Events().Tell(ActiveSkillLaunchedSignal{running, SkillLaunchStatus::Success});
	return true;
}

bool PlayerSkillTaskManager::TryQueue(IActiveSkill& running, std::string_view family, ButtonState button)
{
	// Availability is checked now with this button, and once more in StartSkill when the turn
	// comes.
	_nextSkill = FindAvailable(_usage->GetNextSkillsInSequence(running.Key()).Items(), family, button);
	if (!_nextSkill)
		return false;
	Follow(running); // somebody else may have started it
	return true;
}

// The old one ends inside the new one's start, and nobody follows its end.
bool PlayerSkillTaskManager::TryReplace(
	IActiveSkill& running, std::string_view family, ButtonState button, const SkillParameters& parameters)
{
	IActiveSkill* next = FindAvailable(_usage->GetSkillsForInterruption(running.Key()).Items(), family, button);
	if (!next)
		return false;
	// The local isn't read again, but it keeps the subscription until the function returns, past
	// the new skill's start.
	const Subscription end = GiveWay(running, *next);
	StartSkill(*next, button, parameters);
	running.Interrupt();
	return true;
}

void PlayerSkillTaskManager::TryStart(std::string_view family, ButtonState button, const SkillParameters& parameters)
{
	SkillUsageSequence* sequence = Live(_usage).FindSequence(family);
	if (!sequence)
		return;
	for (const auto& model : sequence->GetSequence())
		if (IActiveSkill& skill = _skills.Get(*model); skill.IsAvailable(family, button))
		{
			// Only the first available skill gets a try: if it fails, the others aren't asked, and
			// the turns stay as they were.
			if (StartSkill(skill, button, parameters) == SkillLaunchStatus::Success)
				sequence->SkillExecuted(*model);
			return;
		}
}

IActiveSkill* PlayerSkillTaskManager::GetPreparedSkill(std::string_view family)
{
	SkillUsageSequence* sequence = Live(_usage).FindSequence(family);
	// Nothing starts here and no turn passes, though the first call may shuffle the groups.
	return sequence ? FindAvailable(sequence->GetSequence(), family, ButtonState::None) : nullptr;
}

IActiveSkill* PlayerSkillTaskManager::FindAvailable(Models models, std::string_view family, ButtonState button) const
{
	for (const auto& model : models)
		if (IActiveSkill& skill = _skills.Get(*model); skill.IsAvailable(family, button))
			return &skill;
	return nullptr;
}

SkillLaunchStatus PlayerSkillTaskManager::StartSkill(
	IActiveSkill& skill, ButtonState button, const SkillParameters& parameters)
{
	// Emptied before the use, so that a skill which ends inside it doesn't start an old follower.
	_nextSkill = {};
	SkillLaunchStatus result = SkillLaunchStatus::Error;
	// This question also makes an OrderedSkillGroupSkill choose its member just before Use needs
	// it.
	if (skill.IsAvailable(skill.Family(), button))
	{
		Follow(skill); // it may end inside its use
		skill.Use(button, parameters);
		// A skill that is still running counts as a success; one that failed inside its use, or
		// wasn't available, is reported as an error.
		if (skill.Status() != SkillStatus::Failed)
			result = SkillLaunchStatus::Success;
	}
	_unit.Events().Tell(ActiveSkillLaunchedSignal{skill, result});
	return result;
}

void PlayerSkillTaskManager::Follow(IActiveSkill& skill)
{
	// The assignment replaces the earlier subscription, so one skill at a time is followed.
	_followed = skill.OnSetStatus().Subscribe([this](SkillStatus status) { HandleStatus(status); });
}

// The next skill starts inside the end of the one before.
void PlayerSkillTaskManager::HandleStatus(SkillStatus status)
{
	if (status != SkillStatus::Success && status != SkillStatus::Failed)
		return;
	// This must come before the branches below: they may follow another skill, and ending
	// afterwards would cut off that new subscription.
	_followed.End();
	// A failure drops the queue. After a success the queued skill still waits if another is
	// running: with B queued behind A, and C running when A ends, C is followed and B starts after
	// it. The queue is emptied as B is taken, and B gets no button or hold duration, since its
	// event is long over.
	if (status == SkillStatus::Failed)
		_nextSkill = {};
	else if (IActiveSkill* running = _skills.RunningSkill())
		Follow(*running);
	else if (const Ref<IActiveSkill> next = std::exchange(_nextSkill, {}))
		StartSkill(*next, ButtonState::None, {});
}

} // namespace rooftop
