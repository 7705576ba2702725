/*
 * Brings a game to the battle screen at campaign level 3 and lets a test touch its windows from
 * there. The constructor offers the remote values, logs in, sets the level, closes what lies over
 * the battle screen and then forgets the log, so that Complaints tells only of what came later.
 * Missions are won by writing their metric, without a fight, and Comes waits for the window that
 * follows.
 */
#pragma once

#include "engine/phone/RemoteValuesStandIn.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "tests/play/Touches.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

// A run at the third mission, with windows that the player touches.
struct ProgressRun : GameRun, Touches
{
	// GameRun has to be the first base, because Touches takes its Engine.
	explicit ProgressRun(const std::filesystem::path& folder, const char* remote = "{}") : GameRun(folder), Touches(Engine)
	{
		RemoteValuesStandIn::Current().Offered = {{"config_transform_GameConfig", remote}};
		EXPECT_TRUE(Login());
		Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 3;
		Frames(120);
		// Ends only with the battle screen on top, so each window on the way must have the button
		// that is tapped here.
		while (OnTop() != "BattleScreenViewMediator")
			Tap(OnTop() == "CharacterObtainedScreenViewMediator" ? "Button" : "CloseButton"); // of offers and heroes
		Lines.clear();
	}

	void WinMissions(int count)
	{
		// A count of 3 writes three metrics with no frame between them; 0 writes none.
		while (count-- > 0)
			Get<IGameMetricWriter>()->WriteMetric(
				CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business});
	}

	std::string OnTop() { return std::string(Get<IViewNavigationTrackingService>()->CurrentViewName()); }

	bool Comes(std::string_view window)
	{
		// At most 1200 frames, twenty seconds at 60 a second.
		for (int frame = 0; frame < 60 * 20 && OnTop() != window; ++frame)
			Frames(1);
		return OnTop() == window;
	}

	std::vector<std::string> Complaints() const
	{
		std::vector<std::string> complaints = LoggedAs(LogType::Error);
		std::ranges::move(LoggedAs(LogType::Exception), std::back_inserter(complaints));
		return complaints;
	}

	int Cash() { return Get<IInventoryService>()->GetCash().Amount.Value(); }
};

} // namespace rooftop
