#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Gradient.h"
#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

class SpriteRenderer;

// One icon of the danger; the danger goes from 0 to 1.
struct DangerSprite
{
	Ref<SpriteRenderer> Sprite;
	rooftop::Gradient Gradient;
	Curve ScaleProgress; // by the danger: 0 is the base scale, 1 the target scale
	Vector3 BaseScale = Vector3::One;
	Vector3 TargetScale = Vector3::One;

	void SetThreat(float threat) const;

	DESCRIBED(DangerSprite)
};

// Shows over a hero's head how soon he will be hit.
class DangerIndicator : public Component
{
public:
	List<DangerSprite> Icons = Empty; // authored as they are without danger

	void SetActive(bool isActive);
	void SetThreat(float amount);

	DESCRIBED(DangerIndicator)

private:
	float _currentThreat = 0;
};

} // namespace rooftop
