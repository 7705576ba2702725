/*
 * Plays a unit's impact on the ground, lets it lie for a while and then has it stand up. Two
 * things can change that course: a fall from too high takes all its health, and damage set for the
 * impact ends the reaction early and is dealt as a new hit.
 */
#include "game/combat/reactions/GroundHitReaction.h"

#include "engine/flow/Waits.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

static constexpr const char* KnockDownEnd = "KnockDown_End";

Flow<> GroundHitReaction::Run()
{
	const auto& data = Data<GroundHitReactionData>();
	// Holds a share of the hit, which may be replaced as the last one during the wait below.
	const std::shared_ptr<DamageObject> lastHit = Unit().Stats().LastHit().Damage;
	// A player who landed without having been hit doesn't lie down.
	if (!lastHit && Unit().Team() == UnitType::Player)
	{
		Interrupt();
		co_return;
	}
	_changes.Apply(Unit(), UnitAttribute::Laying);
	Unit().Movement().StopMove();
	Unit().Animator().ResetTrigger(KnockDownEnd);
	_cameras.Shake(0.3f);
	Unit().Skin().ShowDustEffectLand();
	co_await NextFrame();

	const AnimatorTriggerInfo& own = data.KnockDownAnimation;
	// Its own variant goes first, then that of the last hit, then 0. With 2 here and 1 in the hit,
	// 2 is played; with -1 here, 1.
	const bool hasOwn = own.ParameterName == KnockDownEnd && own.ParameterValue >= 0;
	const int type = hasOwn ? own.ParameterValue : lastHit ? lastHit->Effects.KnockDownAnimationIndex : 0;
	const float length = Unit().Animator().SetTrigger(KnockDownEnd, type);
	if (IsFallFatal())
		DieOfFall();
	if (data.GroundHitDamage)
	{
		// Copied because handlers change a hit in place, and this one belongs to the settings.
		const std::shared_ptr<DamageObject> hit = data.GroundHitDamage->Copy();
		// Ended before the new hit is taken, so that this reaction doesn't stand in the way of
		// those it brings.
		Interrupt();
		Unit().TakeHit(hit);
		co_return;
	}
	// An animation of 1.2 seconds and a stat of 0.5 keep it down for 1.7 seconds.
	co_await Seconds(length + Unit().Stats().GetStat(StatsUtility::GroundHitDuration));
	Unit().Animator().ResetTrigger(KnockDownEnd);
	GoOnWith(Make<StandUpReactionData>());
}

// By five times its own height.
bool GroundHitReaction::IsFallFatal() const
{
	// A unit of height 2 dies of a fall of 10 or more. Players, and units with the attribute
	// against it, survive any height.
	const IUnitBody& body = Unit().Body();
	return Unit().Team() != UnitType::Player && !Unit().State().Attributes().Has(UnitAttribute::IgnoreFallDamage)
		&& body.StartFallingPosition().y - body.Position().y >= 5 * body.Height();
}

void GroundHitReaction::DieOfFall()
{
	// The maximum is enough whatever health is left. This goes past the damage handlers, so the
	// skills are cleared and the attribute is applied here.
	Unit().Health().Subtract(Unit().Health().MaxHp());
	Unit().CombatManager().ActiveSkills().Clear();
	Unit().CombatManager().PassiveSkills().Clear();
	Unit().State().Attributes().TryApply(UnitAttribute::Dying);
}

void GroundHitReaction::CleanUp()
{
	IUnitAttributesState& attributes = Unit().State().Attributes();
	if (attributes.Has(UnitAttribute::Dying))
		attributes.TryApply(UnitAttribute::Laying); // so that it dies as it lies
	if (attributes.Has(UnitAttribute::RestoreUnitLayerOnGroundHit))
	{
		// Such a unit was kept on the skill layer when its flight ended. The mark goes as the
		// layer comes back, so this happens once.
		attributes.TryRemove(UnitAttribute::RestoreUnitLayerOnGroundHit);
		RestoreLayer(Unit());
	}
}

} // namespace rooftop
