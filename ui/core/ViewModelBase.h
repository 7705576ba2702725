#pragma once

#include "base/events/Event.h"

#include <string_view>

namespace rooftop {

// The state and the commands of one piece of user interface. A view shows it; mediators fill it and answer
// its commands. Its members are there from the start and never replaced.
struct ViewModelBase
{
	ViewModelBase() = default;
	ViewModelBase(const ViewModelBase&) = delete;
	virtual ~ViewModelBase() = default;

	Event<ViewModelBase&, std::string_view> PropertyChanged; // the property's name

protected:
	// By default the name is that of the caller.
	virtual void OnPropertyChanged(std::string_view propertyName = __builtin_FUNCTION())
	{
		PropertyChanged.Raise(*this, propertyName);
	}
};

} // namespace rooftop
