/*
 * Keeps two lists of anchors, counters and defaults, in the order they were added, and searches
 * them from the back so that the latest wins.
 */
#include "ui/anchors/ViewAnchorProviderService.h"

#include <algorithm>
#include <ranges>

namespace rooftop {

Ref<SceneObject> ViewAnchorProviderService::Get(const IResource& resource) const
{
	// Empty anchors are passed over, so an older counter can still answer.
	for (const Counter& counter : std::views::reverse(_counters))
		if (counter.Anchor && counter.Resource->IsMatch(resource))
			return counter.Anchor;
	return {};
}

Ref<SceneObject> ViewAnchorProviderService::GetDefault() const
{
	for (const Ref<SceneObject>& anchor : std::views::reverse(_defaults))
		if (anchor)
			return anchor;
	return {};
}

void ViewAnchorProviderService::Add(const IResource& resource, const Ref<SceneObject>& anchor)
{
	// Cloned, so the entry doesn't depend on the caller's resource.
	_counters.push_back({resource.Clone(), anchor});
}

void ViewAnchorProviderService::AddDefault(const Ref<SceneObject>& anchor)
{
	// Moves a known anchor to the end: with A, B in the list, adding A gives B, A.
	RemoveDefault(anchor);
	_defaults.push_back(anchor);
}

void ViewAnchorProviderService::Remove(const IResource& resource, const Ref<SceneObject>& anchor)
{
	// Takes out one entry, the oldest match, so an anchor added twice needs two removals.
	auto found = std::ranges::find_if(_counters, [&](const Counter& counter) {
		return counter.Anchor == anchor && counter.Resource->IsMatch(resource);
	});
	if (found != _counters.end())
		_counters.erase(found);
}

void ViewAnchorProviderService::RemoveDefault(const Ref<SceneObject>& anchor) { std::erase(_defaults, anchor); }

} // namespace rooftop
