/*
 * Runs a combo of blows that goes on while the player taps, after an optional dash or run to the
 * target. OnUse draws a combo into a fresh ComboState, SkillSequence closes the distance, and
 * PlayBlows repeats PlayBlow until the state or the player ends it. PlayBlow prepares two damages
 * before its clip starts, and the hit event sends them: one to the target, the other to those
 * around. Before the last blow a finisher may take over, which ends this skill and blocks it until
 * the finisher is done.
 */
#include "game/skills/melee/ComboAttackSkill.h"

#include "base/AssertUtils.h"
#include "base/random/RandomUtility.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/TryTo.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ComboAttackSkillModel, ActiveSkillModel, AutoRunToTarget, MeleeAttackDistance, ComboConfigs, DashConfigs,
	DashRunCondition, FinisherSkillModels)
MAKES(ComboAttackSkillModel, ComboAttackSkill)

void ComboAttackSkillModel::Check() const
{
	// OnUse draws from ComboConfigs without testing for an empty list, so it relies on this check.
	AssertUtils::IsValidArg(!ComboConfigs.IsEmpty(), "ComboConfigs", "A combo needs at least one of its ComboConfigs.");
	for (const ComboModel& combo : ComboConfigs)
		AssertUtils::IsValidArg(!combo.Attacks.IsEmpty(), "ComboConfigs", "A combo needs Attacks.");
}

ComboAttackSkill::ComboAttackSkill(IUnit& unit, const ComboAttackSkillModel& model, const IConfigProviderService& configs,
	const IInputManager& inputManager)
	: AbstractActiveSkill(unit, model, configs), _model(model), _inputManager(inputManager),
	  _dashTargets(MakeScanner(model.DashRunCondition, configs.Need<TargetsSearchConfig>())) {}

// --- How far the combo is

bool ComboAttackSkill::ComboState::CanAttackTarget() const
{
	// Without a target the blows may go on into the air; a dead target allows only the requested
	// final attack.
	return !ClosestTarget || !IsDead(*ClosestTarget) || IsFinalAttackRequested;
}

void ComboAttackSkill::ComboState::PrepareNextAttack(const IUnit& attacker)
{
	const bool isTargetDead = ClosestTarget && IsDead(*ClosestTarget);
	if (IsFinalAttackRequested)
		CurrentAttack = TotalAttacks;
	else if (isTargetDead && !IsLastAttack())
	{
		// Shortens the combo so that the chosen attack is its last. If a kill at index 0 of four
		// attacks leads to index 2, TotalAttacks becomes 3 and IsLastAttack holds at once. If the
		// attacker has a blocking attribute, nothing is requested, and CanAttackTarget then ends
		// the combo because the target is dead.
		CurrentAttack = Combo->FinalAttackAfter(CurrentAttack);
		TotalAttacks = CurrentAttack + 1;
		IsFinalAttackRequested = !attacker.State().Attributes().HasAny(Combo->FinalAttackBlockerAttributes);
	}
	else
		++CurrentAttack;
}

// --- What the player wants

bool ComboAttackSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return !_finisher && AbstractActiveSkill::IsAvailable(family, button);
}

bool ComboAttackSkill::TryContinue(ButtonState button)
{
	// Every button is remembered for RunToTarget, which looks for a Press, whereas only a Tap asks
	// for the next blow. Several taps during one blow still ask for just one more.
	_lastButton = button;
	const bool canFinish = !_model.FinisherSkillModels.IsEmpty() && !FoundTargets().empty();
	if (button == ButtonState::Tap && (!_state.IsComboFinished() || canFinish))
		_continueAttack = true;
	return false;
}

bool ComboAttackSkill::IsStickAtRest() const { return Vector2Utility::IsZero(_inputManager.Input().Value()); }

// --- Getting there

void ComboAttackSkill::OnUse(ButtonState)
{
	const ComboModel& combo = RandomUtility::GetRandom(_model.ComboConfigs);
	// Assigning a whole new state also clears the target, the final attack request and the index
	// left from the last use.
	_state = {.Combo = &combo, .TotalAttacks = combo.Attacks.Count()};
	_continueAttack = false;
	_changes.Apply(Unit(), UnitAttribute::UsingBaseAttack);
	StartSkillSequence(); // the camera doesn't follow the blows, so it isn't told of a target
}

Flow<> ComboAttackSkill::SkillSequence()
{
	if (IUnit* target = FoundTarget())
	{
		_state.ClosestTarget = *target;
		co_await Play<TurnToTarget>(target);
		const bool isFar = DistanceBetweenColliders(Unit(), *target) > _model.MeleeAttackDistance;
		if (isFar && CanDash())
		{
			// The dash carries its own damage, and no blows follow it on this path.
			co_await DashToTarget();
			co_return;
		}
		if (isFar && _model.AutoRunToTarget && IsStickAtRest())
		{
			// The answer is false after a run that ended in a dash, so in that case the blows
			// below still follow.
			const bool isSteeredAway = co_await RunToTarget();
			if (isSteeredAway)
				co_return;
		}
		else if (isFar)
			_state.ClosestTarget = {};
	}
	co_await PlayBlows();
}

bool ComboAttackSkill::CanDash()
{
	// The scanner gets a list of this one enemy, so the dash condition is tested on him and cannot
	// pick somebody else.
	return !_model.DashConfigs.IsEmpty() && _state.ClosestTarget
		&& !_dashTargets->GetTargets(Unit(), {&_state.ClosestTarget, 1}).empty();
}

Flow<> ComboAttackSkill::DashToTarget()
{
	if (!_state.ClosestTarget)
		co_return;
	const DashConfig& dash = RandomUtility::GetRandom(_model.DashConfigs);
	// Goes through this class's own ConstructDamage, so the dash is marked as a BaseAttack too.
	const std::shared_ptr<const DamageObject> damage = ConstructDamage(dash.Damage);
	co_await Play<DashToUnitWithDamageState>(dash, damage, *_state.ClosestTarget);
}

// Runs until the player steers, which makes the answer true, or until he presses again where a dash is possible.
Flow<bool> ComboAttackSkill::RunToTarget()
{
	constexpr float Touching = 0.2f; // metres between the two bodies
	UnitChanges running;
	running.Apply(Unit(), UnitAttribute::ForceMoving);
	// Forgets earlier buttons, so that only a press made during the run can ask for a dash.
	_lastButton = ButtonState::None;
	bool isDashWanted = false, isSteered = false;
	while (_state.ClosestTarget && DistanceBetweenColliders(Unit(), *_state.ClosestTarget) >= Touching && !isDashWanted
		&& !isSteered && Unit().State().IsOnGround())
	{
		Unit().Movement().Move(Vector2Utility::ToHorizontalVector2(DirectionTo(Unit(), *_state.ClosestTarget)), true);
		co_await NextFrame();
		isDashWanted = _lastButton == ButtonState::Press && CanDash();
		isSteered = Unit().State().Attributes().Has(UnitAttribute::ControlledByJoystick);
	}
	running.TakeBack();
	Unit().Movement().StopMove();
	if (isDashWanted)
		co_await DashToTarget();
	// If the player presses for a possible dash and steers in the same frame, the dash wins and
	// the answer is false.
	co_return isSteered && !isDashWanted;
}

// --- Blows

Flow<> ComboAttackSkill::PlayBlows()
{
	// The first blow needs no tap.
	_continueAttack = true;
	while (!_state.IsComboFinished() && _state.CanAttackTarget() && Unit().State().IsOnGround()
		&& (_continueAttack || _state.IsFinalAttackRequested))
	{
		// With three attacks this holds at index 2, and also after a kill has shortened the combo
		// to its final attack.
		if (_state.ClosestTarget && _state.IsLastAttack())
		{
			const std::vector<IActiveSkill*> finishers = FindFinishers();
			if (!finishers.empty())
			{
				UseFinisher(finishers);
				co_return;
			}
		}
		// Cleared before the clip, so that only a tap made during this blow leads to the next.
		_continueAttack = false;
		co_await PlayBlow();
	}
}

Flow<> ComboAttackSkill::PlayBlow()
{
	// Must come before the trigger, because the hit event arrives while the clip is awaited and
	// needs the damage ready.
	PrepareDamage();
	co_await StartTrigger(_mainDamage->AttackTrigger);
	// Runs after the clip, when it is known whether the blow has killed the target.
	_state.PrepareNextAttack(Unit());
	const IUnit* target = _state.ClosestTarget.Get();
	if (target && DistanceBetweenColliders(Unit(), *target) >= 0)
		co_await Play<TurnToTarget>(target);
}

std::shared_ptr<DamageObject> ComboAttackSkill::ConstructDamage(const DamageObject& baseDamage)
{
	auto damage = AbstractActiveSkill::ConstructDamage(baseDamage);
	damage->Add(DamageAttribute::BaseAttack);
	return damage;
}

void ComboAttackSkill::PrepareDamage()
{
	const DamageObject& attack = _state.Combo->Attacks[_state.CurrentAttack];
	const auto main = ConstructDamage(attack);
	if (_state.IsFinalAttackRequested || _state.IsLastAttack())
		main->Add(DamageAttribute::ComboFinished);
	_mainDamage = main;

	// Built separately from the main damage because the marks below are for bystanders only. They
	// get ComboFinished on each blow, the target only on the last or final one.
	const auto side = ConstructDamage(attack);
	side->Add(DamageAttribute::ComboFinished);
	side->Add(DamageAttribute::IgnoreDeathValidationReactions);
	for (const Owned<UnitReactionData>& reaction : side->Reactions)
		if (auto* hit = dynamic_cast<HitReactionData*>(reaction.Get()))
			hit->DisableControlDistance = true;
	_sideDamage = side;
}

void ComboAttackSkill::AnimatorEventsListener(std::string_view event)
{
	// FinalizeSkill empties _mainDamage, so an event that comes after the end deals nothing.
	if (event != AnimatorEventsConfig::CheckForHit || !_mainDamage)
		return;
	const auto main = _mainDamage, side = _sideDamage; // the first blow may end the skill
	const Ref<IUnit> target = _state.ClosestTarget;
	ICombatManager& fight = Unit().CombatManager();
	std::vector<Ref<IUnit>> others = fight.GetPotentialTargets(*main, Unit().Body().Position());
	// The target is taken out here because he gets the main damage below, and would otherwise be
	// hit twice. That blow reaches him even if the search did not return him.
	std::erase(others, target);
	fight.BreakThings(*main, Unit().Body().Position());
	if (!others.empty())
		fight.SendDamage(*side, others);
	if (target)
		fight.SendDamage(*main, {&target, 1});
}

// --- Finishers

std::vector<IActiveSkill*> ComboAttackSkill::FindFinishers()
{
	std::vector<IActiveSkill*> available;
	IActiveSkillsManager& skills = Unit().CombatManager().ActiveSkills();
	for (const auto& model : _model.FinisherSkillModels)
	{
		// A finisher has to be added and given its target before it can say whether it is
		// available; those that are not are taken out again.
		IActiveSkill& finisher = skills.Add(model);
		finisher.SetParameters({.Target = _state.ClosestTarget});
		if (finisher.IsAvailable(ComboAttackSkillModel::FinisherFamily, ButtonState::None))
			available.push_back(&finisher);
		else
			skills.Remove(*model);
	}
	return available;
}

// Ends this skill and starts a finisher. The combo can't begin again before the finisher has ended.
void ComboAttackSkill::UseFinisher(std::span<IActiveSkill* const> finishers)
{
	IActiveSkill& finisher = *finishers[RandomUtility::GetRandom(static_cast<int>(finishers.size()))];
	const auto model = std::ranges::find(_model.FinisherSkillModels, finisher.Key(), [](const auto& known) { return known->Key; });
	const SkillParameters parameters{.Target = _state.ClosestTarget};
	SkillComplete();
	// Set before the finisher starts, since its status may change during Use and ForgetFinisher
	// needs both fields.
	_finisher = finisher;
	_finisherModel = *model;
	_finisherEnd = finisher.OnSetStatus().Subscribe([this](SkillStatus status) {
		if (status != SkillStatus::Running)
			ForgetFinisher();
	});
	TryTo("use a finisher", [&] { finisher.Use(ButtonState::None, parameters); });
	// Covers a finisher that did not get going. The second test matters because the callback may
	// have cleaned up already, and ForgetFinisher would then dereference an empty model.
	if (finisher.Status() != SkillStatus::Running && _finisher)
		ForgetFinisher();
}

void ComboAttackSkill::ForgetFinisher()
{
	_finisher = {};
	// Ends before the removal, so that a status change caused by it cannot lead back here.
	_finisherEnd.End();
	// The exchange empties the field, while the temporary it returns keeps the model alive until
	// Remove is done.
	Unit().CombatManager().ActiveSkills().Remove(*std::exchange(_finisherModel, nullptr));
}

} // namespace rooftop
