#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Shows one of several objects by chance.
class RandomObjectActivator : public Component, public ClipListener
{
public:
	List<Ref<SceneObject>> ObjectVariants = Empty;

	void ActivateRandom();
	void WhenCreated() override { ActivateRandom(); }

	CALLED_BY_CONTENT(ActivateRandom)
	DESCRIBED(RandomObjectActivator)
};

} // namespace rooftop
