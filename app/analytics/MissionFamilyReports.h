/*
 * Declares two listeners that turn mission signals into product events. MissionFamilyReports keeps
 * no state of its own between signals and leaves the span of a measurement to the performance
 * monitor. EventMissionReports does keep state, because its fight report comes from the player's
 * battle flag and has to be matched with a mission that is running.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "base/ids/EventMissionId.h"
#include "base/records/Map.h"

#include <vector>

namespace rooftop {

class EventData;
class IAnalytics;
class ICharacterProvider;
class IClosestMissionInfoProvider;
class IEncounterProgressService;
class IEventMissionInfoProvider;
class IEventMissionSetProvider;
class IPerformanceTrackingMonitor;
class IPlayerProvider;
class ISpawnPointsProvider;
class SignalBus;
struct DazuCampAnalyticSignal;
struct EncounterAnalyticSignal;
struct PortalMissionAnalyticSignal;

// Tells the studio how encounters, camps and portals went, and how smoothly they ran.
class MissionFamilyReports final : public IInitialize
{
public:
	MissionFamilyReports(SignalBus& signals, IAnalytics& analytics, IPerformanceTrackingMonitor& performance,
		const ICharacterProvider& heroes, const ISpawnPointsProvider& points, const IEncounterProgressService& encounters)
		: _signals(signals), _analytics(analytics), _performance(performance), _heroes(heroes), _points(points),
		  _encounters(encounters) {}

	void Initialize() override;

private:
	void Report(const EncounterAnalyticSignal& encounter);
	void Report(const DazuCampAnalyticSignal& camp);
	void Report(const PortalMissionAnalyticSignal& portal);
	// Adds the measured figures to the data given, so the event must not have been sent yet.
	void StopTracking(const char* tracker, EventData& data);
	void AddGadgets(EventData& data) const;

	// These services are borrowed, and must live longer than the reports that use them.
	SignalBus& _signals;
	IAnalytics& _analytics;
	IPerformanceTrackingMonitor& _performance;
	const ICharacterProvider& _heroes;
	const ISpawnPointsProvider& _points;
	const IEncounterProgressService& _encounters;
	std::vector<Subscription> _listeners;
};

// The same for the missions of events: how each began and ended, and when it was first fought for.
class EventMissionReports final : public IInitialize
{
public:
	EventMissionReports(SignalBus& signals, IAnalytics& analytics, const IEventMissionSetProvider& progress,
		const IPlayerProvider& players, const IClosestMissionInfoProvider& closest, const IEventMissionInfoProvider& events)
		: _signals(signals), _analytics(analytics), _progress(progress), _players(players), _closest(closest), _events(events) {}

	void Initialize() override;

private:
	// Sends nothing unless the mission is still noted as begun, so a mission's end is told once
	// per start.
	void ReportEnd(const EventMissionId& event, bool isWon, const EventData& reason);
	// Takes the closest mission as the one being fought for, and reports it at most once per run.
	void ReportFight();
	// The outcome matters for the mission's number, not just for the name: a mission not yet won
	// is counted one above those completed.
	void Send(std::string_view name, const EventMissionId& event, bool isWon, const EventData& reason);

	SignalBus& _signals;
	IAnalytics& _analytics;
	const IEventMissionSetProvider& _progress;
	const IPlayerProvider& _players;
	const IClosestMissionInfoProvider& _closest;
	const IEventMissionInfoProvider& _events;
	// A missing entry means not running, false means running without a fight, and true means that
	// the fight has been reported.
	Map<EventMissionId, bool> _wasFoughtFor; // of those that have begun and not ended
	// Their callbacks use the map and the services above through this object, so they are held
	// here.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
