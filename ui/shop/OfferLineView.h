#pragma once

#include "ui/core/ViewPart.h"
#include "ui/shop/DescriptionItemModel.h"

#include <vector>

namespace rooftop {

class Image;
class LocalizedLabel;

// A line of what an offer contains.
class OfferLineView : public ViewPart
{
public:
	Ref<Image> Icon;
	Ref<LocalizedLabel> Label;
	Ref<Image> Background;

	void SetVisual(const DescriptionItemModel& item);

	// A copy of the template for each item.
	static std::vector<Ref<SceneObject>> CreateAll(const OfferLineView& original,
		const std::vector<DescriptionItemModel>& items, SceneObject& parent);

	DESCRIBED(OfferLineView)
};

} // namespace rooftop
