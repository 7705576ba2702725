#pragma once

#include "base/Errors.h"
#include "base/container/TypeKey.h"

namespace rooftop {

// The view model of a window can't be had.
class ViewModelNotFoundException : public Exception
{
public:
	explicit ViewModelNotFoundException(const TypeKey& type)
		: Exception("ViewModel of type (" + type.Name() + ") not found") {}
};

} // namespace rooftop
