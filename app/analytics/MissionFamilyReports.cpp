/*
 * Translates the signals of encounters, camps, portals and event missions into named product
 * events. For the first three, a status picks the event's name and reason, and also decides when a
 * performance tracker starts and when its figures join the event. Event missions aren't measured;
 * instead a map remembers which of them are running and whether a fight has been reported, so that
 * a start, a first fight and an end each follow from the one before. Both classes stay silent
 * until Initialize has subscribed.
 */
#include "app/analytics/MissionFamilyReports.h"

#include "base/events/SignalBus.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/EventData.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/units/IPlayerProvider.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/rules/missions/IEncounterProgressService.h"
#include "metagame/rules/missions/IEventMissionSetProvider.h"

#include <algorithm>

namespace rooftop {


void MissionFamilyReports::Initialize()
{
	// The parameter type of each callback picks the matching Report overload.
	_listeners.push_back(_signals.Subscribe<EncounterAnalyticSignal>(
		[this](const EncounterAnalyticSignal& encounter) { Report(encounter); }));
	_listeners.push_back(
		_signals.Subscribe<DazuCampAnalyticSignal>([this](const DazuCampAnalyticSignal& camp) { Report(camp); }));
	_listeners.push_back(
		_signals.Subscribe<PortalMissionAnalyticSignal>([this](const PortalMissionAnalyticSignal& portal) { Report(portal); }));
}

// Ends the measurement and writes its figures into the event, so it has to be called before the
// event is sent, and with the tracker name that started it.
void MissionFamilyReports::StopTracking(const char* tracker, EventData& data)
{
	const PerformanceTrackingData performance = _performance.StopTracking(tracker);
	IAnalytics::AddPerformanceTrackingData(&performance, data);
}

void MissionFamilyReports::AddGadgets(EventData& data) const
{
	data.Add("EquippedGadgets", AnalyticUtility::GetEquippedGadgets(_heroes.GetObtained()));
}

void MissionFamilyReports::Report(const EncounterAnalyticSignal& encounter)
{
	// An entry without a name stands for a status that sends no event. The table is indexed by the
	// status itself, so a status added or moved in the enum needs the same change here.
	struct Event
	{
		const char* Name;
		const char* Reason;
	};
	// In the order of the statuses.
	static constexpr Event Events[] = {{}, {}, {}, {"EncounterAccepted", nullptr}, {"EncounterSkipped", "Distance"},
		{"EncounterSkipped", "Timeout"}, {"EncounterSkipped", "MissionConflict"}, {"EncounterFailed", "Distance"},
		{"EncounterFailed", "PlayerDead"}, {"EncounterFailed", "MissionConflict"}, {"EncounterCompleted", nullptr}};
	constexpr const char* tracker = IPerformanceTrackingMonitor::EncounterMissionTracker;

	const Event& event = Events[static_cast<int>(encounter.Status)];
	if (!event.Name)
	{
		// Nothing is sent for these statuses, but those after the initial one begin the
		// measurement that a failure or completion will end.
		if (encounter.Status != EncounterAnalyticStatus::Initialize)
			_performance.StartTracking(tracker);
		return;
	}
	// The mission is read only from here on, so the statuses that send nothing can come without
	// one.
	const SpawnPointId point = encounter.MissionInfo->MissionStartPoint();
	EventData data{{"PointName", point}, {"MissionName", encounter.MissionInfo->Name()},
		{"ActivationId", _encounters.CurrentEncounterActivationId()}, {"Duration", encounter.DurationMs}};
	AddGadgets(data);
	data.Add("DistrictId", _points.Get(point).DistrictId());
	if (event.Reason)
		data.Add("Reason", event.Reason);
	// This relies on the order of the statuses: failures and completion come last. In the table,
	// index 7 is the failure by distance and index 10 the completion, while acceptance at 3 and
	// the skips at 4 to 6 go out without figures.
	if (encounter.Status >= EncounterAnalyticStatus::FailByDistance)
		StopTracking(tracker, data);
	_analytics.SendProductEvent(event.Name, data);
}

void MissionFamilyReports::Report(const DazuCampAnalyticSignal& camp)
{
	constexpr const char* tracker = IPerformanceTrackingMonitor::DazuCampMissionTracker;
	// Built before the status is looked at, so even a status that is then ignored must bring its
	// mission.
	EventData data{{"PointName", camp.MissionInfo->MissionStartPoint()}, {"MissionName", camp.MissionInfo->Name()},
		{"Duration", camp.DurationMs}};
	// The three failures share this name and differ in their reason; acceptance and completion
	// replace it.
	const char* name = "CampFailed";
	switch (camp.Status)
	{
		case DazuCampStatus::Accept: name = "CampAccepted"; break;
		case DazuCampStatus::FailByDistance: data.Add("Reason", "Distance"); break;
		case DazuCampStatus::FailByDeath: data.Add("Reason", "PlayerDead"); break;
		case DazuCampStatus::FailByMissionRestart: data.Add("Reason", "MissionRestart"); break;
		case DazuCampStatus::Complete: name = "CampCompleted"; break;
		// Leaves before the tracker is touched, so an unlisted status neither starts nor stops a
		// measurement.
		default: return;
	}
	if (camp.Status == DazuCampStatus::Accept)
		_performance.StartTracking(tracker);
	else
		StopTracking(tracker, data);
	AddGadgets(data);
	_analytics.SendProductEvent(name, data);
}

void MissionFamilyReports::Report(const PortalMissionAnalyticSignal& portal)
{
	constexpr const char* tracker = IPerformanceTrackingMonitor::PortalMissionTracker;
	// Being active is no news of its own: the portal was reported when it was accepted.
	if (portal.Status == PortalMissionStatus::Active)
		return;
	EventData data{{"MissionName", portal.MissionInfo->Name()}, {"ActivationId", portal.ActivationNumber}};
	AddGadgets(data);
	if (portal.Status == PortalMissionStatus::Accept)
	{
		_performance.StartTracking(tracker);
		_analytics.SendProductEvent("PortalAccepted", data);
		return;
	}
	// From here on the portal has ended, so there is a duration to tell and a measurement to stop.
	data.Add("Duration", portal.DurationMs);
	const bool isWon = portal.Status == PortalMissionStatus::Complete;
	// Whatever is neither a completion, a distance failure nor a death is told as a restart, and
	// so would be a status added later.
	if (!isWon)
		data.Add("Reason", portal.Status == PortalMissionStatus::FailByDistance ? "Distance"
				: portal.Status == PortalMissionStatus::FailByDeath ? "PlayerDead" : "MissionRestart");
	StopTracking(tracker, data);
	_analytics.SendProductEvent(isWon ? "PortalCompleted" : "PortalFailed", data);
}

void EventMissionReports::Initialize()
{
	_listeners.push_back(_signals.Subscribe<EventMissionLevelStartedSignal>(
		[this](const EventMissionLevelStartedSignal& mission) {
			// Overwrites what an earlier run may have left, so a mission begun again can report
			// its first fight again.
			_wasFoughtFor[mission.EventMissionId] = false;
			Send("EventMissionStarted", mission.EventMissionId, false, {});
		}));
	_listeners.push_back(_signals.Subscribe<EventMissionLevelCompletedSignal>(
		[this](const EventMissionLevelCompletedSignal& mission) {
			const bool isWon = mission.IsCompleteWithSuccess;
			// A level that completes without success has run out of time; other failures bring
			// their own reason by a separate signal.
			ReportEnd(mission.EventMissionId, isWon,
				isWon ? EventData() : EventData{{"Reason", EventMissionFailReason::TimeLeft}});
		}));
	_listeners.push_back(_signals.Subscribe<EventMissionLevelFailedSignal>(
		[this](const EventMissionLevelFailedSignal& mission) {
			ReportEnd(mission.EventMissionId, false, {{"Reason", mission.Reason}});
		}));
	_listeners.push_back(_players.IsInBattle().Subscribe([this](bool isInBattle) {
		if (isInBattle)
			ReportFight();
	}));
}

// Removing the entry both checks that the mission had begun and closes it. If a completed and a
// failed signal come for the same run, the first one is reported and the second finds nothing to
// remove.
void EventMissionReports::ReportEnd(const EventMissionId& event, bool isWon, const EventData& reason)
{
	if (_wasFoughtFor.Remove(event))
		Send(isWon ? "EventMissionCompleted" : "EventMissionFailed", event, isWon, reason);
}

void EventMissionReports::ReportFight()
{
	const std::shared_ptr<const IMissionInfo> closest = _closest.Get();
	// A fight counts for an event mission only if the closest mission is one of them. Another
	// mission being closer, or none at all, means no report.
	if (!closest || !std::ranges::count(_events.MissionInfos(), closest))
		return;
	const EventMissionId event = _events.GetEventMissionIdByMissionInfo(*closest);
	// The exchange returns the old mark and sets it in one step: the first fight gets false and is
	// sent, later ones get true and aren't. A mission that hasn't begun has no mark and stays
	// silent.
	if (bool* wasFoughtFor = _wasFoughtFor.Find(event); wasFoughtFor && !std::exchange(*wasFoughtFor, true))
		Send("EventMissionFightActivated", event, false, {});
}

// The key of the number ends with a space, as the studio's figures know it.
void EventMissionReports::Send(std::string_view name, const EventMissionId& event, bool isWon, const EventData& reason)
{
	// A mission under way counts as the one after those completed: with 2 completed, its start,
	// fight and failure tell 3. After a win nothing is added, so the number stays 3 as long as the
	// count already includes the win.
	EventData data{{"MissionChain", event},
		{"MissionNumber ", _progress.Get().GetCompletedMissionsCount(event) + (isWon ? 0 : 1)}};
	data.AddMissing(reason);
	_analytics.SendProductEvent(name, data);
}

} // namespace rooftop
