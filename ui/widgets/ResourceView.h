/*
 * Declares a view that pairs an icon with an amount label.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/widgets/ResourceViewModel.h"

namespace rooftop {

class Label;

class ResourceView : public View<ResourceView, ResourceViewModel>
{
public:
	// {0} stands for the amount, so 5 reads "+5".
	std::string AmountTextFormat = "+{0}";
	Ref<Image> Icon;
	Ref<Label> AmountLabel;

	void SetAmount(int amount);

	DESCRIBED(ResourceView)

protected:
	void OnBind() override;
};

} // namespace rooftop
