#pragma once

#include "base/events/Subscription.h"
#include "base/records/Describe.h"
#include "engine/animation/HumanBone.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimationsStyle.h"
#include "game/units/UnitSkin.h"
#include "game/units/animator/AnimatorChildsSettings.h"

#include <optional>

namespace rooftop {

class Container;
class EffectsPoolsManger;
class ICameraManager;
struct UnitAnimatorPreset;

// A skin whose limbs move. It stands on the skin's object beside an `Animator`, whose rules are those of the preset.
class AbstractUnitAnimator : public Component, public IUnitAnimator, public UnitSkin
{
public:
	std::shared_ptr<const UnitAnimatorPreset> Preset;
	std::shared_ptr<const SceneObject> Skeleton; // bones that many skins share, if they aren't below it already
	float SwitchToSpecialIdleDelay = 2; // seconds without anything to do until a special idle animation
	float InSpecialIdleDuration = 2;    // how much longer it takes until the next one
	using UnitSkin::BonesMap;
	using UnitSkin::SkinVariants;
	List<Owned<IAnimatorChildsSettings>> BoneSettings = Empty;

	void Construct(EffectsPoolsManger& effects, ICameraManager& cameras);
	void WhenEnabled() override;
	void WhenDisabled() override;

	bool IsExist() const override { return !IsGone() && _animator; }
	UnitSkin& Skin() override { return *this; }

	using IUnitAnimator::SetTrigger;
	float SetTrigger(std::string_view trigger, int index) override;
	float GetDuration(const AnimatorTriggerInfo& trigger) const override;
	float GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const override;
	std::string_view GetAnimationName(const AnimatorTriggerInfo& trigger) const override;
	float TakeHit(int hitIndex) override;
	void Death(bool isDead, int deathIndex) override;
	void AnimatorEvent(std::string_view name) override;
	void HandleAction() override;
	void UnitReactionStateChanged() override { HandleAction(); }
	void SetStyles(const UnitAnimationsStyles& styles, bool startTrigger) override;
	void SetAnimatorCullingMode(AnimatorCullingMode mode) override;

	// For animations that had the player's camera to themselves: puts the camera of play behind him again, without a glide.
	void SetCameraToGameState();
	void CompleteCameraBlend();

	DESCRIBED(AbstractUnitAnimator)

protected:
	ICameraManager* _cameras = nullptr;

private:
	int GetValidIndex(std::string_view trigger, int index) const;

	// The relaxed style out of battle if there is one, or else that of battle. Null before `SetStyles`.
	const UnitAnimationsStyle* Style() const;
	void RefreshStyle();
	void AttributesChanged();

	Flow<> PlaySpecialIdles();
	void StopSpecialIdle();
	bool CanStartSpecialIdle() const;
	bool IsUsingSkill() const;
	int NextSpecialIdle();

	std::optional<UnitAnimationsStyles> _styles;
	double _lastActionTime = 0;
	bool _isInSpecialIdle = false;
	int _specialIdles = 0; // counts those that were played, to choose the next

	Subscription _attributesChange;
	Subscription _hit;
	Subscription _weaponChange;
};

} // namespace rooftop
