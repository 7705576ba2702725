/*
 * Works out a load's progress from the copier's counts.
 */
#include "engine/scene/SceneLoad.h"

namespace rooftop {

float SceneLoad::Progress() const
{
	if (!_loaded.Task().IsPending())
		return 1;
	// An empty scene counts as one, so nothing is divided by zero.
	float whole = static_cast<float>(std::max<std::size_t>(_copier.Count(), 1));
	return 0.9f * static_cast<float>(_copier.FilledCount()) / whole;
}

} // namespace rooftop
