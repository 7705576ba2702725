#pragma once

#include "base/maths/Curve.h"
#include "game/audio/SoundKey.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/MathWebConfig.h"
#include "game/skills/SkillModel.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

struct EffectPreset;
struct JumpSkillModel;

// A variant of the swinging animation.
struct WebSwingAnimationConfig
{
	int AnimatorTriggerId = 0;
	bool CanBeUsedForLeftHand = false;
	bool CanBeUsedForRightHand = false;

	DESCRIBED(WebSwingAnimationConfig)
};

// The animation with which he lets go, if the swing's angle is between these two.
struct WebSwingCompleteConfig
{
	Vector2 AngleBorders;
	AnimatorTriggerInfo ReleaseAnimation;

	DESCRIBED(WebSwingCompleteConfig)
};

// Speeds are metres a second. The angle of a swing is the rope's to the vertical: below 0 while he comes down, above it while
// he rises. Curves that name no other measure go by that angle, in degrees.
struct WebSwingingSkillModel final : ActiveSkillModel
{
	Owned<IUnitCondition> RunSkillCondition;
	float MaxYVelocityCondition = 0; // he begins to swing when he rises no faster than this

	// While the button is held he goes on to the next swing by himself: at this angle, or when his speed is down to this part
	// of the swing's best speed.
	bool AutoSwinging = false;
	float AngleForAutoWebSwinging = 0;
	float SpeedDecreeseForAutoWebSwinging = 0.9f;

	// From the ground he jumps first.
	float JumpFromPillarSpeed = 0; // added to the jump, if he stands on a perch
	std::shared_ptr<const JumpSkillModel> JumpModel;

	std::shared_ptr<const EffectPreset> WebShootLeftHandEffect;
	std::shared_ptr<const EffectPreset> WebShootRightHandEffect;
	SoundKey WebShootSound;
	std::string WebSwingAnimationTriggerKey;
	std::string WebSwingAnimationTriggerIdKey;
	List<WebSwingAnimationConfig> WebSwingAnimationConfigs = Empty;
	std::string SwingAngleStateKey = "WebSwingAngle";
	bool ShowWebSpawnAnimation = false; // the swing's animation waits for the web's
	AnimatorTriggerInfo LeftHandWebRelease;
	AnimatorTriggerInfo RightHandWebRelease;
	List<WebSwingCompleteConfig> CompleteSwingConfigs = Empty;
	float WebLifetime = 1; // seconds until the web is gone after he has let go

	// How he flies off.
	Curve ReleaseVelocityDirection; // degrees upwards, by the swing's angle
	Curve ReleaseVelocityForce;     // metres a second added to his speed, by the swing's angle
	float ReleaseVelocityMinimalY = 0;
	float VelocityScale = 0;
	Curve ScaleVelocityAnglePattern;

	float SwingInitialSpeedScale = 1.3f;
	bool ResetSpeed = false;
	float VelocityMinimal = 0; // the least speed with which a swing begins
	float VelocityLimit = 0;
	float VelocityChangeSpeed = 0; // the larger, the longer he keeps the speed that he had
	float TensionPower = 1.1f;
	Curve TensionPowerPattern;
	float RopeLenghtChangeSpeed = 0;
	float WebMinimalCutLength = 0; // metres left between the swing's lowest point and the ground

	// Degrees a second by which these turn: the way towards the stick or the view, the body, and the angle shown by animations.
	float CameraImpact = 0;
	float RotationSpeed = 0;
	float AnimationAngleSpeed = 0;
	float StickForce = 0; // speed that the stick adds in a second

	// Houses on either side push him away: how strongly depends on the wall's angle, its distance and his speed. The curves get
	// the latter two as parts of their greatest values.
	float BuildingDetectDistance = 0;
	float BuildingReverseForce = 0;
	float BuildingForceScale = 3;
	Curve BuildingForceScalePattern; // by speed
	Curve BuildingForcePattern;      // by distance
	Curve BuildingForceAnglePattern;

	// Above a floor that is near, the rope gets short enough to keep him this far above it.
	float FloorDetectDistance = 0;
	float FloorReverseForce = 0;
	Curve FloorForcePattern; // by distance, as for houses

	List<MathWebConfig> WebSet = Empty; // he shoots a web for each of these, all to one place

	float GetFloorReverseForce(float distance) const;
	float GetBuildingReverseForce(float distance, float speed, float angle) const;

	// A random one of those that fit the angle, or the hand; null if there is none.
	const WebSwingCompleteConfig* GetCompleteConfig(float angle) const;
	const WebSwingAnimationConfig* GetSwingAnimation(WebSwingHand hand) const;

	// The velocity with which he flies off when he lets go at this angle and velocity.
	Vector3 GetReleaseVelocity(float angle, const Vector3& velocity) const;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebSwingingSkillModel)
};

} // namespace rooftop
