/*
 * Sends an amount as a ring of particles from a source to a target. Each particle carries a share
 * and reports it on arrival. Calls that overlap share _activeParticlesCount, and when it falls to
 * 0, Collect waits and ends the movement.
 */
#include "ui/battle/cash/MoveResourcePopupView.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/ResourceParticleAnimationController.h"
#include "ui/effects/UiRandomUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(MoveResourcePopupView, ViewBase, SplashEffectRadius, ParticlesCountCurve, ParticlesAnimator)

namespace {

constexpr float CollectDelay = 1;

} // namespace

void MoveResourcePopupView::MoveResources(const MoveResourcesConfig& config,
	const std::function<void(int)>& particleFinishMovement, const CompleteAction& completeAction)
{
	Object().SetActive(true); // nobody else shows it
	ViewModel()->IsResourceMoving = true;
	const int amount = config.Amount;
	// There are no more particles than units, so that none arrives with a share of 0.
	const int count = std::min(amount, static_cast<int>(ParticlesCountCurve.Evaluate(static_cast<float>(amount))));
	if (count <= 0)
	{
		Flows().Start(Collect(completeAction));
		particleFinishMovement(amount);
		return;
	}
	_activeParticlesCount += count;
	for (int i = 0; i < count; ++i)
	{
		// The first takes the remainder: 10 among 3 gives 4, 3 and 3.
		const int share = amount / count + (i == 0 ? amount % count : 0);
		auto arrive = [this, share, particleFinishMovement, completeAction] {
			particleFinishMovement(share);
			if (--_activeParticlesCount == 0)
				Flows().Start(Collect(completeAction));
		};
		ParticlesAnimator->CreateParticle(arrive, config.SourcePoint->Position(),
			UiRandomUtility::GetRandom(SplashEffectRadius), 360.0f / count * i, config.TargetPoint, config.ResourceIcon);
	}
}

// Takes the action by value, because the flow lives on after its caller has returned.
Flow<> MoveResourcePopupView::Collect(CompleteAction completeAction)
{
	co_await RealSeconds(CollectDelay);
	ViewModel()->IsResourceMoving = false;
	if (completeAction)
		completeAction();
}

} // namespace rooftop
