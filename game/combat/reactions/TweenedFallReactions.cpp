/*
 * Brings a unit down by setting its position each frame instead of leaving it to gravity.
 * `TweenedLandReaction` takes as long as its animation and sinks straight to the floor;
 * `TweenFallDownReaction` takes the time in its data and may head for a target instead. Both look
 * for the floor once, before they start to move.
 */
#include "game/combat/reactions/TweenedFallReactions.h"

#include "base/Log.h"
#include "engine/flow/Waits.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

// Moves the body a frame further on its way, of which so much is over. Sideways it may have gone elsewhere meanwhile.
static void Sink(IUnitBody& body, float startHeight, float floor, float part)
{
	Vector3 position = body.Position();
	// Only the height is set: from 8 to a floor at 2, half of the time gives 5.
	position.y = Lerp(startHeight, floor, part);
	body.ForceMoveTo(position);
}

// A duration of 0 is over in the first frame.
static float PartOf(float time, float duration) { return duration > 0 ? time / duration : 1; }

Flow<> TweenedLandReaction::Run()
{
	_changes.SetGravity(Unit(), false);
	_changes.DisableRootMotion(Unit());
	_changes.Apply(Unit(), UnitAttribute::InAir);
	_changes.Apply(Unit(), UnitAttribute::FlyingDown);
	const float duration = Unit().Animator().SetTrigger(Data<TweenedLandReactionData>().FallAnimation);
	co_await NextPhysicsStep();

	Body().MoveToAnimator();
	const auto floor = FindFloorBelow(Unit(), Layers::Current().Mask({LayerName::Environment, LayerName::Stage}));
	// The fall goes on all the same, down to height 0.
	if (!floor)
		Log::Current().Write(LogType::Error, "Floor not found", "Skill");
	const float startHeight = Body().Position().y;
	// The part is tested after the body has moved, so the last pass, with a part of 1 or more,
	// still brings it all the way.
	for (float time = 0, part = 0; part < 1;)
	{
		co_await NextFrame();
		time += FrameTime();
		part = PartOf(time, duration);
		Sink(Body(), startHeight, floor.value_or(0), part);
	}
	Body().MoveToAnimator();
	Unit().Skin().ShowDustEffectLand();
}

Flow<> TweenFallDownReaction::Run()
{
	const auto& data = Data<TweenFallDownReactionData>();
	// Nothing to fall, which counts as success. `CleanUp` still destroys the target.
	if (Unit().State().IsOnGround())
		co_return;
	_changes.Apply(Unit(), UnitAttribute::InAir);
	_changes.Apply(Unit(), UnitAttribute::FlyingDown);
	Body().MoveToAnimator();
	_changes.SetIsTrigger(Unit());
	Unit().Animator().SetTrigger(data.FallAnimation);
	const float floor = FindFloorBelow(Unit(), Unit().Movement().Settings().WalkableLayer).value_or(0);
	// The position is copied now, so the path stays the same if the target moves later.
	const std::optional<Vector3> target =
		data.FallTarget ? std::optional(data.FallTarget->Object().Position()) : std::nullopt;
	co_await NextFrame();

	PassThroughOthers();
	// Taken only after the wait, so the path begins where the body is by then.
	const Vector3 start = Body().Position();
	for (float time = 0, part = 0; part < 1;)
	{
		co_await NextFrame();
		time += FrameTime();
		part = PartOf(time, data.FallDuration);
		if (target)
			Body().ForceMoveTo(Lerp(start, *target, part));
		else
			Sink(Body(), start.y, floor, part);
	}
}

void TweenFallDownReaction::CleanUp()
{
	// The base class has its own cleaning up, which this override would otherwise leave out.
	AirborneReaction::CleanUp();
	if (const auto& target = Data<TweenFallDownReactionData>().FallTarget)
		target->Destroy();
}

} // namespace rooftop
