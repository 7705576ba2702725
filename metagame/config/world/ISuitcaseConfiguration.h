/*
 * Gives the info of a suitcase by its rarity.
 */
#pragma once

#include "metagame/contents/Rarity.h"

namespace rooftop {

struct ISuitcaseInfo;

class ISuitcaseConfiguration
{
public:
	virtual ~ISuitcaseConfiguration() = default;

	// There is no null answer for a rarity without an entry.
	virtual const ISuitcaseInfo& GetInfo(Rarity suitcaseRarity) const = 0;
};

} // namespace rooftop
