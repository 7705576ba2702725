/*
 * Shared steps for reactions that move a unit through the air: changing its layer, turning on
 * gravity and moving the body frame by frame. Derived reactions call these from their own loops.
 */
#include "game/combat/reactions/AirborneReaction.h"

#include "game/combat/DamageObject.h"
#include "game/core/GameTime.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

IUnitBody& AirborneReaction::Body() const { return Unit().Body(); }

void AirborneReaction::PassThroughOthers() { _changes.UseLayer(Unit(), LayerName::Skill); }

// Some stay on that layer until they hit the ground, and the dying to their end.
void AirborneReaction::CleanUp()
{
	const IUnitAttributesState& attributes = Unit().State().Attributes();
	// Once it is dead as well, this reason to stay on the layer no longer holds.
	const bool isDying = attributes.Has(UnitAttribute::Dying) && !attributes.Has(UnitAttribute::Dead);
	if (isDying || attributes.Has(UnitAttribute::RestoreUnitLayerOnGroundHit))
		SetLayer(Unit(), LayerName::Skill);
}

void AirborneReaction::StartFalling()
{
	Body().SetGravity(true);
	Meanwhile(ApplyGravityUntil(Unit(), [] { return true; }));
}

float AirborneReaction::FlyOn()
{
	// Read once, so that the body moves for exactly the time that the caller adds up.
	const float step = FrameTime();
	Body().ApplyVelocity(step);
	return step;
}

int AirborneReaction::KnockDownType() const
{
	const std::shared_ptr<DamageObject>& hit = Unit().Stats().LastHit().Damage;
	// Without a last hit the first variant, 0, is used.
	return hit ? hit->Effects.KnockDownAnimationIndex : 0;
}

} // namespace rooftop
