/*
 * Turns an object without end, starting when the callback is run at the end of a jump.
 */
#include "game/city/loot/TweenableRotator.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"

namespace rooftop {

DESCRIBE_DERIVED(TweenableRotator, Component, IdleRotationDuration)

void TweenableRotator::StartIdleAnim()
{
	// Ends an earlier turn, or two would rotate the object at once.
	_turn.Kill();
	_turn = ObjectTweens::TurnBy(Root(), Vector3::Up, 360, IdleRotationDuration);
	_turn.SetEase(Ease::Linear).SetLoops(-1);
}

std::function<void()> TweenableRotator::GetCallback()
{
	// Holds a bare pointer to this rotator, which must still exist when the callback runs.
	return [this] { StartIdleAnim(); };
}

} // namespace rooftop
