/*
 * Shows deliveries through a StepCounter, which does the drawing. Clear hides it until the next
 * index arrives, whatever CanShow says.
 */
#pragma once

#include "ui/battle/missions/DeliveryProgressViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class StepCounter;

class DeliveryProgressView : public View<DeliveryProgressView, DeliveryProgressViewModel>
{
public:
	Ref<StepCounter> Counter;

	void SetMaxItemsCount(int count);
	void SetCurrentItemIndex(int index);
	void Clear();

	DESCRIBED(DeliveryProgressView)
};

} // namespace rooftop
