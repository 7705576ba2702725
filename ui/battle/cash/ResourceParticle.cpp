/*
 * Moves an icon in two stages, each timed from zero by `_currentDuration`. `Init` records the
 * start and the settings, `Update` runs the step of the current stage, `Spread` hands over to
 * `Fly`, and `Fly` ends with the final action.
 */
#include "ui/battle/cash/ResourceParticle.h"

#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ResourceParticle, OldPoolObject, Icon)

void ResourceParticle::Reset() { Object().SetLocalScale(Vector3::One); }

void ResourceParticle::Init(std::function<void()> finalAction, ResourceParticleAnimationConfig config)
{
	// A particle reused in mid-flight still owes its old action, which has to run before the new
	// one replaces it.
	RunFinalAction();
	_finalAction = std::move(finalAction);
	_animationConfig = std::move(config);
	_startPosition = Object().Position();
	_finalTarget = _animationConfig.TargetStage1;
	Object().SetLocalScale(Vector3::One * _animationConfig.Stage2Scale.x);
	_animationStage = Stage::Emitting;
	_currentDuration = 0;
}

void ResourceParticle::Update()
{
	if (_animationStage == Stage::Emitting)
		Spread();
	else if (_animationStage == Stage::MoveToTarget)
		Fly();
	_currentDuration += FrameLoop::Current().Time().UnscaledDeltaTime();
}

void ResourceParticle::Spread()
{
	const float part = _currentDuration / _animationConfig.Stage1Duration;
	Object().SetPosition(Lerp(_startPosition, _finalTarget, _animationConfig.Stage1Movement.Evaluate(part)));
	if (part < 1)
		return;
	// The flight starts where the icon really is, so it doesn't jump if the curve of the first
	// stage ends short of 1.
	_startPosition = Object().Position();
	_currentDuration = 0;
	_animationStage = Stage::MoveToTarget;
}

void ResourceParticle::Fly()
{
	// Read anew in each frame, so the icon follows a counter that moves.
	if (_animationConfig.FinalPoint) // otherwise it flies to where the counter was last
		_finalTarget = _animationConfig.FinalPoint->Position();
	const float part = _currentDuration / _animationConfig.Stage2Duration;
	const Vector2 scale = _animationConfig.Stage2Scale;
	Object().SetPosition(Lerp(_startPosition, _finalTarget, _animationConfig.Stage2Movement.Evaluate(part)));
	// The scale goes by time alone, not by the movement curve: from 1 to 0.5, it is 0.75 at half
	// time.
	Object().SetLocalScale(Vector3::One * Lerp(scale.x, scale.y, part));
	if (part < 1)
		return;
	// The stage is set before the action runs, so an action that calls `Init` again doesn't have
	// its new stage overwritten.
	_animationStage = Stage::Complete;
	Object().SetActive(false);
	RunFinalAction();
}

void ResourceParticle::RunFinalAction()
{
	// Emptied before the call, so an action that leads back here isn't run twice.
	if (auto action = std::exchange(_finalAction, {}))
		action();
}

} // namespace rooftop
