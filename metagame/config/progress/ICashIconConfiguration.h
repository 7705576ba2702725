/*
 * Maps an amount of cash to the sprite that stands for it.
 */
#pragma once

#include "base/ids/SpriteAssetId.h"

namespace rooftop {

class ICashIconConfiguration
{
public:
	virtual ~ICashIconConfiguration() = default;

	virtual SpriteAssetId GetCashIcon(float amount) const = 0;
};

} // namespace rooftop
