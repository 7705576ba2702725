#pragma once

#include "base/maths/Color.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Renderer;

struct WebConeAnimationKeyData
{
	Vector3 Scale = Vector3::One;
	rooftop::Color Color = {1, 1, 1, 1};

	DESCRIBED(WebConeAnimationKeyData)
};

struct WebConeAnimationData
{
	WebConeAnimationKeyData Key1;
	WebConeAnimationKeyData Key2;
	rooftop::Curve Curve = rooftop::Curve::Steady(); // how far it has changed from one value to the other

	DESCRIBED(WebConeAnimationData)
};

// The web that splashes where a line sticks. It stands below the line's object, which ends at its base and tells it what to show.
class WebConeEffect : public Component
{
public:
	float ConeHeight = 0;
	float AnimationDuration = 0.1f; // seconds that it takes to grow
	WebConeAnimationData SpawnAnimation;
	WebConeAnimationData DestroyAnimation;
	Ref<Renderer> ConeMesh;

	void SetPosition(const Vector3& position, const Vector3& lookDirection);
	void Spawn(float part); // from 0 to 1
	void Despawn(float part);

	DESCRIBED(WebConeEffect)

private:
	void Show(const WebConeAnimationData& animation, float part);
};

} // namespace rooftop
