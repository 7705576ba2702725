/*
 * Gathers the services whose records depend on the configuration behind a single call. The object
 * has no state of its own beyond these references, so what a run achieves is found in the game
 * that the services work on.
 */
#pragma once

namespace rooftop {

class IArenaService;
class IBattlePassInitializeService;
class ICharacterSkinService;
class IDailyRewardSequenceInitializeService;
class IDistrictService;
class IEventMissionInitializeService;
class IGameFeaturesConfiguration;
class ITutorialService;

// Adds to a game that was read what was configured since it was saved.
class GameRefresh
{
public:
	// Only stores the references and calls nothing, so it can be built before a game is there. The
	// services must outlive this object.
	GameRefresh(IDistrictService& districts, ICharacterSkinService& skins, const IGameFeaturesConfiguration& features,
		ITutorialService& tutorials, IArenaService& arenas, IEventMissionInitializeService& events,
		IDailyRewardSequenceInitializeService& dailyRewards, IBattlePassInitializeService& battlePass)
		: _districts(districts), _skins(skins), _features(features), _tutorials(tutorials), _arenas(arenas), _events(events),
		  _dailyRewards(dailyRewards), _battlePass(battlePass) {}

	// Needs a game that was read or created. It doesn't ask for a save itself.
	void Run();

private:
	IDistrictService& _districts;
	ICharacterSkinService& _skins;
	const IGameFeaturesConfiguration& _features;
	ITutorialService& _tutorials;
	IArenaService& _arenas;
	IEventMissionInitializeService& _events;
	IDailyRewardSequenceInitializeService& _dailyRewards;
	IBattlePassInitializeService& _battlePass;
};

} // namespace rooftop
