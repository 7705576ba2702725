/*
 * Turns to the target if there is one, plays the kick, and on the clip's event shakes the camera
 * and sends out one shock wave for each configured angle through FireShot. The waves share one
 * damage object and have no target, so only their first directions differ.
 */
#include "game/skills/ranged/GroundKickSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/ranged/FireShot.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(GroundKickSkillModel, ActiveSkillModel, GroundKickAnimation, EventName, SentDamage, ShakeCameraSettings,
	SpawnBone, ProjectileElementPresetBySkin, Lifetime, ProjectileScale, ProjectileSpeed, ProjectileRotationSpeed,
	AttackDeflectionAngles)
MAKES(GroundKickSkillModel, GroundKickSkill)

Flow<> GroundKickSkill::SkillSequence()
{
	if (Target())
		co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.GroundKickAnimation);
}

void GroundKickSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != _model.EventName)
		return;
	_cameras.Shake(_model.ShakeCameraSettings);
	const Shot wave{
		.Projectile = _model.ProjectileElementPresetBySkin.GetPreset(Unit().Skin().CharacterSkinId()),
		.From = {.Bone = _model.SpawnBone},
		.Speed = _model.ProjectileSpeed,
		.RotationSpeed = _model.ProjectileRotationSpeed,
		.Lifetime = _model.Lifetime,
		.Scale = _model.ProjectileScale,
		.StopsOnHit = false};
	const auto damage = ConstructDamage(_model.SentDamage);
	// Read once, so that all waves fan out from the same heading. The angles turn in the unit's
	// own frame: (0, 30, 0) gives a wave 30 degrees to the side of where the unit faces.
	const Quaternion heading = Unit().Body().Transform().Rotation();
	for (const Vector3& angles : _model.AttackDeflectionAngles)
		FireShot(Unit(), wave, *damage, {.Ahead = heading * Quaternion::FromEuler(angles) * Vector3::Forward});
}

} // namespace rooftop
