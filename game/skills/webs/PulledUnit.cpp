/*
 * Moves a unit along a straight line to another one, in a flow that runs once a frame. The goal is
 * worked out when the pull starts, so a puller who walks on is not followed.
 */
#include "game/skills/webs/PulledUnit.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

// The parameters are copies, because the flow outlives the call that starts it.
static Flow<> Draw(Ref<IUnit> target, Vector3 goal, float duration, Curve curve)
{
	UnitChanges pulled;
	pulled.Apply(*target, UnitAttribute::TakingDamage);
	pulled.DisableRootMotion(*target);
	pulled.SetGravity(*target, false);
	const Vector3 start = target->Body().Transform().Position();
	for (float time = 0; time < duration;)
	{
		co_await NextFrame();
		if (!target)
			co_return;
		time += FrameTime();
		target->Body().ForceMoveTo(Lerp(start, goal, curve.Evaluate(Clamp01(time / duration))));
	}
}

void PulledUnit::Pull(const IUnit& puller, IUnit& target, float duration, float gap, const Curve& curve)
{
	// Ends an earlier pull first, or two flows would move units at once.
	Stop();
	_way = _flows.Start(Draw(target, GetTouchingPosition(target, puller, gap), duration, curve));
}

} // namespace rooftop
