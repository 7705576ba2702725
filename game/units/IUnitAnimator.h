#pragma once

#include "base/Ref.h"
#include "base/events/Property.h"
#include "base/ids/CharacterSkinId.h"
#include "base/maths/Quaternion.h"
#include "base/maths/Vector2.h"
#include "engine/animation/AnimatorKey.h"

#include <span>
#include <string_view>

namespace rooftop {

class AvatarElementContainer;
class DangerIndicator;
class EffectPoolableElement;
class IRepulsorsSystem;
class IUnitIK;
class IWingsSuit;
class Renderer;
class SceneObject;
class SkinnedMeshRenderer;
enum class AnimatorCullingMode;
enum class AvatarMeshElement;
enum class HumanBone;
enum class RestoreHealthMethod;
enum class SeeThroughMode;
enum class WeaponEquipType;
struct AnimatorTriggerInfo;
struct Color;
struct EffectPreset;
struct PoolableElementId;
struct ShakeCameraSettings;
struct SlowMotionSettings;
struct UnitAnimationsStyles;
struct ZoomSettings;
template<class T> struct SkinnedPreset;

// How a unit looks and moves its limbs: the skin on its body. It tells in seconds how long animations last, and skills
// wait for exactly that. A unit without a skin has an `EmptyUnitAnimator`, so that it can be asked all the same.
class IUnitAnimator
{
public:
	virtual ~IUnitAnimator() = default;

	virtual bool IsExist() const = 0; // there is a skin, and something that animates it
	virtual SceneObject* SkinTransform() const = 0;

	// --- Animations

	// Plays a variant of a trigger and answers how long it lasts. One that isn't authored is replaced by another, one
	// without a name is nothing.
	virtual float SetTrigger(std::string_view trigger, int index) = 0;
	virtual float SetTrigger(const AnimatorTriggerInfo& trigger) = 0;

	// The same figures without playing anything.
	virtual float GetDuration(const AnimatorTriggerInfo& trigger) const = 0;
	virtual float GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const = 0;
	virtual std::string_view GetAnimationName(const AnimatorTriggerInfo& trigger) const = 0;

	virtual float TakeHit(int hitIndex) = 0; // below 0 it is one of the defaults, also for deaths
	virtual void Death(bool isDead, int deathIndex) = 0;
	virtual void InterruptToIdle() = 0;

	virtual void ToggleTrigger(AnimatorKey trigger) = 0;
	virtual void ResetTrigger(AnimatorKey trigger) = 0;
	virtual void ResetAllTriggers() = 0; // the common ones
	virtual void SetAnimatorBool(AnimatorKey parameter, bool value) = 0;
	virtual void SetAnimatorFloat(AnimatorKey parameter, float value) = 0;
	virtual void SetAnimatorInt(AnimatorKey parameter, int value) = 0;

	// What clips tell, by the names in `AnimatorEventsConfig`; and the same told by the game.
	const Event<std::string_view>& AnimationEvent() const { return _animationEvent; }
	virtual void AnimatorEvent(std::string_view name) { _animationEvent.Tell(name); }

	// The unit acts, so its skin takes its place: special idle animations wait again, what is stiff stands as it was set up.
	virtual void HandleAction() = 0;
	virtual void UnitReactionStateChanged() = 0; // it acts, as far as it has limbs

	virtual float AnimatorSpeed() const = 0;
	virtual void SetAnimatorSpeed(float speed) = 0;
	virtual void SetAnimatorCullingMode(AnimatorCullingMode mode) = 0;

	// --- Movement, as the last values that were set

	virtual float MovementSpeed() const = 0; // 1 is running, below 0 is backwards
	virtual void SetMovementSpeed(float speed) = 0;
	virtual float MovementSpeedCorrector() const = 0;
	virtual void SetMovementSpeedCorrector(float factor) = 0;
	virtual Vector2 MovementDirection() const = 0;
	virtual void SetMovementDirection(Vector2 direction) = 0;
	virtual void SetTurnSpeed(float speed) = 0; // the same as the direction's x
	virtual void SetForwardTilt(float tilt) = 0;
	virtual void SetIsClimbing(bool isClimbing) = 0;
	virtual void SetClimbSpeed(float speed) = 0;

	// Whether clips move the skin, and by how much they did in the last frame.
	virtual bool ApplyRootMotion() const = 0;
	virtual void SetApplyRootMotion(bool isApplied) = 0;
	virtual Vector3 DeltaPosition() const = 0;
	virtual Quaternion RootRotation() const = 0;

	// --- Styles

	virtual void SetStyles(const UnitAnimationsStyles& styles, bool startTrigger) = 0;
	virtual void SetWeaponType(WeaponEquipType hands, bool startTrigger) = 0;

	// --- Skin and bones

	virtual void SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId) = 0;
	virtual rooftop::CharacterSkinId CharacterSkinId() const = 0;
	virtual SkinnedMeshRenderer* SelectedSkin() const = 0;
	virtual std::span<const Ref<SkinnedMeshRenderer>> SelectedSkinMeshes() const = 0; // all levels of detail
	virtual std::span<const Ref<Renderer>> ActiveRenderers() const = 0;
	const Property<bool>& Invisible() const { return _invisible; }

	virtual SceneObject* GetBone(HumanBone bone) const = 0;
	virtual SceneObject* GetBone(std::string_view path) const = 0;
	virtual Vector3 FootPosition() const = 0;

	virtual void SetElementEnabled(AvatarMeshElement element, bool isEnabled) = 0;
	virtual AvatarElementContainer* GetElementContainer(AvatarMeshElement element) const = 0;

	virtual IUnitIK* IK() const = 0;
	virtual IRepulsorsSystem* Repulsors() const = 0;
	virtual IWingsSuit* Wings() const = 0;
	virtual rooftop::DangerIndicator* DangerIndicator() const = 0;
	virtual void SetThreat(float amount) = 0;

	// --- Effects. They come from pools, go back by themselves, and are null where there is none.

	virtual SceneObject* CreateEffect(const EffectPreset& preset) = 0;
	virtual EffectPoolableElement* CreateAndPlayEffect(const EffectPreset& preset) = 0;
	virtual void PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>& preset) = 0;
	virtual void ShowEffect(PoolableElementId effect, const Vector3& position) = 0;
	virtual void ShowHitEffect(PoolableElementId effect) = 0;
	virtual void ShowHitEffect(PoolableElementId effect, HumanBone bone) = 0;
	virtual void ShowRestoreHealthEffect(RestoreHealthMethod method) = 0;
	virtual void ShowDustEffectLand() = 0;

	// The lines that clips have shot from the hands: the oldest, or each.
	virtual void WebHide() = 0;
	virtual void WebHideAll() = 0;

	// --- Highlights

	virtual void SetOutline(bool isEnabled, float duration) = 0;
	virtual void SetSeeThrough(SeeThroughMode mode) = 0;
	virtual void EnableFresnel(float strength, float power, const Color& color, float activationDuration) = 0;
	virtual void DisableFresnel(float fadeOutDuration) = 0;
	virtual void EnableOverlay(float strength, float blending, const Color& color, float activationDuration) = 0;
	virtual void DisableOverlay(float fadeOutDuration) = 0;

	// --- The player's camera

	virtual void SetCameraToGameState() = 0;
	virtual void CompleteCameraBlend() = 0;
	virtual void CamShake(float intensity) = 0;
	virtual void CamShake(const ShakeCameraSettings& settings) = 0;
	virtual void SlowMotion(float duration) = 0;
	virtual void SlowMotion(const SlowMotionSettings& settings) = 0;
	virtual void Zoom(const ZoomSettings& settings) = 0;

protected:
	Event<std::string_view> _animationEvent;
	Property<bool> _invisible;
};

} // namespace rooftop
