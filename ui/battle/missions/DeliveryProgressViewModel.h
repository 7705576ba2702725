#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// How many deliveries are done.
struct DeliveryProgressViewModel : PopupViewModelBase
{
	Property<int> MaxItemsCount;
	Property<int> CurrentItemIndex; // how many deliveries are done
	Property<bool> CanShow;         // until this is set, the other values do nothing
	ActionCommand Clear;

	SHOWN_WITH(PopupViewModelBase, MaxItemsCount, CurrentItemIndex, Clear)
};

} // namespace rooftop
