#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "engine/flow/Flow.h"
#include "ui/battle/cash/MoveResourcePopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class ResourceParticleAnimationController;

// The layer on which icons fly to their counter, each with its share of the amount.
class MoveResourcePopupView : public View<MoveResourcePopupView, MoveResourcePopupViewModel>
{
public:
	Vector2 SplashEffectRadius;                    // the smallest and the largest radius
	Curve ParticlesCountCurve = Curve::Steady();   // how many icons fly for an amount
	Ref<ResourceParticleAnimationController> ParticlesAnimator;

	// If flights overlap, only the one that arrives last calls back.
	void MoveResources(const MoveResourcesConfig& config, const std::function<void(int)>& particleFinishMovement,
		const CompleteAction& completeAction);

	DESCRIBED(MoveResourcePopupView)

private:
	Flow<> Collect(CompleteAction completeAction);

	int _activeParticlesCount = 0;
};

} // namespace rooftop
