/*
 * Brings a unit up to its enemy, by a dash or a slide, and plays a combo on him. PlayCombo hands
 * each blow to StrikeEnemy, which sends plain damage until the last blow; that one also starts
 * MoveEnemy in a flow of its own, beside the sequence. The steps ask for Target() anew, as the
 * enemy may be gone after a wait.
 */
#include "game/skills/finishers/ContinuousAttacksSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/PlayCombo.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(ContinuousAttacksSkillModel, ActiveSkillModel, Combo, DashMinimalDistance, Dash, SlideOffset, SlideDuration,
	EnemyMoveCurve, HitAnimation)
MAKES(ContinuousAttacksSkillModel, ContinuousAttacksSkill)

void ContinuousAttacksSkillModel::Check() const { Combo.CheckHasAttacks(1); }

void ContinuousAttacksSkill::OnUse(ButtonState)
{
	if (!FoundTarget())
		return Interrupt();
	TryInitTarget(FoundTarget());
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.SetGravity(Unit(), false);
	StartSkillSequence();
}

Flow<> ContinuousAttacksSkill::SkillSequence()
{
	// Clears what both were about to play, so that no leftover reaction or trigger cuts into the
	// combo.
	Target()->CombatManager().ReactionManager().InterruptAll();
	Target()->Animator().ResetAllTriggers();
	Unit().Animator().ResetAllTriggers();
	co_await EndOfFrame();
	co_await Play<TurnToTarget>(Target());
	co_await GetClose();
	co_await Play<PlayCombo>(_model.Combo, [this](const DamageObject& blow) { StrikeEnemy(blow); });
}

Flow<> ContinuousAttacksSkill::GetClose()
{
	IUnit* enemy = Target();
	if (!enemy)
		co_return;
	// With DashMinimalDistance 3, a gap of 4 metres is dashed and a gap of 3 is slid.
	if (_model.Dash && DistanceBetweenColliders(Unit(), *enemy) > _model.DashMinimalDistance)
	{
		co_await Play<DashToUnitWithDamageState>(*_model.Dash, ConstructDamage(_model.Dash->Damage), *enemy);
		co_return;
	}
	TargetPositionProvider place(enemy->Body().Transform());
	// Measured from the enemy's middle towards the unit: SlideOffset 0.6 and a radius of 0.4 put
	// the unit 1 metre from him.
	place.SetOffset(DirectionTo(*enemy, Unit(), _model.SlideOffset + enemy->Body().Radius()));
	co_await Play<SlideToPositionState>(place, _model.SlideDuration);
}

void ContinuousAttacksSkill::StrikeEnemy(const DamageObject& blow)
{
	IUnit* enemy = Target();
	if (!enemy)
		return;
	// The last blow is told by its address, so PlayCombo must pass on the model's own elements; a
	// copy would never match. Check asks for at least one attack, which keeps the index valid.
	if (&blow != &_model.Combo.Attacks[_model.Combo.Attacks.Count() - 1])
		return SendDamage(*enemy, blow);
	_push.Stop();
	_push.Start(MoveEnemy(*enemy));
	SendDamage(*enemy, *ConstructFinalDamage(blow));
}

Flow<> ContinuousAttacksSkill::MoveEnemy(Ref<IUnit> enemy) const
{
	const float duration = enemy->Animator().GetDuration(_model.HitAnimation);
	const Vector3 start = enemy->Body().Position();
	for (float time = 0; time < duration && enemy; time += FrameTime())
	{
		IUnitBody& body = enemy->Body();
		// Counted from the start, not from the last frame, so the curve holds whole distances: a
		// value of 2 halfway through the clip means 2 metres from where he stood. A clip of length
		// 0 never gets here, so nothing is divided by zero.
		body.ForceMoveTo(start + body.Forward() * _model.EnemyMoveCurve.Evaluate(time / duration));
		co_await NextFrame();
	}
}

void ContinuousAttacksSkill::FinalizeSkill() { Unit().Body().MoveToAnimator(); }

} // namespace rooftop
