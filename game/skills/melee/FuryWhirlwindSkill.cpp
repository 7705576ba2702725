/*
 * Moves the unit through its enemies while it strikes around itself at intervals. The sequence
 * draws a combo, fixes the goal, turns the unit and starts the clip; events of that clip then
 * switch the spinning on and off. Travel and Splash run beside the sequence and watch _isSpinning,
 * so clearing the flag is what ends them.
 */
#include "game/skills/melee/FuryWhirlwindSkill.h"

#include "base/AssertUtils.h"
#include "base/random/RandomUtility.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(FuryWhirlwindSkillModel, ActiveSkillModel, Combos, ComboMaxRepeatTimes, MinMaxDistance, SplashDistance,
	SplashDelay, VelocityMultiplier)
MAKES(FuryWhirlwindSkillModel, FuryWhirlwindSkill)

void FuryWhirlwindSkillModel::Check() const
{
	AssertUtils::IsValidArg(!Combos.IsEmpty(), "Combos", "A whirlwind needs at least one of its Combos.");
	// PrepareHit reads Attacks[0] or Attacks[1], so each combo needs both.
	for (const ComboModel& combo : Combos)
		combo.CheckHasAttacks(2);
}

Flow<> FuryWhirlwindSkill::SkillSequence()
{
	DrawCombo();
	_goal = FindGoal();
	co_await Play<TurnToPositionState>(_goal->Position());
	co_await NextFrame();
	co_await StartTrigger(Combo().SingleAnimation);
}

void FuryWhirlwindSkill::DrawCombo()
{
	const int count = _model.Combos.Count();
	int combo = RandomUtility::GetRandom(count);
	// The counter rises only when the same combo is drawn again. With a limit of 3, the fourth
	// repeat in a row makes it 4 and forces another draw. A single combo is exempt, or the loop
	// would never end.
	if (combo == _currentCombo && ++_comboRepeatTimes > _model.ComboMaxRepeatTimes && count > 1)
		while (combo == _currentCombo)
			combo = RandomUtility::GetRandom(count);
	if (combo != _currentCombo)
		_comboRepeatTimes = 0;
	_currentCombo = combo;
}

TargetPositionProvider FuryWhirlwindSkill::FindGoal() const
{
	if (const IUnit* target = Target())
		return TargetPositionProvider(target->Body().Transform());
	return TargetPositionProvider(Unit().Body().Position() + Unit().Body().Forward() * _model.MinMaxDistance.x);
}

void FuryWhirlwindSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == "enableWhirlwind")
		StartSpinning();
	else if (event == "disableWhirlwind")
		StopSpinning();
}

void FuryWhirlwindSkill::StartSpinning()
{
	// A repeated event must not start a second pair of flows, and without a goal Travel would have
	// nowhere to go.
	if (_isSpinning || !_goal)
		return;
	_isSpinning = true;
	_spinning.DisableRootMotion(Unit());
	_spinning.UseLayer(Unit(), LayerName::Skill);
	Meanwhile(Travel());
	Meanwhile(Splash());
}

void FuryWhirlwindSkill::StopSpinning()
{
	// Runs at the clip's event and again from FinalizeSkill, so the velocity is cleared only by
	// the call that really ends a spin.
	if (std::exchange(_isSpinning, false))
		Unit().Body().SetVelocity(Vector3::Zero);
	_spinning.TakeBack();
}

Flow<> FuryWhirlwindSkill::Travel()
{
	IUnitBody& body = Unit().Body();
	const float duration = Unit().Animator().GetDuration(Combo().SingleAnimation);
	// Worked out once, from the goal's position at the start: 6 metres in a clip of 2 seconds with
	// a multiplier of 1 gives 3 metres a second.
	const Vector3 velocity = (_goal->Position() - body.Position()) * (_model.VelocityMultiplier / duration);
	for (float time = 0; time <= duration && _isSpinning;)
	{
		const float step = FrameTime();
		body.SetVelocity(velocity);
		body.ApplyVelocity(step);
		time += step;
		co_await NextFrame();
	}
}

Flow<> FuryWhirlwindSkill::Splash()
{
	// One hit serves the whole spin, so stats that change during it count only from the next spin
	// on. The targets are searched anew each round.
	const std::shared_ptr<const DamageObject> hit = PrepareHit();
	while (_isSpinning)
	{
		const std::vector<Ref<IUnit>> around = GetTargetsInRadius(Unit().Body().Position(), _model.SplashDistance);
		if (!around.empty())
			co_await Strike(around, *hit);
		co_await Delay(_model.SplashDelay);
	}
}

std::shared_ptr<const DamageObject> FuryWhirlwindSkill::PrepareHit()
{
	const IUnitStats& stats = Unit().Stats();
	const bool hasElectricClaws = stats.GetStat(StatsUtility::ZovozizadFuryWhirlwindDamageElectricClaws) > 0;
	auto hit = ConstructDamage(Combo().Attacks[hasElectricClaws ? 1 : 0]);
	hit->Damage *= 1 + stats.GetStat(StatsUtility::ZovozizadFuryWhirlwindDamageMultiplier);
	return hit;
}

} // namespace rooftop
