/*
 * Two skills that bring the hero onto a wall and off it again, both of which note his speed before
 * use and carry it over into the new direction. The first splits his arrival into up, slantwise or
 * level, and hands over to wall running by swapping attributes. The second takes its direction and
 * flags from the parameters, sets the velocity, and then picks an animation by the angle of the
 * jump.
 */
#include "game/skills/traversal/WallRunningSkills.h"

#include "base/Log.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(BeginWallRunningSkillModel, ActiveSkillModel, HorizontalDirectionFactor, UpMovementFactor)
MAKES(BeginWallRunningSkillModel, BeginWallRunningSkill)
DESCRIBE(WallRunningJumpSettings, AngleRange, Animations)
DESCRIBE_DERIVED(WallRunningJumpSkillModel, ActiveSkillModel, JumpForce, MaxJumpForce, SimplifyJumpUpAngle,
	JumpConfigurations, BackflipConfigurations)
MAKES(WallRunningJumpSkillModel, WallRunningJumpSkill)

// --- Onto the wall

void BeginWallRunningSkill::OnBeforeUse(ButtonState) { _velocity = Unit().Body().Velocity(); }

Flow<> BeginWallRunningSkill::SkillSequence()
{
	// If there is no wall, he keeps his velocity, and after one frame the skill ends and clears
	// its attributes.
	if (const auto wall = Unit().Detector().IsAvailableWallRunning())
	{
		const Vector3 way = GetVelocityDirection(wall->Normal);
		Unit().Body().SetForward(-wall->Normal);
		// The speed is kept in full, only its direction changes. Whoever falls straight down along
		// the wall at 5 metres a second has no way left once the downward part is dropped, and so
		// runs up at 5.
		Unit().Body().SetVelocity((way == Vector3::Zero ? Vector3::Up : way) * _velocity.Length());
		Unit().State().Attributes().TryRemove(UnitAttribute::BeginWallRunning);
		co_await NextFrame();
		Unit().State().Attributes().TryApply(UnitAttribute::WallRunning);
	}
	co_await NextFrame();
}

Vector3 BeginWallRunningSkill::GetVelocityDirection(const Vector3& wallNormal) const
{
	Vector3 way = _velocity.Normalized();
	// The product is the cosine of the angle at which he meets the wall. With a factor of 0.7,
	// anyone within about 45 degrees of head-on runs straight up.
	if (Dot(way, -wallNormal) >= _model.UpMovementFactor)
		return Vector3::Up;
	way = ProjectOnPlane(way, wallNormal);
	// With a factor of 0.3, a y of 0.2 is dropped and he runs level, while 0.4 stays and leads him
	// slantwise up. The first test keeps him from running down even if the factor is negative.
	if (way.y < 0 || way.y <= _model.HorizontalDirectionFactor)
		way.y = 0;
	return way.Normalized();
}

void BeginWallRunningSkill::FinalizeSkill()
{
	// Removed here too, since the sequence doesn't get to it when no wall is found.
	Unit().State().Attributes().TryRemove(UnitAttribute::BeginWallRunning);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunningJump);
}

// --- Off it

void WallRunningJumpSkill::InitializeParameters(const SkillParameters& parameters)
{
	// Without a direction nothing is taken over: the flags and the force keep their earlier values
	// as well.
	if (!parameters.Direction)
		return;
	_direction = *parameters.Direction;
	_isBackflip = parameters.IsBackflip;
	_isOntoRoof = parameters.IsOntoRoof;
	_force = parameters.Force.value_or(_model.JumpForce);
}

void WallRunningJumpSkill::OnBeforeUse(ButtonState) { _speed = Unit().Body().Velocity().Length(); }

void WallRunningJumpSkill::OnUse(ButtonState)
{
	_changes.UseLayer(Unit(), LayerName::TransparentUnit);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
	_changes.Apply(Unit(), UnitAttribute::Jump);
	_changes.Apply(Unit(), UnitAttribute::PlayingJumpAnimation);
	_changes.Apply(Unit(), UnitAttribute::BlockAirControls);
	if (_isBackflip)
		Unit().State().Attributes().TryApply(UnitAttribute::BackflipStarted); // taken away when he has fallen
	StartSkillSequence();
}

Flow<> WallRunningJumpSkill::SkillSequence()
{
	// Read before TakeOff, which may turn him away from the wall. The angle is measured around
	// this axis, and a jump straight up gives 0.
	const Vector3 wall = Unit().Body().Forward();
	const float angle = SignedAngle(Vector3::Up, _direction, wall);
	TakeOff();
	const WallRunningJumpSettings* jump = FindJump(angle);
	// He has already taken off, so a missing animation costs him the animation but not the jump.
	if (jump && !jump->Animations.IsEmpty())
		co_await StartTrigger(RandomUtility::GetRandom(jump->Animations));
	else
		Log::Current().Write(LogType::Error, Format("{0} has no animation for a jump at {1} degrees.", Key(), angle));
}

void WallRunningJumpSkill::TakeOff()
{
	IUnitBody& body = Unit().Body();
	// In a backflip he goes on facing the wall while he flies away from it.
	body.SetForward(_isBackflip ? body.Forward() : _direction);
	// With a force of 6 and a maximum of 12, a speed of 4 becomes 6, 9 stays 9 and 20 becomes 12.
	// The maximum doesn't hold back the force itself: whoever is slower than the force gets all of
	// it.
	const float speed = _speed < _force ? _force : std::min(_speed, std::max(_model.MaxJumpForce, 0.0f));
	body.SetVelocity(_direction.Normalized() * speed);
}

const WallRunningJumpSettings* WallRunningJumpSkill::FindJump(float angle) const
{
	const List<WallRunningJumpSettings>& jumps = _isBackflip ? _model.BackflipConfigurations : _model.JumpConfigurations;
	if (!_isBackflip && _isOntoRoof && _model.SimplifyJumpUpAngle)
		angle = 0;
	// Where ranges overlap, the first in the list wins. The result points into the model's list,
	// so it mustn't outlive the model.
	const auto* found = std::ranges::find_if(
		jumps, [&](const WallRunningJumpSettings& jump) { return Vector2Utility::IsBetween(jump.AngleRange, angle); });
	return found == jumps.end() ? nullptr : found;
}

} // namespace rooftop
