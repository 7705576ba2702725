#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "base/records/Describe.h"

namespace rooftop {

class GameSnapshotLoader;

// A snapshot that comes with the game.
struct GameSnapshotContainer
{
	std::string Asset; // the name of a text file in the content

	std::string_view Key() const { return Asset.empty() ? "Asset missing" : std::string_view(Asset); }
	GameSnapshot Snapshot() const;
	void UploadToStorage(GameSnapshotLoader& loader) const; // plays it from now on, see `GameSnapshotLoader::Upload`

	DESCRIBED(GameSnapshotContainer)
};

} // namespace rooftop
