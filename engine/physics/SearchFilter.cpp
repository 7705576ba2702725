/*
 * Fills in the default filter: the current layers' `SeenByDefault` mask, with triggers included.
 */
#include "engine/physics/SearchFilter.h"

#include "engine/scene/Layers.h"

namespace rooftop {

SearchFilter::SearchFilter(Place caller)
	: SearchFilter(rooftop::Layers::Current().SeenByDefault(), true, caller)
{
}

} // namespace rooftop
