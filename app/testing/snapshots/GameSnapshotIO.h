#pragma once

#include "app/testing/snapshots/GameSnapshot.h"

#include <filesystem>

namespace rooftop {

// The snapshots in the folder "GameSnapshots", beside the player's game.
class GameSnapshotIO
{
public:
	static constexpr std::string_view SnapshotType = "txt";

	// "Rooftop_v3.44.0_(05_03)_(14_07_09)": the game, and the moment by the phone's clock.
	static std::string GetName();

	// Saves it under the name of this moment. Errors are logged.
	void Save(const GameSnapshot& snapshot) const;
	bool CanSave() const; // no, if there is one of this very second, or nothing outlives the run

	// The names of the snapshots that were in the folder when `CacheKeys` last looked.
	const std::vector<std::string>& Keys() const { return _keys; }
	void CacheKeys();

	std::optional<GameSnapshot> Get(std::string_view key) const;

private:
	static std::filesystem::path SnapshotsPath(); // empty if nothing outlives the run

	std::vector<std::string> _keys;
};

} // namespace rooftop
