/*
 * Holds a unit in its hit animation and moves its body meanwhile. `Run` starts `ControlDistance`
 * beside itself for movable units that aren't the player's, and `FallOn` for the player; both stop
 * when the reaction ends. If the data blocks death, `Run` withdraws the death request, and
 * `CleanUp` asks for death again once the animation has played out.
 */
#include "game/combat/reactions/HitReaction.h"

#include "engine/flow/Waits.h"
#include "game/combat/DamageObject.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"

#include <array>

namespace rooftop {

// Before the first `Begin` there is no data to read, hence the check. The manager asks this before
// it begins the reaction, so the answer comes from the hit before; that is why `Run` stops the
// death request itself.
bool HitReaction::HasDeathValidator() const { return WasBegun() && Data<HitReactionData>().BlockDeath; }

Flow<> HitReaction::Run()
{
	const auto& data = Data<HitReactionData>();
	_changes.Apply(Unit(), UnitAttribute::TakingDamage);
	Unit().Movement().StopMove();
	const float length = Unit().Animator().TakeHit(data.HitIndex);
	if (data.BlockDeath)
		Unit().DeathHandler().StopDeathRequest();

	const std::shared_ptr<DamageObject>& hit = Unit().Stats().LastHit().Damage;
	const bool isMovable = Unit().Team() != UnitType::Player && !Unit().State().Attributes().Has(UnitAttribute::StaticUnit);
	if (!data.DisableControlDistance && isMovable && hit)
		Meanwhile(ControlDistance(hit->Inflictor, length));
	if (Unit().Team() == UnitType::Player)
		Meanwhile(FallOn());
	co_await Seconds(length);
}

// His movement, which rests meanwhile, only goes on by itself on a wall, or if it hasn't noticed yet.
Flow<> HitReaction::FallOn() const
{
	static const std::array heldUp = {UnitAttribute::Falling, UnitAttribute::FloatInAir, UnitAttribute::WallRunning};
	IUnitBody& body = Unit().Body();
	// Ends on landing, which doesn't end the reaction: that still lasts as long as `Run`.
	for (; !Unit().State().IsOnGround(); co_await NextFrame())
		if (!Unit().State().Attributes().HasAny(heldUp))
		{
			body.ApplyGravity(FrameTime());
			body.ApplyVelocity(FrameTime());
		}
}

// Softly to arm's length from whoever struck it.
Flow<> HitReaction::ControlDistance(Ref<IUnit> inflictor, float duration)
{
	constexpr float DistanceToInflicter = 0.5f;
	constexpr float Smoothness = 0.35f;

	IUnitBody& body = Unit().Body();
	Vector3 velocity;
	// Checked anew each frame, as the inflictor may be gone before the time is over.
	for (float elapsed = 0; elapsed <= duration && inflictor;)
	{
		const float step = FrameTime();
		elapsed += step;
		const Vector3 target = GetTouchingPosition(Unit(), *inflictor, DistanceToInflicter);
		// The smoothing grows with the animation: a hit of 0.8 seconds gives 0.35 * 0.8 = 0.28.
		const Follower next = Follow({body.Position(), velocity}, target, Smoothness * duration, step);
		velocity = next.Velocity;
		co_await NextFrame();
		body.MoveTo(next.Position);
	}
	Unit().Movement().StopMove();
}

void HitReaction::CleanUp()
{
	// The status is set before this runs. An interrupted hit requests no death here, only one that
	// played to its end on a dying unit.
	if (Status() == SkillStatus::Success && Unit().State().Attributes().Has(UnitAttribute::Dying))
		Unit().DeathHandler().RequestDeath(Data<HitReactionData>().BlockDeath);
}

} // namespace rooftop
