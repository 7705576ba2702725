/*
 * Defines the ids of districts and lists the known ones in `All`.
 */
#pragma once

#include "base/ids/Id.h"

#include <array>

namespace rooftop {

// A district of the game world.
struct DistrictId : Id<DistrictId>
{
	using Id::Id;

	static const DistrictId Business, Chinatown;

	static const std::array<DistrictId, 2> All;
};

inline const DistrictId
	DistrictId::Business("Business"),
	DistrictId::Chinatown("Chinatown");

// A new district needs a higher count here too; a count of 3 with two names would add a missing
// id.
inline const std::array<DistrictId, 2> DistrictId::All{Business, Chinatown};

} // namespace rooftop
