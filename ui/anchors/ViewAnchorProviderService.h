/*
 * Declares the service that remembers where resources fly to, with a list for counters and one for
 * defaults.
 */
#pragma once

#include "base/records/Owned.h"
#include "metagame/resources/IResource.h"
#include "ui/anchors/IViewAnchorProviderService.h"

#include <vector>

namespace rooftop {

class ViewAnchorProviderService final : public IViewAnchorProviderService
{
public:
	Ref<SceneObject> Get(const IResource& resource) const override;
	Ref<SceneObject> GetDefault() const override;
	void Add(const IResource& resource, const Ref<SceneObject>& anchor) override;
	void AddDefault(const Ref<SceneObject>& anchor) override;
	void Remove(const IResource& resource, const Ref<SceneObject>& anchor) override;
	void RemoveDefault(const Ref<SceneObject>& anchor) override;

private:
	// One anchor on the screen and the resource it counts. The same pair may stand in the list
	// more than once, as Add doesn't look for it.
	struct Counter
	{
		Owned<IResource> Resource;
		Ref<SceneObject> Anchor;
	};

	std::vector<Counter> _counters; // the latest last, as below
	std::vector<Ref<SceneObject>> _defaults;
};

} // namespace rooftop
