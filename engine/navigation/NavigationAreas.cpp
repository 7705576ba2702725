/*
 * Describes a mask of areas as one word for records, and fetches the areas' names from the current
 * context.
 */
#include "engine/navigation/NavigationAreas.h"

#include "base/Context.h"

namespace rooftop {

constinit const Description ValueDescription<AreaMask>::Info =
	DescribeWord<AreaMask>("areas", MaskForm<NavigationAreas, AreaMask>);

NavigationAreas& NavigationAreas::Current() { return Context::Current().Get<NavigationAreas>(); }

} // namespace rooftop
