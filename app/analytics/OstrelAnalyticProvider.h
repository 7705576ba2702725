/*
 * Declares the source of the common player statistics. It holds no figures itself: each call reads
 * the services anew, so a result is a snapshot and doesn't follow later changes.
 */
#pragma once

#include "game/analytics/EventData.h"

namespace rooftop {

class IGameConfigVersionProvider;
class IGameStateStorage;
class IInternalStatsProvider;
class ISessionsInfoProvider;
class ISkillProvider;

// The player's statistics, which every app event tells.
class OstrelAnalyticProvider
{
public:
	OstrelAnalyticProvider(IGameConfigVersionProvider& version, IGameStateStorage& storage,
		const IInternalStatsProvider& stats, const ISessionsInfoProvider& sessions, const ISkillProvider& skills)
		: _version(version), _storage(storage), _stats(stats), _sessions(sessions), _skills(skills) {}

	// Gives 0 while there is no game.
	int CurrentLevelNumber() const; // campaign and side missions together
	std::int64_t TotalGameTime() const;
	EventData GetDefaultStatistic() const;

private:
	// Counts across all heroes of the game, not just the selected one.
	int OpenedSkillsAmount() const;

	// The services are borrowed and must outlive this object.
	IGameConfigVersionProvider& _version;
	IGameStateStorage& _storage;
	const IInternalStatsProvider& _stats;
	const ISessionsInfoProvider& _sessions;
	const ISkillProvider& _skills;
};

} // namespace rooftop
