/*
 * Turns the hero towards somebody, or somebody towards the hero, over a number of seconds. Both
 * actions find out who turns and where to, then hand over to TurnTo, which changes the rotation
 * update by update. The target is a point read once at the start, so nobody follows a target that
 * walks on.
 */
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/IInteractionAction.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

// Those who talk look at each other.

namespace rooftop {

namespace {

Flow<> TurnTo(Ref<SceneObject> who, Vector3 target, float duration)
{
	const Vector3 way = target - who->Position();
	// Without the height the turn stays level, even if one stands higher. From (0,0,0) to (3,2,3)
	// the direction is (3,0,3), halfway between the x and z axes.
	const Quaternion start = who->Rotation(), end = Quaternion::Look({way.x, 0, way.z});
	const Clock& clock = FrameLoop::Current().Time();
	// The object is tested again after each wait, as it may be gone by then.
	for (float time = 0; who && time < duration; time += clock.DeltaTime())
	{
		// With a duration of 2, a time of 0.5 gives a quarter of the turn.
		who->SetRotation(Lerp(start, end, time / duration));
		co_await NextUpdate();
	}
}

} // namespace

struct TurnPlayerToTargetAction final : IInteractionAction
{
	Ref<SceneObject> TargetObject;
	float Duration = 0; // seconds

	void Construct(IPlayerProvider& players) { _players = &players; }
	void InitializeUnit(Ref<IUnit> unit) override { TargetObject = unit->Body().Transform(); }

	Flow<> Invoke(CancellationToken) override
	{
		IUnit& player = PlayerOf(*_players);
		// This method is no coroutine itself: the crouch and the current animation are ended
		// before TurnTo is called.
		player.State().Attributes().TryRemove(UnitAttribute::Crouch);
		player.Animator().InterruptToIdle();
		return TurnTo(player.Body().Transform(), TargetObject->Position(), Duration);
	}

	DESCRIBED(TurnPlayerToTargetAction)

private:
	IPlayerProvider* _players = nullptr;
};
DESCRIBE_DERIVED(TurnPlayerToTargetAction, IInteractionAction, TargetObject, Duration)

struct TurnToPlayerAction final : IInteractionAction
{
	Ref<SceneObject> RotatedObject;
	float Duration = 0; // seconds

	void Construct(IPlayerProvider& players) { _players = &players; }
	void InitializeUnit(Ref<IUnit> unit) override { RotatedObject = unit->Body().Transform(); }

	Flow<> Invoke(CancellationToken) override
	{
		// Without a hero PlayerOf throws here, before a turn begins.
		return TurnTo(RotatedObject, PlayerOf(*_players).Body().Transform().Position(), Duration);
	}

	DESCRIBED(TurnToPlayerAction)

private:
	IPlayerProvider* _players = nullptr;
};
DESCRIBE_DERIVED(TurnToPlayerAction, IInteractionAction, RotatedObject, Duration)

} // namespace rooftop
