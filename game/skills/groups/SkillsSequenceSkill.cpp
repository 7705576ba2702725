/*
 * Runs several skills of one unit in order and gives up at the first that can't start or doesn't
 * complete. The constructor adds the steps to the unit's skills, and SkillSequence later uses them
 * one by one. IsAvailable judges the start alone, so a sequence may begin and still be interrupted
 * halfway.
 */
#include "game/skills/groups/SkillsSequenceSkill.h"

#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "studio/config/IConfigProviderService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(ISkillInSequenceRunCondition)
DESCRIBE(SkillInSequence, Skill, Condition)
DESCRIBE_DERIVED(SkillsSequenceModel, ActiveSkillModel, Sequence)
MAKES(SkillsSequenceModel, SkillsSequenceSkill)

SkillsSequenceSkill::SkillsSequenceSkill(IUnit& unit, const SkillsSequenceModel& model,
	const IConfigProviderService& configs, const ICameraManager& cameras)
	: AbstractActiveSkill(unit, model, configs), _model(model), _cameras(cameras)
{
	for (const SkillInSequence& step : model.Sequence)
		_steps.push_back(unit.CombatManager().ActiveSkills().Add(step.Skill));
}

bool SkillsSequenceSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// An empty sequence is never available. The conditions of later steps count already at the
	// start, but whether those steps are available is asked only when their turn comes.
	return !_steps.empty() && _steps[0] && _steps[0]->IsAvailable(family, button)
		&& std::ranges::all_of(_model.Sequence, [this](const SkillInSequence& step) {
			   return !step.Condition || step.Condition->Check(_cameras.MainCamera(), Unit(), *step.Skill);
		   });
}

bool SkillsSequenceSkill::HaveToSpendSkillEnergy() const
{
	return !_steps.empty() && _steps[0] && _steps[0]->HaveToSpendSkillEnergy();
}

void SkillsSequenceSkill::InitializeParameters(const SkillParameters& parameters)
{
	// The steps share one set of parameters, handed out beforehand because UseUntilComplete is
	// given none.
	for (const Ref<IActiveSkill>& step : _steps)
		step->SetParameters(parameters);
}

Flow<> SkillsSequenceSkill::SkillSequence()
{
	for (const Ref<IActiveSkill>& step : _steps)
	{
		bool isDone = false;
		// Asked anew for each step, without a button, since no button event belongs to it. If the
		// second of three steps refuses, the first has already happened and the third never
		// starts.
		if (step && step->IsAvailable(Family(), ButtonState::None))
			isDone = co_await UseUntilComplete(step);
		if (!isDone)
		{
			Interrupt();
			// Interrupt alone doesn't leave the coroutine; without this the loop would go on to
			// the next step.
			co_return;
		}
	}
}

} // namespace rooftop
