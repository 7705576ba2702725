/*
 * Declares a listener that reports events from within a mission, drawing on the battle flag, the
 * cutscenes and the health signals. Initialize does the connecting; the private methods decide
 * whether a change is worth telling.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <vector>

namespace rooftop {

class AnalyticUtility;
class ICurrentMissionInfoProvider;
class ICutsceneManager;
class IEnemyGroupService;
class ILevelAnalyticService;
class IPlayerProvider;
class SignalBus;
struct SubtractUnitHealthSignal;

// Reports what happens on the way through a mission: the player takes up the fight, destroys a generator, skips a cutscene.
class MissionIncidents final : public IInitialize
{
public:
	MissionIncidents(SignalBus& signals, const AnalyticUtility& reports, ILevelAnalyticService& levels,
		const IPlayerProvider& players, ICutsceneManager& cutscenes, const ICurrentMissionInfoProvider& missions,
		const IEnemyGroupService& groups)
		: _signals(signals), _reports(reports), _levels(levels), _players(players), _cutscenes(cutscenes),
		  _missions(missions), _groups(groups) {}

	void Initialize() override;

private:
	// Asked at the moment battle begins, so it judges by the enemies' state at that time.
	bool IsNoticedByEnemies() const;
	// Called for every loss of health, whoever the unit is, and filters out the rest itself.
	void ReportGenerator(const SubtractUnitHealthSignal& signal) const;

	// Borrowed services, which must outlive this listener.
	SignalBus& _signals;
	const AnalyticUtility& _reports;
	ILevelAnalyticService& _levels;
	const IPlayerProvider& _players;
	ICutsceneManager& _cutscenes;
	const ICurrentMissionInfoProvider& _missions;
	const IEnemyGroupService& _groups;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
