#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/maths/Quaternion.h"
#include "base/maths/Vector2.h"
#include "engine/animation/AnimatorKey.h"

#include <string_view>

namespace rooftop {

class Animator;
class IUnitIK;
class UnitSkin;
enum class AnimatorCullingMode;
enum class WeaponEquipType;
struct AnimatorTriggerInfo;
struct UnitAnimationsStyles;

// How a unit moves its limbs. It tells in seconds how long animations last, and skills wait for exactly that. What the unit
// looks like is its `Skin`. A unit without a skin has an `EmptyUnitAnimator`, so that it can be asked all the same.
class IUnitAnimator
{
public:
	virtual ~IUnitAnimator() = default;

	virtual bool IsExist() const = 0; // whether there is a skin, and something that animates it
	virtual UnitSkin& Skin() = 0;

	// --- Animations

	// Plays a variant of a trigger and returns how long it lasts. If the variant isn't authored, another one plays. A trigger
	// without a name does nothing.
	virtual float SetTrigger(std::string_view trigger, int index) = 0;
	float SetTrigger(const AnimatorTriggerInfo& trigger);

	// These only look the figures up, without playing anything.
	virtual float GetDuration(const AnimatorTriggerInfo& trigger) const = 0;
	virtual float GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const = 0;
	virtual std::string_view GetAnimationName(const AnimatorTriggerInfo& trigger) const = 0;

	virtual float TakeHit(int hitIndex) = 0; // below 0, one of the default animations plays, also for deaths
	virtual void Death(bool isDead, int deathIndex) = 0;
	void InterruptToIdle();

	// Tells the events of animations, by the names in `AnimatorEventsConfig`. The game can tell such an event, too.
	const Event<std::string_view>& AnimationEvent() const { return _animationEvent; }
	virtual void AnimatorEvent(std::string_view name) { _animationEvent.Tell(name); }

	// To be called when the unit acts: special idle animations wait again, and a stiff skin turns back to how it was set up.
	virtual void HandleAction() = 0;
	virtual void UnitReactionStateChanged() = 0; // the same as `HandleAction` for skins with limbs

	virtual void SetStyles(const UnitAnimationsStyles& styles, bool startTrigger) = 0;
	void SetWeaponType(WeaponEquipType hands, bool startTrigger);

	// These hide the web lines that animations have shot from the hands: the oldest one, or all.
	virtual void WebHide() = 0;
	virtual void WebHideAll() = 0;

	virtual void SetAnimatorCullingMode(AnimatorCullingMode mode) = 0;

	// --- Parameters of the animation controller. Skins without limbs only keep the values that can be read.

	void ToggleTrigger(AnimatorKey trigger);
	void ResetTrigger(AnimatorKey trigger);
	void ResetAllTriggers(); // those that all units have
	void SetAnimatorBool(AnimatorKey parameter, bool value);
	void SetAnimatorFloat(AnimatorKey parameter, float value);
	void SetAnimatorInt(AnimatorKey parameter, int value);

	float MovementSpeed() const { return _movementSpeed; } // 1 is running, below 0 is backwards
	void SetMovementSpeed(float speed);
	float MovementSpeedCorrector() const { return _movementSpeedCorrector; }
	void SetMovementSpeedCorrector(float factor);
	Vector2 MovementDirection() const { return _movementDirection; }
	void SetMovementDirection(Vector2 direction);
	void SetTurnSpeed(float speed); // the same as the direction's x
	void SetForwardTilt(float tilt);
	void SetIsClimbing(bool isClimbing);
	void SetClimbSpeed(float speed);

	// --- Limbs

	float AnimatorSpeed() const;
	void SetAnimatorSpeed(float speed);

	// Whether clips move the skin, and by how much they did in the last frame.
	bool ApplyRootMotion() const;
	void SetApplyRootMotion(bool isApplied);
	Vector3 DeltaPosition() const;
	Quaternion RootRotation() const;

	IUnitIK* IK() const; // null without limbs

protected:
	Event<std::string_view> _animationEvent;
	Ref<Animator> _animator; // null without limbs

private:
	void SetIfVisible(float& known, AnimatorKey parameter, float value);

	float _movementSpeed = 0;
	float _movementSpeedCorrector = 0;
	float _climbSpeed = 0;
	Vector2 _movementDirection;
};

} // namespace rooftop
