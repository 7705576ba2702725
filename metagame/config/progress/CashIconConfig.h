#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

// How an amount of cash looks. The list of them rises.
struct CashIconConfig
{
	int MinAmount = 0; // the first icon also stands for less
	SpriteAssetId IconId;

	DESCRIBED(CashIconConfig)
};

} // namespace rooftop
