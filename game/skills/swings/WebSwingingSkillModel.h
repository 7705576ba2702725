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

// How he lets go between two angles of the swing.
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
	float MaxYVelocityCondition = 0; // he swings once he rises no faster

	// He swings on by himself while the button is held: at this angle, or when he has slowed down to this part of the best
	// speed of the swing.
	bool AutoSwinging = false;
	float AngleForAutoWebSwinging = 0;
	float SpeedDecreeseForAutoWebSwinging = 0.9f;

	// Off the ground he jumps first.
	float JumpFromPillarSpeed = 0; // on top of it
	std::shared_ptr<const JumpSkillModel> JumpModel;

	std::shared_ptr<const EffectPreset> WebShootLeftHandEffect;
	std::shared_ptr<const EffectPreset> WebShootRightHandEffect;
	SoundKey WebShootSound;
	std::string WebSwingAnimationTriggerKey;
	std::string WebSwingAnimationTriggerIdKey;
	List<WebSwingAnimationConfig> WebSwingAnimationConfigs = Empty;
	std::string SwingAngleStateKey = "WebSwingAngle";
	bool ShowWebSpawnAnimation = false; // the swinging one waits for it
	AnimatorTriggerInfo LeftHandWebRelease;
	AnimatorTriggerInfo RightHandWebRelease;
	List<WebSwingCompleteConfig> CompleteSwingConfigs = Empty;
	float WebLifetime = 1; // seconds after he has let go

	// How he flies off.
	Curve ReleaseVelocityDirection; // degrees upwards
	Curve ReleaseVelocityForce;     // so much faster
	float ReleaseVelocityMinimalY = 0;
	float VelocityScale = 0;
	Curve ScaleVelocityAnglePattern;

	float SwingInitialSpeedScale = 1.3f;
	bool ResetSpeed = false;
	float VelocityMinimal = 0; // at the beginning
	float VelocityLimit = 0;
	float VelocityChangeSpeed = 0; // the larger, the longer he keeps the speed that he had
	float TensionPower = 1.1f;
	Curve TensionPowerPattern;
	float RopeLenghtChangeSpeed = 0;
	float WebMinimalCutLength = 0; // metres that are left below the rope's lowest point

	// Degrees a second: towards where the player steers or looks, of the body, and of the angle that the animator is told.
	float CameraImpact = 0;
	float RotationSpeed = 0;
	float AnimationAngleSpeed = 0;
	float StickForce = 0; // speed that the stick adds, each second

	// Houses on either side push him away: by the wall's angle, the distance and the speed. The latter two are parts of the
	// most.
	float BuildingDetectDistance = 0;
	float BuildingReverseForce = 0;
	float BuildingForceScale = 3;
	Curve BuildingForceScalePattern; // by speed
	Curve BuildingForcePattern;      // by distance
	Curve BuildingForceAnglePattern;

	// The rope gets as short as it takes to keep him that far above a floor that is near.
	float FloorDetectDistance = 0;
	float FloorReverseForce = 0;
	Curve FloorForcePattern; // by distance, too

	List<MathWebConfig> WebSet = Empty; // one web each

	float GetFloorReverseForce(float distance) const;
	float GetBuildingReverseForce(float distance, float speed, float angle) const;

	// Any of those that fit; null if there is none.
	const WebSwingCompleteConfig* GetCompleteConfig(float angle) const;
	const WebSwingAnimationConfig* GetSwingAnimation(WebSwingHand hand) const;

	// How fast he flies off whose swing had this speed, and where to.
	Vector3 GetReleaseVelocity(float angle, const Vector3& velocity) const;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebSwingingSkillModel)
};

} // namespace rooftop
