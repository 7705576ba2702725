#include "engine/physics/SearchFilter.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

SearchFilter::SearchFilter(Place caller)
	: SearchFilter(rooftop::Layers::Current().SeenByDefault(), true, caller)
{
}

bool SearchFilter::Accepts(const Collider& collider) const
{
	return Layers.Has(collider.Object().Layer()) && (HitsTriggers || !collider.IsTrigger);
}

} // namespace rooftop
