#pragma once

#include "game/units/IUnitAnimator.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

// Shows nothing, and returns 0 or null. Units without a skin have it, and skins that can show little derive from it.
class EmptyUnitAnimator : public IUnitAnimator, public UnitSkin
{
public:
	bool IsExist() const override { return false; }
	UnitSkin& Skin() override { return *this; }
	float SetTrigger(std::string_view, int) override { return 0; }
	float GetDuration(const AnimatorTriggerInfo&) const override { return 0; }
	float GetDurationAfterHit(const AnimatorTriggerInfo&) const override { return 0; }
	std::string_view GetAnimationName(const AnimatorTriggerInfo&) const override { return {}; }
	float TakeHit(int) override { return 0; }
	void Death(bool, int) override {}
	void HandleAction() override {}
	void UnitReactionStateChanged() override {}
	void SetStyles(const UnitAnimationsStyles&, bool) override {}
	void WebHide() override {}
	void WebHideAll() override {}
	void SetAnimatorCullingMode(AnimatorCullingMode) override {}
};

} // namespace rooftop
