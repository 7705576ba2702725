/*
 * Chooses in each update between fitting the width to the content and fixing it at the maximum.
 */
#include "ui/effects/ContentSizeFitterMaxWidth.h"

#include "base/Errors.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(ContentSizeFitterMaxWidth, Component, MaxWidth)

void ContentSizeFitterMaxWidth::WhenEnabled()
{
	_layoutGroup = Object().Find<LayoutGroup>();
	_sizeFitter = Object().Find<SizeFitter>();
	_rectangle = Object().Find<Rectangle>();
	if (!_layoutGroup || !_sizeFitter || !_rectangle)
	{
		// Disabled before throwing, so that `Update` doesn't run on null pointers.
		SetEnabled(false);
		throw InvalidOperationException(Object().Path() + " needs a Rectangle, a LayoutGroup and a SizeFitter.");
	}
}

void ContentSizeFitterMaxWidth::Update()
{
	// With a maximum of 300, content of 280 is fitted, while 340 turns fitting off and gets 300.
	_sizeFitter->FitsWidth = _layoutGroup->PreferredSize().x <= MaxWidth;
	if (!_sizeFitter->FitsWidth)
		_rectangle->SetWidth(MaxWidth);
}

} // namespace rooftop
