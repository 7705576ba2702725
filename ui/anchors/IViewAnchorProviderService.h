#pragma once

#include "base/Ref.h"

namespace rooftop {

class SceneObject;
struct IResource;

// The places of the screen that resources fly to and from: their counters, and one where nobody names a better one.
class IViewAnchorProviderService
{
public:
	virtual ~IViewAnchorProviderService() = default;

	// The counter that showed last; none if there is none on the screen.
	virtual Ref<SceneObject> Get(const IResource& resource) const = 0;
	virtual Ref<SceneObject> GetDefault() const = 0;

	virtual void Add(const IResource& resource, const Ref<SceneObject>& anchor) = 0;
	virtual void AddDefault(const Ref<SceneObject>& anchor) = 0; // the latest one, also if it was there before
	virtual void Remove(const IResource& resource, const Ref<SceneObject>& anchor) = 0;
	virtual void RemoveDefault(const Ref<SceneObject>& anchor) = 0;
};

} // namespace rooftop
