#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

struct GroupTarget
{
	Ref<SceneObject> Object;
	float Weight = 1;
	float Radius = 1;

	DESCRIBED(GroupTarget)
};

// Keeps its object in the middle of several others, so that a virtual camera can follow all of them.
class TargetGroup : public Component
{
public:
	List<GroupTarget> Targets = Empty;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(TargetGroup)

private:
	friend class CameraLoop;

	void Move();
};

} // namespace rooftop
