#pragma once

#include "base/ids/ContentPackId.h"

namespace rooftop {

class IGameConfiguration
{
public:
	virtual ~IGameConfiguration() = default;

	// What a new game starts with.
	virtual ContentPackId GetInitialContentPack() const = 0;
};

} // namespace rooftop
