/*
 * Activates one randomly chosen variant and deactivates the others; an empty list is left alone.
 */
#include "studio/scene/RandomObjectActivator.h"

#include "base/random/Random.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(RandomObjectActivator, Component, ObjectVariants)

void RandomObjectActivator::ActivateRandom()
{
	if (ObjectVariants.IsEmpty())
		return;
	const int chosen = Random::OfEngine().Next(0, ObjectVariants.Count());
	// Entries whose object is gone are skipped but still count in the draw, so if one of them is
	// chosen, no variant ends up active.
	for (int i = 0; i < ObjectVariants.Count(); ++i)
		if (ObjectVariants[i])
			ObjectVariants[i]->SetActive(i == chosen);
}

} // namespace rooftop
