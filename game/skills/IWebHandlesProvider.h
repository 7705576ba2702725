#pragma once

#include "base/Ref.h"

#include <span>

namespace rooftop {

class IWebHandle;

// All places where a web sticks. Handles add themselves.
class IWebHandlesProvider
{
public:
	virtual ~IWebHandlesProvider() = default;

	virtual std::span<const Ref<IWebHandle>> All() const = 0;
	virtual void Add(IWebHandle& handle) = 0;
	virtual void Remove(IWebHandle& handle) = 0;
};

} // namespace rooftop
