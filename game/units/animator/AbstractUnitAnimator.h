#pragma once

#include "base/events/Subscription.h"
#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimationsStyle.h"
#include "game/units/animator/AnimatorChildsSettings.h"
#include "game/units/animator/UnitHighlight.h"

#include <vector>

namespace rooftop {

class Animator;
class Container;
class EffectsPoolsManger;
class ICameraManager;
class IUnit;
struct UnitAnimatorPreset;

// A skin whose limbs move. It stands on the skin's object beside an `Animator`, whose rules are those of the preset.
class AbstractUnitAnimator : public Component, public IUnitAnimator
{
public:
	std::shared_ptr<const UnitAnimatorPreset> Preset;
	std::shared_ptr<const SceneObject> Skeleton; // bones that many skins share, if they aren't below it already
	float SwitchToSpecialIdleDelay = 2; // seconds without anything to do until a special idle animation
	float InSpecialIdleDuration = 2;    // and these more until the next

	// The objects of each skin, by its index: in full, and in two levels of fewer details.
	List<Ref<SceneObject>> SkinVariants = Empty;
	List<Ref<SceneObject>> SkinLOD1Variants = Empty;
	List<Ref<SceneObject>> SkinLOD2Variants = Empty;
	Map<HumanBone, Ref<SceneObject>> BonesMap = Empty; // bones that bear another name
	List<Owned<AvatarElementContainer>> ElementContainers = Empty;
	List<Owned<IAnimatorChildsSettings>> BoneSettings = Empty;

	void Construct(EffectsPoolsManger& effects, ICameraManager& cameras);
	void WhenEnabled() override;
	void WhenDisabled() override;

	// Who wears it; null on a stand. Not before it has a parent.
	IUnit* FindUnit() const;

	bool IsExist() const override { return !IsGone() && _animator; }
	SceneObject* SkinTransform() const override { return IsExist() ? &Object() : nullptr; }

	IUnitIK* IK() const override;
	IRepulsorsSystem* Repulsors() const override;
	IWingsSuit* Wings() const override;

	float SetTrigger(std::string_view trigger, int index) override;
	float SetTrigger(const AnimatorTriggerInfo& trigger) override;
	float GetDuration(const AnimatorTriggerInfo& trigger) const override;
	float GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const override;
	std::string_view GetAnimationName(const AnimatorTriggerInfo& trigger) const override;
	float TakeHit(int hitIndex) override;
	void Death(bool isDead, int deathIndex) override;
	void InterruptToIdle() override;
	void ToggleTrigger(AnimatorKey trigger) override;
	void ResetTrigger(AnimatorKey trigger) override;
	void ResetAllTriggers() override;
	void SetAnimatorBool(AnimatorKey parameter, bool value) override;
	void SetAnimatorFloat(AnimatorKey parameter, float value) override;
	void SetAnimatorInt(AnimatorKey parameter, int value) override;
	void AnimatorEvent(std::string_view name) override;
	void HandleAction() override;
	void UnitReactionStateChanged() override { HandleAction(); }
	float AnimatorSpeed() const override;
	void SetAnimatorSpeed(float speed) override;
	void SetAnimatorCullingMode(AnimatorCullingMode mode) override;

	float MovementSpeed() const override { return _movementSpeed; }
	void SetMovementSpeed(float speed) override;
	float MovementSpeedCorrector() const override { return _movementSpeedCorrector; }
	void SetMovementSpeedCorrector(float factor) override;
	Vector2 MovementDirection() const override { return _movementDirection; }
	void SetMovementDirection(Vector2 direction) override;
	void SetTurnSpeed(float speed) override;
	void SetForwardTilt(float tilt) override;
	void SetIsClimbing(bool isClimbing) override;
	void SetClimbSpeed(float speed) override;
	bool ApplyRootMotion() const override;
	void SetApplyRootMotion(bool isApplied) override;
	Vector3 DeltaPosition() const override;
	Quaternion RootRotation() const override;

	void SetStyles(const UnitAnimationsStyles& styles, bool startTrigger) override;
	void SetWeaponType(WeaponEquipType hands, bool startTrigger) override;

	void SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId) override;
	rooftop::CharacterSkinId CharacterSkinId() const override { return _characterSkinId; }
	SkinnedMeshRenderer* SelectedSkin() const override;
	std::span<const Ref<SkinnedMeshRenderer>> SelectedSkinMeshes() const override { return _selectedSkinMeshes; }
	std::span<const Ref<Renderer>> ActiveRenderers() const override { return _activeRenderers; }
	SceneObject* GetBone(HumanBone bone) const override;
	SceneObject* GetBone(std::string_view path) const override;
	Vector3 FootPosition() const override;
	void SetElementEnabled(AvatarMeshElement element, bool isEnabled) override;
	AvatarElementContainer* GetElementContainer(AvatarMeshElement element) const override;
	rooftop::DangerIndicator* DangerIndicator() const override { return _danger.Get(); }
	void SetThreat(float amount) override;

	SceneObject* CreateEffect(const EffectPreset& preset) override;
	EffectPoolableElement* CreateAndPlayEffect(const EffectPreset& preset) override;
	void PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>& preset) override;
	void ShowEffect(PoolableElementId effect, const Vector3& position) override;
	void ShowHitEffect(PoolableElementId effect) override;
	void ShowHitEffect(PoolableElementId effect, HumanBone bone) override;
	void ShowRestoreHealthEffect(RestoreHealthMethod method) override;
	void ShowDustEffectLand() override;

	void SetOutline(bool isEnabled, float duration) override;
	void SetSeeThrough(SeeThroughMode mode) override;
	void EnableFresnel(float strength, float power, const Color& color, float activationDuration) override;
	void DisableFresnel(float fadeOutDuration) override;
	void EnableOverlay(float strength, float blending, const Color& color, float activationDuration) override;
	void DisableOverlay(float fadeOutDuration) override;

	void SetCameraToGameState() override;
	void CompleteCameraBlend() override;
	void CamShake(float intensity) override;
	void CamShake(const ShakeCameraSettings& settings) override;
	void SlowMotion(float duration) override;
	void SlowMotion(const SlowMotionSettings& settings) override;
	void Zoom(const ZoomSettings& settings) override;

	DESCRIBED(AbstractUnitAnimator)

protected:
	Vector3 BodyPosition() const; // of the upper chest

private:
	int GetValidIndex(std::string_view trigger, int index) const;
	void SetIfVisible(float& known, AnimatorKey parameter, float value);

	// The relaxed one out of battle, if there is one; null before any was set.
	const UnitAnimationsStyle* Style() const;
	void RefreshStyle();
	void AttributesChanged();
	void CollectRenderers();
	void SelectVariant(const List<Ref<SceneObject>>& variants, int skinIndex);

	Flow<> PlaySpecialIdles();
	void StopSpecialIdle();
	bool CanStartSpecialIdle() const;
	bool IsUsingSkill() const;
	int NextSpecialIdle();

	Ref<Animator> _animator;
	EffectsPoolsManger* _effects = nullptr;
	ICameraManager* _cameras = nullptr;
	mutable Ref<IUnit> _unit;

	float _movementSpeed = 0;
	float _movementSpeedCorrector = 0;
	float _climbSpeed = 0;
	Vector2 _movementDirection;

	std::optional<UnitAnimationsStyles> _styles;
	double _lastActionTime = 0;
	bool _isInSpecialIdle = false;
	int _specialIdles = 0; // so many were played

	rooftop::CharacterSkinId _characterSkinId;
	bool _hasSkinnedEffects = false;
	mutable Ref<SkinnedMeshRenderer> _selectedSkin;
	std::vector<Ref<SkinnedMeshRenderer>> _selectedSkinMeshes;
	std::vector<Ref<Renderer>> _activeRenderers;
	UnitHighlight _highlight;
	Ref<rooftop::DangerIndicator> _danger;

	Subscription _attributesChange;
	Subscription _hit;
	Subscription _weaponChange;
};

} // namespace rooftop
