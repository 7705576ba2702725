#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class AbstractUnitAnimator;
class SceneObject;

// What a skin does when its clips tell an event. If both events have the same name, it is enabled, then disabled.
struct IAnimatorChildsSettings : Polymorphic
{
	AnimatorEventName EnableEvent;
	AnimatorEventName DisableEvent;

	virtual void Enable(AbstractUnitAnimator& skin) const = 0;
	virtual void Disable(AbstractUnitAnimator& skin) const = 0;

	DESCRIBED(IAnimatorChildsSettings)
};

enum class AnimatorAction
{
	ResetGameCamera = 0,
	CompleteCameraBlend = 1,
};
ENUM(AnimatorAction, ResetGameCamera, CompleteCameraBlend)

struct AnimatorActionsSettings final : IAnimatorChildsSettings
{
	List<AnimatorAction> EnableActions = Empty;
	List<AnimatorAction> DisableActions = Empty;

	void Enable(AbstractUnitAnimator& skin) const override;
	void Disable(AbstractUnitAnimator& skin) const override;

	DESCRIBED(AnimatorActionsSettings)
};

// Shows and hides a bone with all that hangs on it.
struct AnimatorBoneSettings final : IAnimatorChildsSettings
{
	std::string BoneName; // the bone's name, or its path below the skin

	void Enable(AbstractUnitAnimator& skin) const override;
	void Disable(AbstractUnitAnimator& skin) const override;

	DESCRIBED(AnimatorBoneSettings)
};

struct AnimatorGameObjectSettings final : IAnimatorChildsSettings
{
	List<Ref<SceneObject>> Objects = Empty;

	void Enable(AbstractUnitAnimator& skin) const override;
	void Disable(AbstractUnitAnimator& skin) const override;

	DESCRIBED(AnimatorGameObjectSettings)
};

} // namespace rooftop
