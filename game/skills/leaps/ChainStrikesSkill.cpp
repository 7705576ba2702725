/*
 * Runs a chain of leaps, each at a newly chosen target. `SkillSequence` turns, leaps and looks for
 * the next target while `CanLeap` agrees. Its answer rests on two flags that `Leap` clears:
 * `TryContinue` sets one when the player presses in time, and `HearMessage` sets the other from
 * the combat messages about the strike. The damage itself is sent when the animator reports the
 * moment of the hit, with `_jumps` as the index of the strike.
 */
#include "game/skills/leaps/ChainStrikesSkill.h"

#include "base/AssertUtils.h"
#include "base/events/SignalBus.h"
#include "base/random/RandomUtility.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/core/GameTime.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ChainStrikesSkillModel, ActiveSkillModel, AllowContinueAfter, JumpsCount, Jumps, JumpDamages,
	AnimationsPatterns, ShortJumpDistance, DamageMultiplierStep, Jump, ShortJump)
MAKES(ChainStrikesSkillModel, ChainStrikesSkill)

static constexpr float DistanceWithoutTarget = 5;

// `AnimatorEventsListener` takes the damage at index `_jumps`, so each leap needs its own entry in
// `JumpDamages`. A pattern may be shorter than the chain, since `ChooseJump` starts it over, but
// it can't be empty, or the remainder would divide by zero.
void ChainStrikesSkillModel::Check() const
{
	AssertUtils::GreaterOrEqual(JumpDamages.Count(), "JumpDamages", JumpsCount, "JumpsCount");
	AssertUtils::IsValidArg(!AnimationsPatterns.IsEmpty(), "AnimationsPatterns", "A chain needs one of its AnimationsPatterns.");
	for (const List<int>& pattern : AnimationsPatterns)
	{
		AssertUtils::IsValidArg(!pattern.IsEmpty(), "AnimationsPatterns", "An empty pattern has no animations.");
		for (int jump : pattern)
			AssertUtils::IsValidArg(
				jump >= 0 && jump < Jumps.Count(), "AnimationsPatterns", "A pattern consists of indices of Jumps.");
	}
}

void ChainStrikesSkill::OnUse(ButtonState button)
{
	_jumps = 0;
	// Both start as true, or `CanLeap` would refuse the first leap, before which there is neither
	// a second press nor a strike.
	_isNextWanted = _hasHit = true;
	_pattern = &RandomUtility::GetRandom(_model.AnimationsPatterns);
	_heard = _messages.OnMessageReceived().Subscribe([this](const CombatMessageData& message) { HearMessage(message); });
	AbstractActiveSkill::OnUse(button);
}

bool ChainStrikesSkill::TryContinue(ButtonState button)
{
	if (button != ButtonState::Press || GameTime() < _nextCountsFrom)
		return false;
	_isNextWanted = true;
	return true;
}

bool ChainStrikesSkill::CanLeap() const
{
	return _jumps < _model.JumpsCount && _isNextWanted && _hasHit && Unit().State().IsOnGround();
}

Flow<> ChainStrikesSkill::SkillSequence()
{
	while (CanLeap())
	{
		co_await Play<TurnToTarget>(Target());
		co_await Leap();
		IUnit* next = FindNextTarget();
		// With nobody left to strike, a missing hit doesn't end the chain; a press in time is
		// still needed.
		_hasHit |= !next;
		TryInitTarget(next);
		// Raised only after the leap, so that the animation, the damage and the shown multiplier
		// of one leap use the same index.
		++_jumps;
	}
}

Flow<> ChainStrikesSkill::Leap()
{
	UnitChanges passing; // through whoever stands on the way to the next
	if (_jumps > 0 && Target())
		passing.UseLayer(Unit(), LayerName::Skill);
	const JumpData jump = ChooseJump();
	ShowHits();
	// From here only a message about this strike can set it again, so a blow that reaches nobody
	// counts like a blocked one.
	_hasHit = false;
	if (_jumps == 0)
		co_await StartTrigger(jump.JumpPrepareTrigger);
	// Cleared after the preparation, so a press during it is lost. If the jump animation lasts 1
	// second, `AllowContinueAfter` is 0.4 and the time is 10, presses count from 10.4 on.
	_isNextWanted = false;
	_nextCountsFrom = GameTime() + Unit().Animator().GetDuration(jump.JumpTrigger) * _model.AllowContinueAfter;

	const IUnitBody& body = Unit().Body();
	TargetPositionProvider goal(body.Position() + body.Forward() * DistanceWithoutTarget);
	if (const IUnit* target = Target())
		goal = RightBefore(Unit(), *target);
	co_await Play<CurveJumpState>(jump, goal);
	co_await StartTrigger(jump.JumpDamageTrigger);
}

// Mixes two entries: the animations come from the pattern, the motion from the distance. With the
// pattern {2, 0} the third leap has `_jumps` = 2, and 2 % 2 = 0 gives entry 2 of `Jumps` again.
// The strike's damage isn't copied, because `AnimatorEventsListener` reads it from the model.
JumpData ChainStrikesSkill::ChooseJump() const
{
	const float distance = Target() ? DistanceBetweenColliders(Unit(), *Target()) : DistanceWithoutTarget;
	const JumpData& motion = distance > _model.ShortJumpDistance ? _model.Jump : _model.ShortJump;
	const JumpData& look = _model.Jumps[(*_pattern)[_jumps % _pattern->Count()]];
	JumpData jump;
	jump.JumpPrepareTrigger = look.JumpPrepareTrigger;
	jump.JumpTrigger = look.JumpTrigger;
	jump.JumpDamageTrigger = look.JumpDamageTrigger;
	jump.JumpAceleration = motion.JumpAceleration;
	jump.JumpCurve = motion.JumpCurve;
	jump.JumpHeight = motion.JumpHeight;
	jump.JumpMaxHeightFunction = motion.JumpMaxHeightFunction;
	return jump;
}

void ChainStrikesSkill::ShowHits() const
{
	// With a step of 0.65 the third leap shows 1 + 0.65 * 2 = 2.3. This is for display only; the
	// damage comes from `JumpDamages`.
	if (Unit().Team() == UnitType::Player)
		Unit().Events().Tell(ShowHitsDamageSignal{.CurrentItemIndex = _jumps, .MaxItemsCount = _model.JumpsCount,
			.DamageMultiplier = 1 + _model.DamageMultiplierStep * static_cast<float>(_jumps)});
}

void ChainStrikesSkill::HearMessage(const CombatMessageData& message)
{
	if (message.Sender.Get() == &Unit() && Target() && message.Handler.Get() == Target())
		_hasHit = message.Type != CombatMessageType::Block;
}

// Somebody who wasn't hit yet, or else the first of all.
IUnit* ChainStrikesSkill::FindNextTarget()
{
	if (IUnit* last = Target())
		_hitUnits.emplace_back(*last);
	const std::span<const Ref<IUnit>> found = SearchAgain();
	const auto next = std::ranges::find_if(found,
		[this](const Ref<IUnit>& unit) { return std::ranges::find(_hitUnits, unit) == _hitUnits.end(); });
	if (next != found.end())
		return next->Get();
	// Everybody in reach has had his turn, so a new round begins: two enemies are struck in turn
	// for as long as the chain lasts.
	_hitUnits.clear();
	return FoundTarget();
}

void ChainStrikesSkill::AnimatorEventsListener(std::string_view event)
{
	IUnit* target = Target();
	if (event != AnimatorEventsConfig::CheckForHit || !target)
		return;
	// A copy, because the model has to keep its own damage for later strikes.
	const auto hit = _model.Jump.StrikeDamage.Copy();
	hit->Damage = static_cast<float>(_model.JumpDamages[_jumps]);
	SendDamage(*target, *hit);
}

void ChainStrikesSkill::FinalizeSkill()
{
	_heard.End();
	_hitUnits.clear();
}

} // namespace rooftop
