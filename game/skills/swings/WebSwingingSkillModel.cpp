/*
 * Holds the calculations behind a swing's settings: the push away from floors and houses, the
 * choice of animations and the velocity after letting go. Curves are read at the swing's angle or
 * at a part of a greatest value, and their results scale plain numbers. Nothing here changes the
 * model, so one model can serve many skills; the random choice is made anew at each call.
 */
#include "game/skills/swings/WebSwingingSkillModel.h"

#include "base/container/Container.h"
#include "base/maths/Quaternion.h"
#include "base/random/RandomUtility.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/swings/WebSwingingSkill.h"
#include "game/skills/traversal/JumpSkill.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/effects/EffectPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(WebSwingAnimationConfig, AnimatorTriggerId, CanBeUsedForLeftHand, CanBeUsedForRightHand)
DESCRIBE(WebSwingCompleteConfig, AngleBorders, ReleaseAnimation)
DESCRIBE_DERIVED(WebSwingingSkillModel, ActiveSkillModel, RunSkillCondition, MaxYVelocityCondition, AutoSwinging,
	AngleForAutoWebSwinging, SpeedDecreeseForAutoWebSwinging, JumpFromPillarSpeed, JumpModel, WebShootLeftHandEffect,
	WebShootRightHandEffect, WebShootSound, WebSwingAnimationTriggerKey, WebSwingAnimationTriggerIdKey,
	WebSwingAnimationConfigs, SwingAngleStateKey, ShowWebSpawnAnimation, LeftHandWebRelease, RightHandWebRelease,
	CompleteSwingConfigs, WebLifetime, ReleaseVelocityDirection, ReleaseVelocityForce, ReleaseVelocityMinimalY, VelocityScale,
	ScaleVelocityAnglePattern, SwingInitialSpeedScale, ResetSpeed, VelocityMinimal, VelocityLimit, VelocityChangeSpeed,
	TensionPower, TensionPowerPattern, RopeLenghtChangeSpeed, WebMinimalCutLength, CameraImpact, RotationSpeed,
	AnimationAngleSpeed, StickForce, BuildingDetectDistance, BuildingReverseForce, BuildingForceScale,
	BuildingForceScalePattern, BuildingForcePattern, BuildingForceAnglePattern, FloorDetectDistance, FloorReverseForce,
	FloorForcePattern, WebSet)

std::shared_ptr<IActiveSkill> WebSwingingSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// Each swinging skill gets a jump of its own, so `JumpModel` must be set.
	return services.Create<WebSwingingSkill>(unit, *this, JumpModel->CreateSkill(unit, services));
}

float WebSwingingSkillModel::GetFloorReverseForce(float distance) const
{
	// The curve gets a part, not metres: 2 metres of a detect distance of 8 read it at 0.25. The
	// detect distance must not be 0.
	return FloorReverseForce * FloorForcePattern.Evaluate(distance / FloorDetectDistance);
}

float WebSwingingSkillModel::GetBuildingReverseForce(float distance, float speed, float angle) const
{
	// All factors are multiplied, so a curve that gives 0 for the angle, the distance or the speed
	// cancels the push.
	return BuildingReverseForce * BuildingForceScale * BuildingForceAnglePattern.Evaluate(angle)
		* BuildingForcePattern.Evaluate(distance / BuildingDetectDistance)
		* BuildingForceScalePattern.Evaluate(speed / VelocityLimit);
}

template<class Config, class Fits>
static const Config* GetAny(const List<Config>& configs, Fits fits)
{
	const auto count = std::ranges::count_if(configs, fits);
	if (count == 0)
		return nullptr;
	int chosen = RandomUtility::GetRandom(static_cast<int>(count));
	// Only fitting entries count down. With three that fit and 1 chosen, the first lowers it to 0
	// and the second is taken.
	return std::ranges::find_if(configs, [&](const Config& config) { return fits(config) && chosen-- == 0; });
}

const WebSwingCompleteConfig* WebSwingingSkillModel::GetCompleteConfig(float angle) const
{
	return GetAny(CompleteSwingConfigs,
		[&](const WebSwingCompleteConfig& config) { return Vector2Utility::IsBetween(config.AngleBorders, angle); });
}

const WebSwingAnimationConfig* WebSwingingSkillModel::GetSwingAnimation(WebSwingHand hand) const
{
	return GetAny(WebSwingAnimationConfigs, [&](const WebSwingAnimationConfig& config) {
		return hand == WebSwingHand::Left ? config.CanBeUsedForLeftHand : config.CanBeUsedForRightHand;
	});
}

Vector3 WebSwingingSkillModel::GetReleaseVelocity(float angle, const Vector3& velocity) const
{
	const Vector3 ahead = Vector2Utility::SetYAxis(velocity, 0).Normalized();
	// Level and at right angles to the way: for ahead (0, 0, 1) this is (1, 0, 0). The negative
	// turn about it tilts the way upwards.
	const Vector3 toRight{ahead.z, 0, -ahead.x};
	const Vector3 way = Quaternion::FromAxis(toRight, -ReleaseVelocityDirection.Evaluate(angle)) * ahead;
	Vector3 release = way * (velocity.Length() + ReleaseVelocityForce.Evaluate(angle));
	// Raising only y also makes the direction steeper, not just the speed greater.
	release.y = std::max(release.y, ReleaseVelocityMinimalY);
	const float scale = VelocityScale * ScaleVelocityAnglePattern.Evaluate(angle);
	// The limit cuts the speed and keeps the direction: a length of 25 at a scale of 1.2 gives 30,
	// which a limit of 28 lowers to 28.
	return release.Normalized() * std::min(scale * release.Length(), VelocityLimit);
}

} // namespace rooftop
