#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Shows one of several objects by chance.
class RandomObjectActivator : public Component
{
public:
	List<Ref<SceneObject>> ObjectVariants = Empty;

	void ActivateRandom();
	void WhenCreated() override { ActivateRandom(); }

	DESCRIBED(RandomObjectActivator)
};

} // namespace rooftop
