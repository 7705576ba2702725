/*
 * Keeps a list of the passers-by who can be seen, from spawn to removal. TrySpawn takes one from
 * the pool, places him and adds him; Remove strikes him off and gives him back. Tick spreads the
 * updates over the frames and then pushes apart those who stand too close.
 */
#include "game/city/pedestrians/CityCrowdService.h"

#include "engine/frame/FrameLoop.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/scene/SceneObject.h"
#include "game/city/grid/SpawnAreaSegments.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "game/core/GameTime.h"
#include "game/movement/NpcNavmeshUtility.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr float Room = 1.5f;  // metres between two passers-by
constexpr float SideSpeed = 5; // metres a second at which they step aside if there is less

} // namespace

// --- Coming and going

SceneObject* CityCrowdService::TrySpawn(const NpcNavMeshSpawnAreaSegment& segment)
{
	const auto place =
		NpcNavmeshUtility::TryGetRandomWalkablePosition(segment.SquareCenter, Vector2::Zero, segment.Radius);
	// Asked before the pool is, so that a refused place leaves nobody to give back.
	if (!place || !HasRoomAt(*place))
		return nullptr;
	CityCrowdUnit& unit = _pool.Retrieve();
	unit.Initialize(*place, _players);
	_units.push_back(&unit);
	return &unit.Object();
}

bool CityCrowdService::HasRoomAt(const Vector3& place) const
{
	return std::ranges::none_of(
		_units, [&](const CityCrowdUnit* unit) { return Distance(unit->Object().Position(), place) < Room; });
}

void CityCrowdService::Remove(SceneObject& unit)
{
	auto& passerby = *unit.Find<CityCrowdUnit>();
	std::erase(_units, &passerby);
	_pool.Return(passerby);
}

void CityCrowdService::Clear()
{
	// Remove shortens the list each time, which is what ends the loop.
	while (!_units.empty())
		Remove(_units.back()->Object());
}

// --- On the way

void CityCrowdService::Tick()
{
	const Clock& time = FrameLoop::Current().Time();
	if (time.DeltaTime() == 0)
		return;
	const auto frame = static_cast<std::size_t>(time.FrameCount());
	// In frame 5 the indices 1, 3, 5 and 7 have their turn: 1 and 5 get the full update, 3 and 7
	// the light one. Two frames later it is the other way round.
	for (std::size_t i = frame % 2; i < _units.size(); i += 2)
		if (i % 4 == frame % 4)
			_units[i]->OnUpdate();
		else
			_units[i]->OnLightUpdate();
	KeepApart();
}

// Two who are too near to each other step to their right, and back a little.
void CityCrowdService::KeepApart() const
{
	const float step = SideSpeed * FrameTime();
	for (auto unit = _units.begin(); unit != _units.end(); ++unit)
	{
		const Vector3 here = (*unit)->Object().Position();
		for (auto other = unit + 1; other != _units.end(); ++other)
		{
			Vector3 way = (*other)->Object().Position() - here;
			way.y = 0;
			if (way.SquaredLength() >= Room * Room)
				continue;
			// The push grows as the gap shrinks: at 0.75 metres it is half of step, at 1.5 it
			// would be nothing.
			const Vector3 aside = (Cross(Vector3::Up, way) - way).Normalized() * (step * (1 - way.Length() / Room));
			(*unit)->Agent->Push(aside);
			(*other)->Agent->Push(-aside);
		}
	}
}

} // namespace rooftop
