/*
 * Takes a particle from the pool, gives it an icon and starts its flight with settings drawn from
 * the ranges and curves of this component. The particle then moves by itself and runs the action.
 */
#include "ui/battle/cash/ResourceParticleAnimationController.h"

#include "base/maths/Maths.h"
#include "engine/canvas/Image.h"
#include "ui/battle/cash/ResourceParticle.h"
#include "ui/effects/UiRandomUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(ResourceParticleAnimationController, Component, ParticlePool, Stage1Duration, Stage1Curves, RadiusScale,
	Stage2Duration, Stage2Scale, Stage2Curves)

void ResourceParticleAnimationController::CreateParticle(std::function<void()> finalAction, const Vector3& start,
	float radius, float degrees, const Ref<SceneObject>& target, const SpriteAssetId& icon)
{
	// With a `RadiusScale` of 2, a radius of 10 at 90 degrees gives an offset of 20 along y.
	const Vector3 away = Quaternion::FromEuler({0, 0, degrees}) * Vector3{RadiusScale * radius, 0, 0};
	// The cast is unchecked, so the pool may hold nothing but `ResourceParticle`. Spawning at
	// `start` comes first because `Init` takes the object's position as the start.
	auto& particle = static_cast<ResourceParticle&>(ParticlePool->Spawn(start, Quaternion::Identity));
	particle.Icon->Sprite = icon;
	particle.Init(std::move(finalAction), {
		.Stage1Duration = UiRandomUtility::GetRandom(Stage1Duration),
		.TargetStage1 = start + away,
		.Stage1Movement = UiRandomUtility::GetRandom(Stage1Curves),
		.Stage2Duration = UiRandomUtility::GetRandom(Stage2Duration),
		.Stage2Movement = UiRandomUtility::GetRandom(Stage2Curves),
		.Stage2Scale = Stage2Scale,
		.FinalPoint = target,
	});
}

} // namespace rooftop
