/*
 * Runs the refresh of the services one after another, in a fixed order and without catching
 * anything. An exception in one step therefore leaves the later steps undone.
 */
#include "metagame/rules/game/GameRefresh.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/battlepass/IBattlePassInitializeService.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceInitializeService.h"
#include "metagame/rules/districts/IDistrictService.h"
#include "metagame/rules/missions/IArenaService.h"
#include "metagame/rules/missions/IEventMissionInitializeService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/skins/ICharacterSkinService.h"

namespace rooftop {

void GameRefresh::Run()
{
	// Districts come first, then their progressions, then the counters of these. The battle pass
	// below keeps the same order, with its counters last.
	_districts.RefreshDistricts();
	_districts.RefreshProgressions();
	_districts.RefreshProgressionCounters();
	_arenas.RefreshArenas();
	_events.RefreshEventMissions();
	_skins.RefreshSkinUnlockers();
	_dailyRewards.RefreshDailyRewards();
	_battlePass.RefreshBattlePass();
	_battlePass.RefreshProgressionCounters();
	// While the feature is switched on, every run calls this again, also for a game in which the
	// sequence was completed by an earlier run.
	if (_features.Get().IsAirComboTutorialDisabled)
		_tutorials.CompleteSequence(TutorialSequenceId::AirComboSkill);
}

} // namespace rooftop
