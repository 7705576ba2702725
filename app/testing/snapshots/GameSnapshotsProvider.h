#pragma once

#include "app/testing/snapshots/GameSnapshotIO.h"

namespace rooftop {

struct GameSnapshotConfiguration;

// All snapshots that a tester can load: those that come with the game, then his own.
class GameSnapshotsProvider
{
public:
	explicit GameSnapshotsProvider(const GameSnapshotConfiguration& builtIn);

	std::vector<std::string> Keys() const;
	std::optional<GameSnapshot> Get(std::string_view key) const; // one that comes with the game hides a file of its name
	void Refresh() { _files.CacheKeys(); }

private:
	const GameSnapshotConfiguration& _builtIn;
	GameSnapshotIO _files;
};

} // namespace rooftop
