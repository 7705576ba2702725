#include "game/missions/places/SpawnPointsManager.h"

#include "base/Log.h"
#include "base/random/Random.h"
#include "base/text/Format.h"
#include "game/missions/ISpawnPoint.h"

namespace rooftop {

ISpawnPoint& SpawnPointsManager::Get(const SpawnPointId& id) const
{
	const Ref<ISpawnPoint>* point = _points.Find(id);
	if (!point || !*point)
		throw InvalidOperationException(Format("Spawn point with id {0} is not found.", id));
	return **point;
}

ISpawnPoint& SpawnPointsManager::GetRandom() const
{
	std::vector<Ref<ISpawnPoint>> standing;
	for (const auto& [id, point] : _points)
		if (point)
			standing.push_back(point);
	if (standing.empty())
		throw InvalidOperationException("There are no spawn points.");
	return *standing[Random::OfEngine().Next(0, static_cast<int>(standing.size()))];
}

void SpawnPointsManager::Add(Ref<ISpawnPoint> point)
{
	Ref<ISpawnPoint>& known = _points[point->Id()];
	if (known)
		Log::Current().Write(LogType::Warning, Format("Two spawn points have the id {0}.", point->Id()));
	known = std::move(point);
}

} // namespace rooftop
