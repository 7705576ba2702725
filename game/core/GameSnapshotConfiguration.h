#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The snapshots that every tester has.
struct GameSnapshotConfiguration
{
	List<std::string> Snapshots = Empty; // files of text

	DESCRIBED(GameSnapshotConfiguration)
};

} // namespace rooftop
