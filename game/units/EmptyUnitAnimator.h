#pragma once

#include "base/ids/PoolableElementId.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

// Shows nothing and answers nothing, 0 or null: a unit without a skin has it, and skins that can show little derive from it.
class EmptyUnitAnimator : public IUnitAnimator
{
public:
	bool IsExist() const override { return false; }
	SceneObject* SkinTransform() const override { return nullptr; }
	float SetTrigger(std::string_view, int) override { return 0; }
	float SetTrigger(const AnimatorTriggerInfo&) override { return 0; }
	float GetDuration(const AnimatorTriggerInfo&) const override { return 0; }
	float GetDurationAfterHit(const AnimatorTriggerInfo&) const override { return 0; }
	std::string_view GetAnimationName(const AnimatorTriggerInfo&) const override { return {}; }
	float TakeHit(int) override { return 0; }
	void Death(bool, int) override {}
	void InterruptToIdle() override {}
	void ToggleTrigger(AnimatorKey) override {}
	void ResetTrigger(AnimatorKey) override {}
	void ResetAllTriggers() override {}
	void SetAnimatorBool(AnimatorKey, bool) override {}
	void SetAnimatorFloat(AnimatorKey, float) override {}
	void SetAnimatorInt(AnimatorKey, int) override {}
	void HandleAction() override {}
	void UnitReactionStateChanged() override {}
	float AnimatorSpeed() const override { return 0; }
	void SetAnimatorSpeed(float) override {}
	void SetAnimatorCullingMode(AnimatorCullingMode) override {}
	float MovementSpeed() const override { return 0; }
	void SetMovementSpeed(float) override {}
	float MovementSpeedCorrector() const override { return 0; }
	void SetMovementSpeedCorrector(float) override {}
	Vector2 MovementDirection() const override { return {}; }
	void SetMovementDirection(Vector2) override {}
	void SetTurnSpeed(float) override {}
	void SetForwardTilt(float) override {}
	void SetIsClimbing(bool) override {}
	void SetClimbSpeed(float) override {}
	bool ApplyRootMotion() const override { return false; }
	void SetApplyRootMotion(bool) override {}
	Vector3 DeltaPosition() const override { return {}; }
	Quaternion RootRotation() const override { return Quaternion::Identity; }
	void SetStyles(const UnitAnimationsStyles&, bool) override {}
	void SetWeaponType(WeaponEquipType, bool) override {}
	void SelectSkin(int, bool, rooftop::CharacterSkinId) override {}
	rooftop::CharacterSkinId CharacterSkinId() const override { return {}; }
	SkinnedMeshRenderer* SelectedSkin() const override { return nullptr; }
	std::span<const Ref<SkinnedMeshRenderer>> SelectedSkinMeshes() const override { return {}; }
	std::span<const Ref<Renderer>> ActiveRenderers() const override { return {}; }
	SceneObject* GetBone(HumanBone) const override { return nullptr; }
	SceneObject* GetBone(std::string_view) const override { return nullptr; }
	Vector3 FootPosition() const override { return {}; }
	void SetElementEnabled(AvatarMeshElement, bool) override {}
	AvatarElementContainer* GetElementContainer(AvatarMeshElement) const override { return nullptr; }
	IUnitIK* IK() const override { return nullptr; }
	IRepulsorsSystem* Repulsors() const override { return nullptr; }
	IWingsSuit* Wings() const override { return nullptr; }
	rooftop::DangerIndicator* DangerIndicator() const override { return nullptr; }
	void SetThreat(float) override {}
	SceneObject* CreateEffect(const EffectPreset&) override { return nullptr; }
	EffectPoolableElement* CreateAndPlayEffect(const EffectPreset&) override { return nullptr; }
	void PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>&) override {}
	void ShowEffect(PoolableElementId, const Vector3&) override {}
	void ShowHitEffect(PoolableElementId) override {}
	void ShowHitEffect(PoolableElementId, HumanBone) override {}
	void ShowRestoreHealthEffect(RestoreHealthMethod) override {}
	void ShowDustEffectLand() override {}
	void WebHide() override {}
	void WebHideAll() override {}
	void SetOutline(bool, float) override {}
	void SetSeeThrough(SeeThroughMode) override {}
	void EnableFresnel(float, float, const Color&, float) override {}
	void DisableFresnel(float) override {}
	void EnableOverlay(float, float, const Color&, float) override {}
	void DisableOverlay(float) override {}
	void SetCameraToGameState() override {}
	void CompleteCameraBlend() override {}
	void CamShake(float) override {}
	void CamShake(const ShakeCameraSettings&) override {}
	void SlowMotion(float) override {}
	void SlowMotion(const SlowMotionSettings&) override {}
	void Zoom(const ZoomSettings&) override {}
};

} // namespace rooftop
