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
// wait for exactly that.
//
// Each member does nothing here and answers nothing, 0 or null. So skins override what they can show, and a unit
// without one can be asked all the same.
class IUnitAnimator
{
public:
	virtual ~IUnitAnimator() = default;

	virtual bool IsExist() const { return false; }     // there is a skin, and something that animates it
	virtual SceneObject* SkinTransform() const { return nullptr; }

	// --- Animations

	// Plays a variant of a trigger and answers how long it lasts. One that isn't authored is replaced by another, one
	// without a name is nothing.
	virtual float SetTrigger(std::string_view trigger, int index);
	virtual float SetTrigger(const AnimatorTriggerInfo& trigger);

	// The same figures without playing anything.
	virtual float GetDuration(const AnimatorTriggerInfo& trigger) const;
	virtual float GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const;
	virtual std::string_view GetAnimationName(const AnimatorTriggerInfo& trigger) const;

	virtual float TakeHit(int hitIndex);               // below 0 it is one of the defaults, also for deaths
	virtual void Death(bool isDead, int deathIndex);
	virtual void InterruptToIdle();

	virtual void ToggleTrigger(AnimatorKey trigger);
	virtual void ResetTrigger(AnimatorKey trigger);
	virtual void ResetAllTriggers();                   // the common ones
	virtual void SetAnimatorBool(AnimatorKey parameter, bool value);
	virtual void SetAnimatorFloat(AnimatorKey parameter, float value);
	virtual void SetAnimatorInt(AnimatorKey parameter, int value);

	// What clips tell, by the names in `AnimatorEventsConfig`; and the same told by the game.
	const Event<std::string_view>& AnimationEvent() const { return _animationEvent; }
	virtual void AnimatorEvent(std::string_view name) { _animationEvent.Tell(name); }

	// The unit did something: special idle animations wait again.
	virtual void HandleAction();

	virtual float AnimatorSpeed() const { return 0; }
	virtual void SetAnimatorSpeed(float speed);
	virtual void SetAnimatorCullingMode(AnimatorCullingMode mode);

	// --- Movement, as the last values that were set

	virtual float MovementSpeed() const { return 0; }  // 1 is running, below 0 is backwards
	virtual void SetMovementSpeed(float speed);
	virtual float MovementSpeedCorrector() const { return 0; }
	virtual void SetMovementSpeedCorrector(float factor);
	virtual Vector2 MovementDirection() const { return {}; }
	virtual void SetMovementDirection(Vector2 direction);
	virtual void SetTurnSpeed(float speed);            // the same as the direction's x
	virtual void SetForwardTilt(float tilt);
	virtual void SetIsClimbing(bool isClimbing);
	virtual void SetClimbSpeed(float speed);

	// Whether clips move the skin, and by how much they did in the last frame.
	virtual bool ApplyRootMotion() const { return false; }
	virtual void SetApplyRootMotion(bool isApplied);
	virtual Vector3 DeltaPosition() const { return {}; }
	virtual Quaternion RootRotation() const { return Quaternion::Identity; }

	// --- Styles

	virtual void SetStyles(const UnitAnimationsStyles& styles, bool startTrigger);
	virtual void SetWeaponType(WeaponEquipType hands, bool startTrigger);

	// --- Skin and bones

	virtual void SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId);
	virtual rooftop::CharacterSkinId CharacterSkinId() const { return {}; }
	virtual SkinnedMeshRenderer* SelectedSkin() const { return nullptr; }
	virtual std::span<const Ref<SkinnedMeshRenderer>> SelectedSkinMeshes() const { return {}; } // all levels of detail
	virtual std::span<const Ref<Renderer>> ActiveRenderers() const { return {}; }
	const Property<bool>& Invisible() const { return _invisible; }

	virtual SceneObject* GetBone(HumanBone bone) const;
	virtual SceneObject* GetBone(std::string_view path) const;
	virtual Vector3 FootPosition() const { return {}; }

	virtual void SetElementEnabled(AvatarMeshElement element, bool isEnabled);
	virtual AvatarElementContainer* GetElementContainer(AvatarMeshElement element) const;

	virtual IUnitIK* IK() const { return nullptr; }
	virtual IRepulsorsSystem* Repulsors() const { return nullptr; }
	virtual IWingsSuit* Wings() const { return nullptr; }
	virtual rooftop::DangerIndicator* DangerIndicator() const { return nullptr; }
	virtual void SetThreat(float amount);

	// --- Effects. They come from pools, go back by themselves, and are null where there is none.

	virtual SceneObject* CreateEffect(const EffectPreset& preset);
	virtual EffectPoolableElement* CreateAndPlayEffect(const EffectPreset& preset);
	virtual void PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>& preset);
	virtual void ShowEffect(PoolableElementId effect, const Vector3& position);
	virtual void ShowHitEffect(PoolableElementId effect);
	virtual void ShowHitEffect(PoolableElementId effect, HumanBone bone);
	virtual void ShowRestoreHealthEffect(RestoreHealthMethod method);
	virtual void ShowDustEffectLand();

	// --- Highlights

	virtual void SetOutline(bool isEnabled, float duration);
	virtual void SetSeeThrough(SeeThroughMode mode);
	virtual void EnableFresnel(float strength, float power, const Color& color, float activationDuration);
	virtual void DisableFresnel(float fadeOutDuration);
	virtual void EnableOverlay(float strength, float blending, const Color& color, float activationDuration);
	virtual void DisableOverlay(float fadeOutDuration);

	// --- The player's camera

	virtual void SetCameraToGameState();
	virtual void CompleteCameraBlend();
	virtual void CamShake(float intensity);
	virtual void CamShake(const ShakeCameraSettings& settings);
	virtual void SlowMotion(float duration);
	virtual void SlowMotion(const SlowMotionSettings& settings);
	virtual void Zoom(const ZoomSettings& settings);

protected:
	Event<std::string_view> _animationEvent;
	Property<bool> _invisible;
};

} // namespace rooftop
