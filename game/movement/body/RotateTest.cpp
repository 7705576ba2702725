#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/movement/body/ThirdPersonMovement.h"

namespace rooftop {

namespace {

// For trying turns: a unit looks at a place as soon as this is enabled, whatever else it does.
class RotateTest final : public Component
{
public:
	Vector3 Dir;        // the place in the world
	float Rotation = 0; // nothing asks for it
	Ref<ThirdPersonMovement> Movement;

	void WhenEnabled() override { Movement->LookAtTarget(Dir, true); }

	DESCRIBED(RotateTest)
};

} // namespace

DESCRIBE_DERIVED(RotateTest, Component, Dir, Rotation, Movement)

} // namespace rooftop
