/*
 * Leads a mission from its mark through preparation and playing to its removal. Preparing and
 * clearing may overlap, as both wait; a counter of attempts tells a preparation that it is
 * outdated. PlacedMissions knows its missions only weakly, so whoever holds one decides how long
 * it lives.
 */
#include "game/missions/kinds/PlacedMission.h"

#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IBeaconService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/kinds/MissionLoopFactory.h"
#include "game/missions/kinds/MissionsStructureConstructor.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/signals/IndicatorSignals.h"

namespace rooftop {

PlacedMission::PlacedMission(PlacedMissions& all, std::shared_ptr<const IMissionInfo> info)
	: _all(all), _info(std::move(info)), _position(_all.Points.Get(_info->MissionStartPoint()).Position())
{
}

void PlacedMission::Mark()
{
	_isMarked = true;
	_all.Signals.Tell(ShowMissionIndicatorSignal(*_info));
	_all.Beacons.TurnOn(*_info);
}

void PlacedMission::Unmark()
{
	// Does nothing if the mission isn't marked. Otherwise a second call would turn off beacons of
	// other missions with the same indicator type.
	if (!std::exchange(_isMarked, false))
		return;
	_all.Signals.Tell(HideMissionIndicatorSignal(_info->MissionStartPoint()));
	_all.Beacons.TurnOff(_info->IndicatorType());
}

Flow<bool> PlacedMission::Prepare()
{
	// Keeps the mission alive during the wait, even if its owner lets go of it.
	const std::shared_ptr<PlacedMission> self = shared_from_this();
	// If this is attempt 1 and Clear raises the counter to 2 during the wait, 1 == 2 fails and the
	// caller learns that it must not play.
	const int attempt = ++_attempt;
	if (!_loop)
		_loop = _all.Loops.Create(*_info);
	const std::shared_ptr<IMissionLoop> loop = _loop;
	co_await loop->Prepare();
	co_return attempt == _attempt;
}

// The loop is deleted later, since it may be the caller.
Flow<> PlacedMission::Clear()
{
	++_attempt;
	// Ended before the loop is cleared, so that the handler doesn't take the clearing for the end
	// of the mission.
	_end.End();
	// Emptied before the wait, so a second Clear finds no loop. After the wait only the local
	// pointer is used.
	if (const std::shared_ptr<IMissionLoop> loop = std::exchange(_loop, nullptr))
	{
		co_await loop->Clear();
		FrameLoop::Current().Discard(loop);
	}
}

void PlacedMission::DestroyPlace()
{
	if (const Ref<SceneObject> place = _info->MissionEnvironmentGameObject())
		place->Destroy();
}

Flow<> PlacedMission::Remove()
{
	const std::shared_ptr<PlacedMission> self = shared_from_this();
	// The mark goes at once, while the place is destroyed only after the loop was cleared in it.
	Unmark();
	co_await Clear();
	DestroyPlace();
}

std::shared_ptr<PlacedMission> PlacedMissions::Place(MissionPlan plan, std::span<const GameObjectAssetId> templates)
{
	return Of(Constructor.ConstructMission(std::move(plan), templates));
}

std::shared_ptr<PlacedMission> PlacedMissions::Of(std::shared_ptr<const IMissionInfo> mission)
{
	// Forgets missions that are gone, so the list doesn't grow with each placing.
	std::erase_if(_placed, [](const std::weak_ptr<PlacedMission>& placed) { return placed.expired(); });
	const auto placed = std::make_shared<PlacedMission>(*this, std::move(mission));
	_placed.push_back(placed);
	return placed;
}

void PlacedMissions::Dispose()
{
	// Only clears the missions; their marks and places aren't touched.
	for (const std::weak_ptr<PlacedMission>& placed : std::exchange(_placed, {}))
		if (const std::shared_ptr<PlacedMission> mission = placed.lock())
			_flows.Start(mission->Clear());
}

} // namespace rooftop
