#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"

#include <functional>

namespace rooftop {

class LineRenderer;

// The line that shows where a gun aims: at its target, if it was given one, or else as far as it looks.
class WeaponLaser : public Component
{
public:
	Ref<LineRenderer> Laser;
	Ref<SceneObject> LaserEndPointObject; // the spot at its end, if it has one
	float MaxDistance = 100;
	float ShowDuration = 0.1f;            // seconds in which it becomes as wide as it was authored

	void SetLaserEnabled(bool isEnabled);
	void SetTarget(std::function<Vector3()> target) { _target = std::move(target); }

	void WhenCreated() override;
	void Update() override;

	DESCRIBED(WeaponLaser)

private:
	Vector3 FindEnd() const;

	std::function<Vector3()> _target;
	LayerMask _hitLayers;
	float _lineWidth = 1;
	bool _isLaserEnabled = false;
};

} // namespace rooftop
