/*
 * Keeps spawn points by id and gives out one by its id or one at random. An entry holds a Ref to
 * its scene object and can outlast it; the random choice leaves such entries out, the lookup by id
 * doesn't. Questions about districts and lockers go to the two services from the constructor, with
 * the point's position at that moment.
 */
#include "game/missions/places/SpawnPointsManager.h"

#include "base/Log.h"
#include "base/random/Random.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/city/IDistrictAreas.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/missions/ISpawnPoint.h"

#include <algorithm>

namespace rooftop {

class SpawnPointsManager::Point final : public ISpawnPoint
{
public:
	Point(const SpawnPointsManager& points, const SpawnPointId& id, SceneObject& place)
		: _points(points), _id(id), _place(place) {}

	bool IsStanding() const { return bool(_place); }

	const SpawnPointId& Id() const override { return _id; }
	// Once the place is gone this is the origin, and the district and locker answers below are
	// then those for the origin.
	Vector3 Position() const override { return _place ? _place->Position() : Vector3(); }
	Quaternion Rotation() const override { return _place ? _place->Rotation() : Quaternion::Identity; }
	// Has no fallback, unlike position and rotation: the place must still stand.
	SceneObject& Transform() const override { return *_place; }
	rooftop::DistrictId DistrictId() const override { return _points._districts.GetDistrictId(Position()); }
	bool IsInsideLocker() const override { return _points._lockers.IsInsideAnyLocker(Position()); }

private:
	const SpawnPointsManager& _points;
	SpawnPointId _id;
	Ref<SceneObject> _place;
};

SpawnPointsManager::SpawnPointsManager(const IDistrictIdProvider& districts, const IDistrictLockersStorage& lockers)
	: _districts(districts), _lockers(lockers)
{
}

SpawnPointsManager::~SpawnPointsManager() = default;

// The reference holds until the same id is added again or the points are cleared, as the map owns
// the point.
ISpawnPoint& SpawnPointsManager::Get(const SpawnPointId& id) const
{
	if (const auto* point = _points.Find(id))
		return **point;
	throw InvalidOperationException(Format("Spawn point with id {0} is not found.", id));
}

ISpawnPoint& SpawnPointsManager::GetRandom() const
{
	std::vector<Point*> standing;
	for (const auto& [id, point] : _points)
		if (point->IsStanding())
			standing.push_back(point.get());
	// Points inside lockers are dropped only if one lies outside. Of three with two locked, one
	// remains; if all three are locked, all three stay in the draw.
	if (std::ranges::any_of(standing, [](const Point* point) { return !point->IsInsideLocker(); }))
		std::erase_if(standing, [](const Point* point) { return point->IsInsideLocker(); });
	if (standing.empty())
		throw InvalidOperationException("There are no spawn points.");
	return *standing[Random::OfEngine().Next(0, static_cast<int>(standing.size()))];
}

void SpawnPointsManager::Add(const SpawnPointId& id, SceneObject& place)
{
	// Makes an empty entry for a new id, so null means that the id wasn't known.
	std::shared_ptr<Point>& known = _points[id];
	// If the older place has already gone, it is replaced without a warning.
	if (known && known->IsStanding())
		Log::Current().Write(LogType::Warning, Format("Two spawn points have the id {0}.", id));
	known = std::make_shared<Point>(*this, id, place);
}

void SpawnPointsManager::Clear() { _points.Clear(); }

} // namespace rooftop
