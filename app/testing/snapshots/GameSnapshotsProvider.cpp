/*
 * Joins the names of the built-in snapshots with those of the saved files, and finds a snapshot by
 * name in the same order.
 */
#include "app/testing/snapshots/GameSnapshotsProvider.h"

#include "app/testing/snapshots/GameSnapshotContainer.h"
#include "game/core/GameSnapshotConfiguration.h"

#include <algorithm>

namespace rooftop {

GameSnapshotsProvider::GameSnapshotsProvider(const GameSnapshotConfiguration& builtIn) : _builtIn(builtIn) { Refresh(); }

std::vector<std::string> GameSnapshotsProvider::Keys() const
{
	std::vector<std::string> keys(_builtIn.Snapshots.begin(), _builtIn.Snapshots.end());
	// A file named like a built-in snapshot isn't listed twice, since Get would return the
	// built-in one for both.
	for (const std::string& file : _files.Keys())
		if (!std::ranges::count(keys, file))
			keys.push_back(file);
	return keys;
}

std::optional<GameSnapshot> GameSnapshotsProvider::Get(std::string_view key) const
{
	if (std::ranges::count(_builtIn.Snapshots, key))
		return GameSnapshotContainer{std::string(key)}.Snapshot();
	return _files.Get(key);
}

} // namespace rooftop
