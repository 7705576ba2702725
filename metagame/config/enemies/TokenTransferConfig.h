#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Enemies take turns: only those with a token attack.
struct TokenTransferConfig
{
	// By how much an enemy's attack score must exceed that of a token's holder to take the token over.
	float TokenTransferCost = 0;

	DESCRIBED(TokenTransferConfig)
};

} // namespace rooftop
