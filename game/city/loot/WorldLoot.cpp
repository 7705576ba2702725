#include "game/city/loot/WorldLoot.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(WorldLoot, Throwable, TargetOffset, CycleDuration, TargetVerticalOffset)

void WorldLoot::OnThrow(const Vector3& position)
{
	Flows().Stop();
	if (Object().IsActiveInHierarchy())
		Flows().Start(FlyBack(position + TargetOffset + Vector3::Up * TargetVerticalOffset));
}

// In each frame it moves a growing part of the way that is left, so it gets faster and faster.
Flow<> WorldLoot::FlyBack(Vector3 target)
{
	constexpr float Arrived = 0.3f;
	const Clock& clock = FrameLoop::Current().Time();
	co_await Seconds(CycleDuration.x);
	for (float time = 0; time < CycleDuration.y; time += clock.DeltaTime())
	{
		Object().SetPosition(Lerp(Object().Position(), target, time / CycleDuration.y));
		if (Distance(Object().Position(), target) <= Arrived)
			break;
		co_await NextFrame();
	}
	Release();
}

void WorldLoot::Release()
{
	if (Object().IsActive())
		Throwable::Release();
}

} // namespace rooftop
