/*
 * Reports how a level starts, is accepted, completed or failed, along with each hero's share of
 * the playing time. The start clears the times, each switch of heroes and the end of the level add
 * the time since the last count, and GetShares turns the seconds into shares.
 */
#include "app/analytics/LevelAnalyticService.h"

#include "app/analytics/SkillAnalyticsService.h"
#include "engine/frame/FrameLoop.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/LevelPlayAction.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

namespace rooftop {

void LevelAnalyticService::Initialize()
{
	// The time up to the switch belongs to the hero who was left, not to the one now selected.
	_switch = _squad.CharacterSelected().Subscribe([this](CharacterId) { CountFor(_squad.PreviousCharacterId()); });
}

void LevelAnalyticService::SendLevelEvent(LevelPlayAction action, const std::string& reason,
	const PerformanceTrackingData* performance)
{
	const Ref<IMissionLoop> mission = _missions.CurrentMissionLoop();
	if (!mission)
		return;
	switch (action)
	{
		case LevelPlayAction::Start:
			// Drops whatever switches before the level have added, so the shares sent with the
			// start are all 0.
			BeginToCount(mission->LevelStartTime());
			return _reports.SendLevelStarted(GetShares());
		case LevelPlayAction::Accept:
			return _reports.SendLevelAccepted();
		case LevelPlayAction::Complete:
			// No switch has counted the last stretch yet, so it must be added before the shares
			// are taken.
			CountFor(_squad.SelectedMember().CharacterId());
			return _reports.SendLevelCompleted(
				*mission, GetShares(), performance, _heroes.GetObtained(), _skills.GenerateAnalyticsDictionary());
		case LevelPlayAction::Fail:
			CountFor(_squad.SelectedMember().CharacterId());
			return _reports.SendLevelFailed(reason, *mission, GetShares(), performance, _heroes.GetObtained());
	}
}

void LevelAnalyticService::SendCutsceneStartedEvent(const std::string& cutsceneId)
{
	_reports.SendCutsceneStarted(cutsceneId);
}

void LevelAnalyticService::BeginToCount(double time)
{
	_activeSeconds.Clear();
	// Each member gets an entry, so a hero who is never played is reported with 0.
	for (const auto& member : _squad.Members())
		_activeSeconds[member->CharacterId()] = 0;
	_countedUntil = time;
}

void LevelAnalyticService::CountFor(const CharacterId& hero)
{
	// With a start at 100, a switch from the first hero to the second at 130 and the end at 140,
	// they get 30 and 10 seconds, which makes shares of 0.75 and 0.25.
	const double now = FrameLoop::Current().Time().UnscaledTime();
	_activeSeconds[hero] += now - _countedUntil;
	_countedUntil = now;
}

// The shares of all heroes together are 1, or 0 if no time has passed.
EventData LevelAnalyticService::GetShares() const
{
	double all = 0;
	for (const auto& [hero, seconds] : _activeSeconds)
		all += seconds;
	EventData shares;
	for (const auto& [hero, seconds] : _activeSeconds)
		shares.Add(std::string(hero.View()), static_cast<float>(all > 0 ? seconds / all : 0));
	return shares;
}

} // namespace rooftop
