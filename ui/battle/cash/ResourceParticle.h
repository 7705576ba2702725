#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "studio/pools/ProgressivePool.h"

#include <functional>

namespace rooftop {

class Image;

struct ResourceParticleAnimationConfig
{
	float Stage1Duration = 0;
	Vector3 TargetStage1;
	Curve Stage1Movement;
	float Stage2Duration = 0;
	Curve Stage2Movement;
	Vector2 Stage2Scale;          // at its beginning and at its end
	Ref<SceneObject> FinalPoint;
};

// An icon that moves away from where something was won, and then flies to its counter. Real time counts.
class ResourceParticle : public OldPoolObject
{
public:
	Ref<Image> Icon;

	void Reset() override;

	// The action runs once: when it arrives, or else before its next flight.
	void Init(std::function<void()> finalAction, ResourceParticleAnimationConfig config);

	void Update() override;

	DESCRIBED(ResourceParticle)

private:
	enum class Stage
	{
		Default,
		Emitting,
		MoveToTarget,
		Complete,
	};

	void Spread();
	void Fly();
	void RunFinalAction();

	ResourceParticleAnimationConfig _animationConfig;
	Vector3 _startPosition;
	Vector3 _finalTarget;
	std::function<void()> _finalAction;
	Stage _animationStage = Stage::Default;
	float _currentDuration = 0; // of the stage
};

} // namespace rooftop
