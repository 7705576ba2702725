/*
 * Drives the hero straight ahead for as long as one animation lasts, or until a ray meets
 * something on the cancelling layers. OnBeforeUse notes his speed, OnUse prepares body and
 * cameras, and SkillSequence then moves him by hand, update by update. FinalizeSkill gives the
 * game camera its usual damping back.
 */
#include "game/skills/zips/WebZipInAirSkill.h"

#include "engine/physics/Physics.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WebZipInAirSkillModel, ActiveSkillModel, IsOnAir, IsWallRunning, CancelLayer, AccelerationPattern, FlySpeed,
	TowardJumpAnimation, CameraBaseDamping, CameraZipDamping)
MAKES(WebZipInAirSkillModel, WebZipInAirSkill)

bool WebZipInAirSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// A missing IsOnAir condition allows the skill and a missing IsWallRunning doesn't forbid it.
	// A zip point that isn't an enemy's rules this skill out, and WebZipSkill demands just such a
	// point, so the two don't compete for it.
	return CanBegin(family, button) && (!_model.IsOnAir || _model.IsOnAir->IsPassed(Unit()))
		&& !(_model.IsWallRunning && _model.IsWallRunning->IsPassed(Unit()))
		&& (!_places.HasZipPoint() || _places.IsEnemyZipPoint());
}

void WebZipInAirSkill::OnBeforeUse(ButtonState) { _startSpeed = Unit().Body().Velocity().Length(); }

void WebZipInAirSkill::OnUse(ButtonState)
{
	Unit().CombatManager().ReactionManager().InterruptAll();
	_cameras.SetCameraDamping(CameraType::Game, _model.CameraZipDamping, true);
	_changes.SetGravity(Unit(), false);
	_changes.UseLayer(Unit(), LayerName::OutOfStage);
	_changes.SetIsTrigger(Unit());
	StartSkillSequence();
	_cameras.SetCamera(CameraType::WebSwing);
}

// The skill looks as far ahead as the next frame carries the hero, since nothing else stops him.
Flow<> WebZipInAirSkill::SkillSequence()
{
	constexpr float AtLeast = 1; // metres
	IUnitBody& body = Unit().Body();
	const float duration = Unit().Animator().SetTrigger(_model.TowardJumpAnimation);
	const Vector3 way = body.Forward();
	// Whoever was already faster than FlySpeed keeps his speed as the top: 35 against a FlySpeed
	// of 30 gives 35. The pattern then scales it.
	const float topSpeed = std::max(_model.FlySpeed, _startSpeed);
	for (float time = 0; time <= duration;)
	{
		co_await NextUpdate();
		const float step = FrameTime();
		time += step;
		const float speed = _model.AccelerationPattern.Evaluate(time / duration) * topSpeed;
		// At speed 60 and a frame of 0.05 seconds the step is 3 metres, so a radius of 0.5 makes
		// the ray 3.5 long. Slow or short frames still look 1 metre ahead.
		const float reach = std::max(speed * step + body.Radius(), AtLeast);
		// The ray goes out before the body moves, so the hero stops short of the obstacle and not
		// inside it.
		if (Physics::Current().CastRay({body.Position(), way}, reach, {_model.CancelLayer, false}))
			co_return;
		body.SetVelocity(way * speed);
		body.ApplyVelocity(step);
	}
}

void WebZipInAirSkill::FinalizeSkill()
{
	_cameras.SetCameraDamping(CameraType::Game, _model.CameraBaseDamping, false);
}

} // namespace rooftop
