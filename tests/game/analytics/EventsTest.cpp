/*
 * Sends events through the helpers of IAnalytics and compares what arrives with exact lines of
 * text. Reports implements the sending methods by writing each event down with its channel, name
 * and JSON, in the order of the calls. The expected lines thus fix the channel, the order of the
 * events and the order of the fields within each.
 */
#include "base/ids/ArenaId.h"
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "game/analytics/BaseLevelAnalytic.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/PerformanceTrackingData.h"
#include "metagame/rules/analytics/AnalyticSignals.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct Reports final : IAnalytics
{
	void SendProductEvent(std::string_view name, EventData data) override { Note("", name, data); }
	void SendAppEvent(std::string_view name, const EventData& data) override { Note("app with statistics: ", name, data); }
	void AppEvent(std::string_view name, const EventData& data) override { Note("app: ", name, data); }
	// A token event is written down by name alone; which token it refers to isn't recorded.
	void SendTokenEvent(std::string_view name, Text AttributionEventsConfig::*) override { Note("token: ", name, {}); }
	bool TracksTapsOnBlockedRewards() const override { return TracksTaps; }

	// Product events have an empty channel and so begin with their name. An event without entries
	// ends after the name, with no space or braces behind it.
	void Note(std::string channel, std::string_view name, const EventData& data)
	{
		Lines.push_back(channel.append(name) + (data.Entries.empty() ? "" : " " + data.ToJson()));
	}

	std::vector<std::string> Lines;
	bool TracksTaps = false;
};

const BaseLevelAnalytic Level{"Fight", "Docks", 2, "Pier", {"Cats"}};

} // namespace

TEST(Events, TellOnlyWhatThereIs)
{
	Reports reports;
	reports.SuitcaseVanished("Docks", "Fight", "Time");
	const std::vector<int> damage{3, 5};
	// The list is passed by pointer, and without one, as in the call above, the event has no
	// DamageDealt field at all.
	reports.SuitcaseVanished("Docks", "Fight", "Time", &damage);
	reports.CashFlowAnalytic({.Source = "Skill", .Amount = -50, .Details = "KorvexCombo"});
	// The mission and the district add two fields that the cash flow above lacks. Details is
	// written even though it is empty.
	reports.CashFlowAnalytic({"Chest", 10, "", MissionFamily::Portal, DistrictId("Business")});
	// Leaves no line, since TracksTaps is still false. Six calls are made, and five lines are
	// expected.
	reports.ProgressionCardPressed(3, true);
	reports.TracksTaps = true;
	reports.ProgressionCardPressed(3, true);
	EXPECT_THAT(reports.Lines, ElementsAre(
		R"(SuitcaseVanished {"LevelType":"Docks","LevelScheme":"Fight","Reason":"Time"})",
		R"(SuitcaseVanished {"LevelType":"Docks","LevelScheme":"Fight","Reason":"Time","DamageDealt":[3,5]})",
		R"(CashFlow {"Source":"Skill","Amount":-50,"Details":"KorvexCombo"})",
		R"(CashFlow {"Source":"Chest","Amount":10,"Details":"","CashFlowedOnScreen":"Portal","District":"Business"})",
		R"(ProgressionCardPressed {"RewardLevel":3,"IsPremium":true})"));
}

TEST(Events, GoToTheServicesThatCountThem)
{
	Reports reports;
	// One call can reach several services: this one sends an app event and then a token event, and
	// the next an app event and then a product event.
	reports.Watched10RewardedAdsInFirstDay();
	reports.PlayerHasBeenInactive3TimesIn72Hours();
	reports.AdsWatchedOptimization();
	reports.GoodPerformanceDetected();
	reports.ControlGroup();
	EXPECT_THAT(reports.Lines, ElementsAre("app with statistics: Watched10RewardedInFirstDay",
		"token: Watched10RewardedInFirstDay", "app with statistics: PlayerHasBeenInactive3TimesIn72Hours",
		"PlayerHasBeenInactive3TimesIn72Hours", "app with statistics: AdsWatchedOptimization", "GoodPerformanceDetected",
		"app: GoodPerformanceDetected", "token: ControlGroup"));
}

TEST(Events, TellOfALevelHowItRan)
{
	Reports reports;
	// Ratios are sent as whole percents, with halves going to the even number: 0.125 is 12.5 and
	// becomes 12, 0.375 is 37.5 and becomes 38. The figures not set here are sent as 0.
	const PerformanceTrackingData measured{.AverageFps = 28, .SlowFrameRatio = 0.125f, .InBattleSfr = 0.375f,
		.InBattleFps = 25, .InBattlePercent = 40, .FreePlayPercent = 60};
	const EventData heroes{{"Korvex", 12.5f}};
	const EventData gadgets{{"Korvex", std::vector<std::string>{"KorvexTrap"}}};
	reports.LevelStarted(Level, heroes);
	reports.LevelFailed(Level, heroes, 1500, gadgets, &measured, "");
	// Without measurements the performance fields are still sent, all as 0, unlike the damage list
	// above, which is left out when there is none.
	reports.StageFailed(ArenaId("Rooftop"), 3, 1500, "PlayerDead", 0.5f, nullptr);
	EXPECT_THAT(reports.Lines, ElementsAre(
		R"(LevelStarted {"LevelScheme":"Fight","MissionPoint":"Pier","HeroActiveDuration":{"Korvex":12.5},)"
		R"("LevelType":"Docks","ChainMissionNumber":2,"CompletedArcs":["Cats"]})",

		R"(LevelFailed {"LevelScheme":"Fight","MissionPoint":"Pier","HeroActiveDuration":{"Korvex":12.5},)"
		R"("Duration":1500,"LevelType":"Docks","ChainMissionNumber":2,"EquippedGadgets":{"Korvex":["KorvexTrap"]},)"
		R"("CompletedArcs":["Cats"],"AverageFPS":28,"SlowFrameRatio":12,"InBattleFps":25,"InBattleSfr":38,)"
		R"("FreePlayFps":0,"FreePlaySfr":0,"CinematicFps":0,"CinematicSfr":0,"InBattlePercent":40,)"
		R"("FreePlayPercent":60,"CinematicPercent":0})",

		R"(StageFailed {"Arena":"Rooftop","StageNumber":3,"Duration":1500,"Reason":"PlayerDead","SubStage":0.5,)"
		R"("AverageFPS":0,"SlowFrameRatio":0,"InBattleFps":0,"InBattleSfr":0,"FreePlayFps":0,"FreePlaySfr":0,)"
		R"("CinematicFps":0,"CinematicSfr":0,"InBattlePercent":0,"FreePlayPercent":0,"CinematicPercent":0})"));
}
