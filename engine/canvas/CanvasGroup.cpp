/*
 * Works out what the settings of all groups come to for one object, by walking from the object
 * itself up to the root and combining each group found on the way. Without a group, the object is
 * fully opaque, interactable and hit.
 */
#include "engine/canvas/CanvasGroup.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(CanvasGroup, Component, Opacity, IsInteractable, BlocksHits)

namespace {

template<class Look>
void ForGroupsAbove(const SceneObject& object, Look look)
{
	for (const SceneObject* above = &object; above; above = above->Parent())
		if (const CanvasGroup* group = above->Find<CanvasGroup>())
			look(*group);
}

} // namespace

float CanvasGroup::OpacityOf(const SceneObject& object)
{
	float opacity = 1;
	// Two groups of 0.5, one above the other, give 0.25.
	ForGroupsAbove(object, [&](const CanvasGroup& group) { opacity *= group.Opacity; });
	return opacity;
}

bool CanvasGroup::IsInteractableAt(const SceneObject& object)
{
	bool isInteractable = true;
	ForGroupsAbove(object, [&](const CanvasGroup& group) { isInteractable &= group.IsInteractable; });
	return isInteractable;
}

bool CanvasGroup::IsHitAt(const SceneObject& object)
{
	bool isHit = true;
	ForGroupsAbove(object, [&](const CanvasGroup& group) { isHit &= group.BlocksHits; });
	return isHit;
}

} // namespace rooftop
