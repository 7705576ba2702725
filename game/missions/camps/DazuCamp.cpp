/*
 * Keeps the status of one camp and tells the rest of the game about it through signals and a
 * beacon. Activate starts the clock by which later status reports are timed, so it comes before
 * SetStatus.
 */
#include "game/missions/camps/DazuCamp.h"

#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IBeaconService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "metagame/config/missions/IDazuCampMissionConfiguration.h"

namespace rooftop {

const std::shared_ptr<const IMissionInfo>& DazuCamp::Info() const { return _mission->Info(); }

bool DazuCamp::IsWithin(float distance, const Vector3& player) const
{
	return Distance(player, _mission->Position()) <= distance;
}

void DazuCamp::Activate()
{
	_status = DazuCampStatus::Active;
	_activateTime = FrameLoop::Current().Time().RealTime();
	_beacons.TurnOn(*Info());
}

void DazuCamp::SetStatus(DazuCampStatus status)
{
	_status = status;
	// Real time since the last activation, in milliseconds: 2.5 seconds give 2500, and the cast
	// below cuts off any fraction.
	const double milliseconds = (FrameLoop::Current().Time().RealTime() - _activateTime) * 1000;
	_signals.Tell(DazuCampAnalyticSignal{status, static_cast<int>(milliseconds), Info()});
}

void DazuCamp::ShowWhenNear(const Vector3& player)
{
	const bool isNear = IsWithin(_configuration.AppearanceDistance(), player);
	// The scene object may be missing, and it is touched only when its state has to change.
	if (const Ref<SceneObject> place = Info()->MissionEnvironmentGameObject(); place && place->IsActive() != isNear)
		place->SetActive(isNear);
}

void DazuCamp::Mark() { _signals.Tell(ShowMissionIndicatorSignal(*Info())); }

void DazuCamp::Unmark()
{
	_signals.Tell(HideMissionIndicatorSignal(Info()->MissionStartPoint()));
	// Activate turned it on. The start point tells this camp's beacon from those of other camps.
	_beacons.TurnOff(IndicatorType::DazuCamp, Info()->MissionStartPoint());
}

} // namespace rooftop
