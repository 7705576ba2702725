#pragma once

#include "ui/core/Shown.h"
#include "ui/core/ViewModelBase.h"

namespace rooftop {

class ViewBase;

// A widget inside another view: an item of a list, a button, a bar.
struct ComponentViewModelBase : ViewModelBase
{
	ActionCommand MakeVisible;
	ActionCommand MakeInvisible;

	void BindTo(ViewBase& view, Bindings& bindings);
};

} // namespace rooftop
