/*
 * Leads one portal through its life on top of a placed mission: Open marks it and notifies the
 * player, Accept replaces the mark with the fight, and End or Remove takes it away. The portal's
 * own status is kept here, while winning and losing are read from the placed mission's state.
 * Analytics hear of a status through SetStatus.
 */
#include "game/missions/portals/PortalMission.h"

#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/missions/IPortalMissionConfiguration.h"

namespace rooftop {

PortalMission::PortalMission(std::shared_ptr<PlacedMission> mission, int activationNumber,
	const IPortalMissionConfiguration& configuration, SignalBus& signals)
	: _mission(std::move(mission)), _activationNumber(activationNumber), _configuration(configuration), _signals(signals),
	  _activateTime(FrameLoop::Current().Time().RealTime())
{
}

const std::shared_ptr<const IMissionInfo>& PortalMission::Info() const { return _mission->Info(); }

// The limit itself still counts as near. With an acceptance distance of 10 and a fail distance of
// 30, a player at 10 accepts, one at 30 still holds the portal, and one beyond 30 fails it.
bool PortalMission::IsAtAcceptDistance(const Vector3& player) const
{
	return Distance(player, _mission->Position()) <= _configuration.AcceptanceDistance();
}

bool PortalMission::IsFailedByDistance(const Vector3& player) const
{
	return Distance(player, _mission->Position()) > _configuration.FailDistance();
}

bool PortalMission::IsOver() const { return IsWon() || _mission->State() == MissionState::CompleteWithFail; }
bool PortalMission::IsWon() const { return _mission->State() == MissionState::CompleteWithSuccess; }

void PortalMission::Open()
{
	_mission->Mark();
	_signals.Tell(ShowTextNotificationSignal{_configuration.ActivationNotificationViewInfo()});
}

// The portal itself goes, and its enemies come.
Flow<> PortalMission::Accept()
{
	// Keeps the portal alive over the wait below, during which its owner may let go of it.
	const std::shared_ptr<PortalMission> self = shared_from_this();
	HideMark();
	// Set without a report before the wait, so that nobody takes the portal for an unaccepted one
	// meanwhile. SetStatus reports it at the end, once the fight is really there.
	_status = PortalMissionStatus::Accept;
	if (const Ref<SceneObject> place = Info()->MissionEnvironmentGameObject())
		place->SetActive(false);
	const bool isThere = co_await _mission->Prepare();
	if (!isThere)
		co_return; // it has been removed meanwhile
	_signals.Tell(ShowMissionIndicatorSignal(
		Info()->MissionStartPoint(), IndicatorType::AcceptedPortal, Info()->Family(), Info()->Type()));
	_mission->Play([] {}); // its end is noticed at the next check
	SetStatus(PortalMissionStatus::Accept);
}

// Neither this nor Remove is a coroutine: the status, its report and the hidden mark are done at
// the call, and only the mission's own removal is left to the returned flow.
Flow<> PortalMission::End(PortalMissionStatus status)
{
	SetStatus(status);
	return Remove();
}

Flow<> PortalMission::Remove()
{
	HideMark();
	return _mission->Remove();
}

void PortalMission::CompleteByCheats()
{
	if (const Ref<IMissionLoop> loop = _mission->Loop())
		loop->Complete();
}

void PortalMission::HideMark() { _signals.Tell(HideMissionIndicatorSignal(Info()->MissionStartPoint())); }

void PortalMission::SetStatus(PortalMissionStatus status)
{
	_status = status;
	// Counted from the construction of the portal: from 12.5 to 20 seconds gives 7500. The cast
	// below drops parts of a millisecond.
	const double milliseconds = (FrameLoop::Current().Time().RealTime() - _activateTime) * 1000;
	_signals.Tell(PortalMissionAnalyticSignal{status, static_cast<int>(milliseconds), _activationNumber, Info()});
}

} // namespace rooftop
