/*
 * Rebuilds the whole row of dots whenever the current or the maximum value is set.
 */
#include "ui/heroes/DotProgressView.h"

#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(DotProgressView, ViewBase, DotsContainer, DotFilledPrototype, DotEmptyPrototype)

void DotProgressView::Refresh()
{
	for (SceneObject& dot : DotsContainer->Children())
		dot.Destroy();
	const int filled = ViewModel()->CurrentValue.Value();
	// 3 of 5 gives three filled dots and two empty ones; 6 of 5 gives six filled.
	for (int i = 0; i < std::max(filled, ViewModel()->MaxValue.Value()); ++i)
		Scenes::Current().Instantiate(i < filled ? *DotFilledPrototype : *DotEmptyPrototype,
			{.Parent = DotsContainer.Get()});
}

} // namespace rooftop
