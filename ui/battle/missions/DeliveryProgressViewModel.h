#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// How many deliveries are done.
struct DeliveryProgressViewModel : PopupViewModelBase
{
	Property<int> MaxItemsCount;
	Property<int> CurrentItemIndex; // so many are done
	Property<bool> CanShow;         // until then the others do nothing
	ActionCommand Clear;

	SHOWN_WITH(PopupViewModelBase, MaxItemsCount, CurrentItemIndex, Clear)
};

} // namespace rooftop
