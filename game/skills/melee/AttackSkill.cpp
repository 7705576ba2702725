/*
 * Plays a melee combo and deals its damage from animator events. OnUse resets the counters and
 * starts the sequence, which plays a clip and waits, while the events strike and move the counters
 * that the sequence reads to decide whether to go on. A kill before the last attack picks a final
 * attack, which ends the loop and is played after it. The variant for single animations plays one
 * clip and takes the next attack's damage at each hit event.
 */
#include "game/skills/melee/AttackSkill.h"

#include "base/Log.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/LongAttacks.h"
#include "game/combat/Targets.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/AttackThreat.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(AttackSkillModel, ActiveSkillModel, Combo, ContinueFirstAttack, FinalAttackDuration)

std::shared_ptr<IActiveSkill> AttackSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// The team is tested first, so a player's unit gets the attack-by-attack skill even when
	// UseSingleAnimation is set.
	if (unit.Team() == UnitType::Player)
		return services.Create<ActiveAttackSkill>(unit, *this);
	if (Combo.UseSingleAnimation)
		return services.Create<BotSingleComboAttackSkill>(unit, *this);
	return services.Create<BotActiveAttackSkill>(unit, *this);
}

// --- What all of them do

void AttackSkill::OnUse(ButtonState)
{
	_dealtHits = 0;
	TryInitTarget(nullptr);
	// ActiveAttackSkill's loop reads Attacks()[0] before it tests anything, so an empty combo has
	// to be stopped here.
	if (_model.Combo.Attacks.IsEmpty())
	{
		Log::Current().Write(LogType::Error, DescribeMissingAttack());
		Interrupt();
	}
	else
		StartSkillSequence();
}

std::string AttackSkill::DescribeMissingAttack() const
{
	if (Unit().Team() == UnitType::Player)
		return Format("error while use attack index:{0} attacks count:{1}", _dealtHits, _model.Combo.Attacks.Count());
	const IEnemyController* mind = Unit().EnemyController();
	const IUnit* target = mind ? mind->Target() : nullptr;
	const bool isOnGround = target && target->State().IsOnGround();
	return Format("Can't start attack in state, index of attack {0} combo {1} playerOnGround {2} canAttackInAir {3}", _dealtHits,
		Key(), isOnGround, isOnGround);
}

Flow<> AttackSkill::PlayAttack(AnimatorTriggerInfo attack)
{
	// Cleared before the clip starts, because isOver and WaitForHit both read it; a value left
	// from the previous attack would end them at once.
	_isDamageSent = false;
	TryTurnToClosestEnemy(Unit(), AbstractActiveSkill::UsageRange(), false);
	const std::function<bool()> isOver = [this] { return _isDamageSent; };
	const ThreatAnimation animation{.AttackTrigger = std::move(attack)};
	co_await StartThreatAnimation(Unit(), animation, isOver);
}

std::shared_ptr<DamageObject> AttackSkill::Prepare(const DamageObject& hit, bool isLast)
{
	return isLast ? ConstructFinalDamage(hit) : ConstructDamage(hit);
}

std::vector<Ref<IUnit>> AttackSkill::Hit(const DamageObject& hit, bool isLast)
{
	return Unit().CombatManager().TrySendDamage(Prepare(hit, isLast));
}

// --- Attack by attack

bool ActiveAttackSkill::TryContinue(ButtonState button)
{
	// Only notes the wish, which the loop in SkillSequence reads after the current attack. Presses
	// are ignored once a final attack is chosen or the combo is used up.
	if (IsAmong(button, UseTrigger()) && IsAttackPrepared())
		_continueAttack = true;
	return false;
}

void ActiveAttackSkill::OnUse(ButtonState button)
{
	_currentAttack = 0;
	_finalAttack = nullptr;
	if (auto* longAttack = Unit().Body().Transform().FindInChildren<LongAttackController>())
	{
		_longAttack = *longAttack;
		_longHits = longAttack->DamageSending.Subscribe([this](std::span<const Ref<IUnit>> hit) { CheckIsDamageSent(hit); });
	}
	// Comes last because it starts the sequence, which relies on the fields set above.
	AttackSkill::OnUse(button);
}

Flow<> ActiveAttackSkill::SkillSequence()
{
	do
	{
		_continueAttack = ContinuesByItself();
		// Kept aside because a hit during the clip moves _currentAttack on, and the test below is
		// about the attack just played.
		const int attack = _currentAttack;
		co_await PlayAttack(Attacks()[attack].AttackTrigger);
		if (attack == 0 && _model.ContinueFirstAttack)
			_continueAttack = true;
		else
			co_await WaitForHit();
	} while (IsAttackPrepared() && _continueAttack);
	if (_finalAttack)
		co_await FinishOff();
}

// The event that strikes may come a little after the animation's end.
Flow<> ActiveAttackSkill::WaitForHit() const
{
	constexpr float Patience = 0.15f;
	const Clock& clock = FrameLoop::Current().Time();
	// Waits in whole frames: at 0.1 seconds a frame it waits at 0 and 0.1 and stops at 0.2, after
	// two frames.
	for (float time = 0; !_isDamageSent && time <= Patience; time += clock.DeltaTime())
		co_await NextFrame();
}

Flow<> ActiveAttackSkill::FinishOff()
{
	co_await PlayAttack(_finalAttack->AttackTrigger);
	co_await EndAfterKill();
}

Flow<> ActiveAttackSkill::EndAfterKill() const { co_await Seconds(_model.FinalAttackDuration); }

void ActiveAttackSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		StrikeAhead();
	else if (event == AnimatorEventsConfig::CheckForHitStart)
		StartLongAttack();
	else if (event == AnimatorEventsConfig::CheckForHitEnd)
		StopLongAttack();
}

void ActiveAttackSkill::StrikeAhead()
{
	if (_finalAttack)
		CheckIsDamageSent(Hit(*_finalAttack, true));
	else if (IsAttackPrepared() && _dealtHits < Attacks().Count())
	{
		// The count goes up before the comparison: with three attacks, the third event reads index
		// 2, makes the count 3 and so counts as the last.
		const DamageObject& hit = Attacks()[_dealtHits++];
		CheckIsDamageSent(Hit(hit, _dealtHits == Attacks().Count()));
	}
}

void ActiveAttackSkill::CheckIsDamageSent(std::span<const Ref<IUnit>> hitUnits)
{
	_isDamageSent = true;
	if (_finalAttack || !IsRunning())
		return;
	// The deaths are checked before the index moves on, because TargetUnitDead takes
	// _currentAttack for the attack that has just struck.
	CheckIsTargetDead(hitUnits);
	++_currentAttack;
}

void ActiveAttackSkill::TargetUnitDead()
{
	// With three attacks, a kill at index 2 needs no further blow, nor does one by a knock-down. A
	// kill at index 0 otherwise sets _finalAttack, which makes IsAttackPrepared false and leads
	// SkillSequence to FinishOff.
	const bool isFinished = _currentAttack >= Attacks().Count() - 1 || Attacks()[_currentAttack].Has(DamageAttribute::KnockDown);
	if (isFinished)
		RunSkillSequence(EndAfterKill());
	else
		_finalAttack = &Attacks()[_model.Combo.FinalAttackAfter(_currentAttack)];
}

void ActiveAttackSkill::StartLongAttack()
{
	constexpr float Window = 0.3f; // seconds within which nobody is hit twice
	if (_longAttack && IsAttackPrepared())
		_longAttack->StartCheckHit(Prepare(Attacks()[_currentAttack], _currentAttack == Attacks().Count() - 1),
			GetTargetTeams(Unit().Team(), InteractionMode::Opposite), Window);
}

void ActiveAttackSkill::StopLongAttack()
{
	if (_longAttack)
		_longAttack->StopCheckHit();
	// A window that hit nobody has not moved the index, so it moves here; otherwise the loop would
	// play the same attack again.
	if (!_isDamageSent && IsAttackPrepared())
		++_currentAttack;
}

void ActiveAttackSkill::FinalizeSkill()
{
	// The subscription ends first, so that no late hit changes the combo. The stop below covers a
	// skill that ends before its CheckForHitEnd event.
	_longHits.End();
	if (_longAttack)
		_longAttack->StopCheckHit();
}

// --- Enemies

bool BotActiveAttackSkill::IsAvailable(std::string_view family, ButtonState button)
{
	const IEnemyController* mind = Unit().EnemyController();
	const IUnit* target = mind ? mind->Target() : nullptr;
	return target && target->State().IsOnGround() && ActiveAttackSkill::IsAvailable(family, button);
}

Flow<> BotSingleComboAttackSkill::SkillSequence() { co_await PlayAttack(_model.Combo.SingleAnimation); }

void BotSingleComboAttackSkill::AnimatorEventsListener(std::string_view event)
{
	const List<DamageObject>& attacks = _model.Combo.Attacks;
	if (event != AnimatorEventsConfig::CheckForHit || _dealtHits >= attacks.Count())
		return;
	// Stays set for the rest of the clip, since PlayAttack runs once here; the threat's isOver
	// therefore holds from the first hit on.
	_isDamageSent = true;
	const DamageObject& hit = attacks[_dealtHits++];
	Hit(hit, _dealtHits == attacks.Count());
}

} // namespace rooftop
