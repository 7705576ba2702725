#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

#include <functional>

namespace rooftop {

class ProgressivePool;

// Lets icons of resources fly. Each draws its times and curves by chance.
class ResourceParticleAnimationController : public Component
{
public:
	Ref<ProgressivePool> ParticlePool; // of `ResourceParticle`
	Vector2 Stage1Duration;            // the shortest and the longest, in seconds
	List<Curve> Stage1Curves;
	float RadiusScale = 2;
	Vector2 Stage2Duration;
	Vector2 Stage2Scale;               // at the beginning and at the end of the flight
	List<Curve> Stage2Curves;

	// The icon first moves away by the radius, in this direction. The action runs when it has reached the target.
	void CreateParticle(std::function<void()> finalAction, const Vector3& start, float radius, float degrees,
		const Ref<SceneObject>& target, const SpriteAssetId& icon);

	DESCRIBED(ResourceParticleAnimationController)
};

} // namespace rooftop
