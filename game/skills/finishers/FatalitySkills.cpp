/*
 * Lets a unit start one of several finishers through a single skill. In both classes IsAvailable
 * picks a finisher and remembers it, and OnUse copies that choice, so IsAvailable has to be asked
 * before each use. FatalitySkill waits inside its sequence until the finisher is complete, then
 * passes the turn on; FatalityLauncher ends after a frame and starts its finisher from
 * OnSkillComplete.
 */
#include "game/skills/finishers/FatalitySkills.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTarget.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "studio/ListUtility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(FatalitySkillModel, ActiveSkillModel, FatalityList)
MAKES(FatalitySkillModel, FatalitySkill)
DESCRIBE_DERIVED(FatalityLauncherModel, ActiveSkillModel, Fatality)
MAKES(FatalityLauncherModel, FatalityLauncher)

static bool CostEnergy(const List<std::shared_ptr<const ActiveSkillModel>>& finishers)
{
	// One finisher that costs energy is enough, even if the one picked later is free. Empty
	// entries are skipped.
	return std::ranges::any_of(finishers, [](const auto& finisher) { return finisher && finisher->HaveToSpendSkillEnergy; });
}

static IActiveSkill* FindAvailable(const IUnit& unit, const ActiveSkillModel* finisher, std::string_view family, ButtonState button)
{
	IActiveSkill* skill = finisher ? &unit.CombatManager().ActiveSkills().Get(*finisher) : nullptr;
	return skill && skill->IsAvailable(family, button) ? skill : nullptr;
}

// --- One after another

FatalitySkill::FatalitySkill(IUnit& unit, const FatalitySkillModel& model, const IConfigProviderService& configs)
	: AbstractActiveSkill(unit, model, configs), _model(model),
	  _shuffledSkills(model.FatalityList.begin(), model.FatalityList.end())
{
	// Shuffled once, here; afterwards only _skillIndex moves through the order.
	ListUtility::Shuffle(_shuffledSkills);
}

bool FatalitySkill::HaveToSpendSkillEnergy() const { return CostEnergy(_model.FatalityList); }

// Asking moves the turn past finishers that aren't available. With three of them, the turn at 2
// and only 1 available, it tries 2, 0 and 1 and stays at 1. If none is available, the full round
// brings the index back to where it was. An empty list skips the loop, so SelectNextSkill never
// divides by zero.
bool FatalitySkill::IsAvailable(std::string_view family, ButtonState button)
{
	_selected = {};
	for (std::size_t tried = 0; tried < _shuffledSkills.size() && !_selected; ++tried)
		if (IActiveSkill* skill = FindAvailable(Unit(), _shuffledSkills[_skillIndex].get(), family, button))
			_selected = *skill;
		else
			SelectNextSkill();
	return static_cast<bool>(_selected);
}

void FatalitySkill::OnUse(ButtonState)
{
	if (!_selected) // started without asking `IsAvailable` first
		return Interrupt();
	_running = _selected; // kept, since `IsAvailable` may be asked again meanwhile
	TryInitTarget(nullptr);
	_changes.Apply(Unit(), UnitAttribute::Invulnerable);
	_changes.UseLayer(Unit(), LayerName::Skill);
	StartSkillSequence();
}

Flow<> FatalitySkill::SkillSequence()
{
	_running->Use(ButtonState::None, {});
	co_await WaitUntilCompleteSkill(_running);
	// Checked again, since the finisher may be gone after the wait.
	if (_running)
		_running->Reset();
}

void FatalitySkill::FinalizeSkill()
{
	// The turn passes on only if a finisher was taken up; a use that found nothing selected keeps
	// it.
	if (std::exchange(_running, nullptr))
		SelectNextSkill();
}

// --- One that goes on by itself

bool FatalityLauncher::HaveToSpendSkillEnergy() const { return CostEnergy(_model.Fatality); }

bool FatalityLauncher::IsAvailable(std::string_view family, ButtonState button)
{
	_prepared = {};
	// Goes through the whole list without a break, so a later entry replaces an earlier one: if
	// the first and the third are available, the third is prepared.
	for (const auto& finisher : _model.Fatality)
		if (IActiveSkill* skill = FindAvailable(Unit(), finisher.get(), family, button))
			_prepared = *skill;
	return static_cast<bool>(_prepared);
}

void FatalityLauncher::OnUse(ButtonState)
{
	if (!_prepared) // started without asking `IsAvailable` first
		return Interrupt();
	_launched = _prepared; // kept, since `IsAvailable` may be asked again meanwhile
	const ISkillTarget* target = _launched->SkillTarget();
	// Takes over the finisher's target, so that both skills are aimed at the same enemy.
	TryInitTarget(target ? target->Unit() : nullptr);
	StartSkillSequence();
}

Flow<> FatalityLauncher::SkillSequence() { co_await NextFrame(); }

void FatalityLauncher::OnSkillComplete()
{
	if (_launched && !Unit().CombatManager().ActiveSkills().HasRunningSkill()) // unless another skill has begun first
		_launched->Use(ButtonState::None, {});
}

} // namespace rooftop
