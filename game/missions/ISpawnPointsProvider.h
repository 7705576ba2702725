#pragma once

namespace rooftop {

class ISpawnPoint;
struct SpawnPointId;

// Finds the places of the loaded scene by their names.
class ISpawnPointsProvider
{
public:
	virtual ~ISpawnPointsProvider() = default;

	// An id that no point has is an InvalidOperationException.
	virtual ISpawnPoint& Get(const SpawnPointId& id) const = 0;
	virtual ISpawnPoint& GetRandom() const = 0;
};

} // namespace rooftop
