/*
 * Gathers the statistics that accompany app events from the saved game, the session data and the
 * device. Most values that depend on a game fall back to zero while none exists, so the statistics
 * can be asked for from the first launch on. The level number and the game time can also be asked
 * for on their own, and GetDefaultStatistic uses the same methods, so both ways agree.
 */
#include "app/analytics/OstrelAnalyticProvider.h"

#include "app/remote/IGameConfigVersionProvider.h"
#include "base/maths/Saturate.h"
#include "engine/phone/IDevice.h"
#include "engine/preferences/Preferences.h"
#include "game/analytics/ISessionsInfoProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/SideMissionProgressState.h"

namespace rooftop {

int OstrelAnalyticProvider::CurrentLevelNumber() const
{
	// The storage is asked whether a game exists before the game is fetched.
	if (!_storage.IsStateExists())
		return 0;
	const GameState& game = _storage.Get();
	// Campaign level 12 with 5 side missions completed gives 17. A sum too large for an int stays
	// at the limit instead of overflowing.
	return SaturatedAdd(game.CampaignProgress->CurrentLevel, game.SideMissionProgress->LevelsCompleted);
}

std::int64_t OstrelAnalyticProvider::TotalGameTime() const { return _sessions.TotalGameTime(); }

int OstrelAnalyticProvider::OpenedSkillsAmount() const
{
	std::size_t amount = 0;
	// Sums over the heroes in the game: 3 skills for one and 4 for another give 7.
	if (_storage.IsStateExists())
		for (const Owned<CharacterState>& hero : _storage.Get().CharacterSet->Characters)
			amount += _skills.GetAllObtainedSkills(hero->Id).size();
	return static_cast<int>(amount);
}

EventData OstrelAnalyticProvider::GetDefaultStatistic() const
{
	const Preferences& preferences = Preferences::Current();
	EventData data{{"session_count", std::int64_t(preferences.SessionCount())},
		{"session_isFirst", preferences.IsFirstRun()}, {"CurrentLevel", CurrentLevelNumber()},
		{"Online", IDevice::Current().Facts().IsOnline}, {"OpenedSkillsAmount", OpenedSkillsAmount()},
		{"InGameTime", TotalGameTime()}};
	// The key is left out altogether when the configuration isn't a remote one.
	if (_version.IsRemoteVersion())
		data.Add("config_version", _version.GetVersion());
	const bool isPlaying = _storage.IsStateExists();
	// Without a game the player's stats aren't asked at all, and both sums are told as 0.
	data.Add("CumulativeIncome", isPlaying ? _stats.CumulativeIncome() : 0);
	data.Add("CumulativeExpense", isPlaying ? _stats.CumulativeExpense() : 0);
	return data;
}

} // namespace rooftop
