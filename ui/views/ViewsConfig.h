#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class ViewBase;

// The templates of all views: one for each view model that is ever shown. Where two show the same, the first
// is used.
struct ViewsConfig
{
	List<std::shared_ptr<const ViewBase>> Screens = Empty;
	List<std::shared_ptr<const ViewBase>> Popups = Empty; // later ones are drawn over earlier ones
	List<std::shared_ptr<const ViewBase>> Notifications = Empty;
	List<std::shared_ptr<const ViewBase>> Components = Empty;

	DESCRIBED(ViewsConfig)
};

} // namespace rooftop
