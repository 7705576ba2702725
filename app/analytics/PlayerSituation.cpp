/*
 * Builds the set of values that describes the player at the moment of an event. Get first makes
 * sure that a saved game is complete, then collects the plain values, the nested position and
 * scores, and at last the progress counts. Each part has its own answer for a player without a
 * game, a body or a selected hero, so events can be sent before play begins. The level and the
 * game time come from the shared statistics and so match those of the app events.
 */
#include "app/analytics/PlayerSituation.h"

#include "app/analytics/OstrelAnalyticProvider.h"
#include "app/remote/IGameConfigVersionProvider.h"
#include "base/Errors.h"
#include "base/maths/Vector3.h"
#include "engine/phone/IDevice.h"
#include "engine/preferences/Preferences.h"
#include "game/ads/IAdsService.h"
#include "game/city/IEnvironmentService.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/TimeMode.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/IPlayerTagsService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/DazuCampProgressState.h"
#include "metagame/state/EncounterProgressState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/LootBoxProgressState.h"
#include "metagame/state/PortalMissionProgressState.h"
#include "metagame/state/SideMissionProgressState.h"

namespace rooftop {

namespace {

int CountOf(const Map<std::string, List<int>>& opened)
{
	int count = 0;
	// The scene's name doesn't matter here: 2 boxes in one scene and 3 in another make 5, and an
	// empty map makes 0.
	for (const auto& [scene, boxes] : opened)
		count += boxes.Count();
	return count;
}

} // namespace

// Some names end in a blank: that is how the studio's figures know them.
EventData PlayerSituation::Get() const
{
	const bool isPlaying = _storage.IsStateExists();
	// Tested before anything is collected, so that no half-filled event is made from a game that
	// still lacks this part. Without a game there is nothing to test.
	if (isPlaying && !_storage.Get().BattlePassState) // the youngest part of a game
		throw InvalidOperationException("The game of an older client isn't brought up to date yet.");
	// The blanks at the end of some keys are part of the key; trimming one would make it a
	// different key. InBattle is told as text, unlike the other yes-or-no values here.
	EventData data{
		{"Level", _statistics.CurrentLevelNumber()},
		{"IsOnline", IDevice::Current().Facts().IsOnline},
		{"InBattle", _players.IsInBattle().Value() ? "True" : "False"},
		{"Session", std::int64_t(Preferences::Current().SessionCount())},
		{"InGameTime", _statistics.TotalGameTime()},
		{"BodyPosition", BodyPosition()},
		{"SelectedHero", SelectedHero()},
		{"CashBalance", isPlaying ? _inventory.GetCash().Amount.Value() : 0},
		{"ToxinBalance", isPlaying ? _inventory.GetToxin().Amount.Value() : 0},
		{"Tags", isPlaying ? _tags.GetAllActiveTags() : std::vector<std::string>()},
		{"ProgressionScore", ProgressionScore()},
		{"IsIntLoaded", _ads.IsInterstitialReady()},
		{"IsRewLoaded ", _ads.IsRewardedReady()},
		{"Quality ", static_cast<int>(_performance.CurrentQualityLevel())},
		{"TimeMode ", _environment.CurrentTimeMode()},
	};
	AddProgress(data);
	// The version names the test group, so a player without a remote configuration has no such
	// key.
	if (_version.IsRemoteVersion())
		data.Add("TestGroup", _version.GetVersion());
	return data;
}

// A nested record of three numbers. While no player is there, a default vector stands in, so the
// three keys are present either way.
EventData PlayerSituation::BodyPosition() const
{
	const IUnit* player = _players.Player();
	const Vector3 place = player ? player->Body().Position() : Vector3();
	return {{"X", place.x}, {"Y", place.y}, {"Z", place.z}};
}

std::string PlayerSituation::SelectedHero() const
{
	// The squad has to be initialized before it is asked for its selection, so the order of the
	// two checks matters. Either one failing gives the text Null, not an empty value.
	if (!_squad.IsInitialized() || !_squad.HasSelectedMember())
		return "Null";
	return std::string(_squad.SelectedMember().CharacterId().View());
}

// One entry per district, named by its id, and one for the battle pass. Before there is a game the
// record is empty, and neither the districts nor the battle pass is asked.
EventData PlayerSituation::ProgressionScore() const
{
	EventData score;
	if (!_storage.IsStateExists())
		return score;
	for (const DistrictProgression& progression : _districts.GetAllProgressions())
		score.Add(std::string(progression.DistrictId().View()), progression.Experience());
	score.Add("BattlePass", _battlePass.Get().Experience());
	return score;
}

// Before there is a game, the progress is that of a new one.
void PlayerSituation::AddProgress(EventData& data) const
{
	// Made once, at the first call, and shared afterwards. The parts of it read below are used
	// unchecked, so a freshly made GameState must already contain them.
	static const GameState NewGame;
	const GameState& game = _storage.IsStateExists() ? _storage.Get() : NewGame;
	// The current level is still being played, so a player on level 5 is told as having 4 behind
	// him.
	data.Add("Campaign", game.CampaignProgress->CurrentLevel - 1);
	data.Add("Side", game.SideMissionProgress->LevelsCompleted);
	data.Add("Encounter", game.EncounterProgress->CompleteAmount);
	// Chests and graffiti are stored per scene, so they are added up, while the other counts can
	// be read directly.
	data.Add("Chest", CountOf(game.LootBoxProgressState->OpenedChest));
	data.Add("Graffiti", CountOf(game.LootBoxProgressState->OpenedGraffiti));
	data.Add("Camp", game.DazuCampProgress->CompletedMissions.Count());
	data.Add("PvP", game.PortalMissionProgress->CompletedMissionsCount);
}

} // namespace rooftop
