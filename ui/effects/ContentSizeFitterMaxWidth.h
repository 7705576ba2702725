#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class LayoutGroup;
class Rectangle;
class SizeFitter;

// Lets the layout group on its object grow with its content, but only so far. Needs a size fitter beside it.
class ContentSizeFitterMaxWidth : public Component
{
public:
	float MaxWidth = 0;

	void WhenEnabled() override;
	void Update() override;

	DESCRIBED(ContentSizeFitterMaxWidth)

private:
	LayoutGroup* _layoutGroup = nullptr;
	SizeFitter* _sizeFitter = nullptr;
	Rectangle* _rectangle = nullptr;
};

} // namespace rooftop
