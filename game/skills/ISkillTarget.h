#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
class SceneObject;

// What a running skill aims at. The camera turns there.
class ISkillTarget
{
public:
	virtual ~ISkillTarget() = default;

	virtual Vector3 TargetPosition() const = 0; // where the target was last, if it is gone
	virtual SceneObject* Target() const = 0;    // null for a mere place, and for what is gone
	virtual IUnit* Unit() const = 0;            // null if the target is no unit
	virtual bool IsCameraRotationBlocked() const = 0;
};

} // namespace rooftop
