#include "game/units/IUnitAnimator.h"

#include "base/ids/PoolableElementId.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUnitAnimator)

// Without a skin nothing is to be seen.
float IUnitAnimator::SetTrigger(std::string_view, int) { return 0; }
float IUnitAnimator::SetTrigger(const AnimatorTriggerInfo&) { return 0; }
float IUnitAnimator::GetDuration(const AnimatorTriggerInfo&) const { return 0; }
float IUnitAnimator::GetDurationAfterHit(const AnimatorTriggerInfo&) const { return 0; }
std::string_view IUnitAnimator::GetAnimationName(const AnimatorTriggerInfo&) const { return {}; }
float IUnitAnimator::TakeHit(int) { return 0; }
void IUnitAnimator::Death(bool, int) {}
void IUnitAnimator::InterruptToIdle() {}
void IUnitAnimator::ToggleTrigger(AnimatorKey) {}
void IUnitAnimator::ResetTrigger(AnimatorKey) {}
void IUnitAnimator::ResetAllTriggers() {}
void IUnitAnimator::SetAnimatorBool(AnimatorKey, bool) {}
void IUnitAnimator::SetAnimatorFloat(AnimatorKey, float) {}
void IUnitAnimator::SetAnimatorInt(AnimatorKey, int) {}
void IUnitAnimator::HandleAction() {}
void IUnitAnimator::SetAnimatorSpeed(float) {}
void IUnitAnimator::SetAnimatorCullingMode(AnimatorCullingMode) {}
void IUnitAnimator::SetMovementSpeed(float) {}
void IUnitAnimator::SetMovementSpeedCorrector(float) {}
void IUnitAnimator::SetMovementDirection(Vector2) {}
void IUnitAnimator::SetTurnSpeed(float) {}
void IUnitAnimator::SetForwardTilt(float) {}
void IUnitAnimator::SetIsClimbing(bool) {}
void IUnitAnimator::SetClimbSpeed(float) {}
void IUnitAnimator::SetApplyRootMotion(bool) {}
void IUnitAnimator::SetStyles(const UnitAnimationsStyles&, bool) {}
void IUnitAnimator::SetWeaponType(WeaponEquipType, bool) {}
void IUnitAnimator::SelectSkin(int, bool, rooftop::CharacterSkinId) {}
SceneObject* IUnitAnimator::GetBone(HumanBone) const { return nullptr; }
SceneObject* IUnitAnimator::GetBone(std::string_view) const { return nullptr; }
void IUnitAnimator::SetElementEnabled(AvatarMeshElement, bool) {}
AvatarElementContainer* IUnitAnimator::GetElementContainer(AvatarMeshElement) const { return nullptr; }
void IUnitAnimator::SetThreat(float) {}
SceneObject* IUnitAnimator::CreateEffect(const EffectPreset&) { return nullptr; }
EffectPoolableElement* IUnitAnimator::CreateAndPlayEffect(const EffectPreset&) { return nullptr; }
void IUnitAnimator::PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>&) {}
void IUnitAnimator::ShowEffect(PoolableElementId, const Vector3&) {}
void IUnitAnimator::ShowHitEffect(PoolableElementId) {}
void IUnitAnimator::ShowHitEffect(PoolableElementId, HumanBone) {}
void IUnitAnimator::ShowRestoreHealthEffect(RestoreHealthMethod) {}
void IUnitAnimator::ShowDustEffectLand() {}
void IUnitAnimator::SetOutline(bool, float) {}
void IUnitAnimator::SetSeeThrough(SeeThroughMode) {}
void IUnitAnimator::EnableFresnel(float, float, const Color&, float) {}
void IUnitAnimator::DisableFresnel(float) {}
void IUnitAnimator::EnableOverlay(float, float, const Color&, float) {}
void IUnitAnimator::DisableOverlay(float) {}
void IUnitAnimator::SetCameraToGameState() {}
void IUnitAnimator::CompleteCameraBlend() {}
void IUnitAnimator::CamShake(float) {}
void IUnitAnimator::CamShake(const ShakeCameraSettings&) {}
void IUnitAnimator::SlowMotion(float) {}
void IUnitAnimator::SlowMotion(const SlowMotionSettings&) {}
void IUnitAnimator::Zoom(const ZoomSettings&) {}

} // namespace rooftop
