/*
 * Checks how battle pass gains are queued and shown. ShowGain feeds two snapshots to a
 * notification, runs frames until it hides and returns what the bar showed as text, ending with
 * the level set in the level-up window. The other tests write game metrics and look at what
 * follows: the queue of gains, the signal that comes once play is free, and the error for a
 * snapshot of the wrong kind.
 */
#include "app/windows/notifications/BattlePassExperienceNotificationViewMediator.h"
#include "app/windows/notifications/ExperienceNotificationPayloads.h"
#include "app/windows/notifications/ProgressionExperienceNotificationService.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/canvas/Canvas.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "studio/time/IPauseService.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/notifications/BattlePassExperienceNotificationView.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"

using namespace rooftop;

namespace {

struct ExperienceNotificationsTest : GameRuns
{
	ExperienceNotificationsTest() { EXPECT_TRUE(Game.Login()); }

	GameState& State() { return Game.Get<IGameStateStorage>()->Get(); }

	// How the bar fills, one after another, and the level whose window follows.
	std::string ShowGain(int from, int to)
	{
		const BattlePass pass = Game.Get<IBattlePassProvider>()->Get();
		State().BattlePassState->Experience = to;
		BattlePassProgressSnapshot first;
		first.Before = pass.GetLevelInfo(from);
		// The gain is cut at its midpoint, 3900 for 800 to 7000, so the notification gets two
		// snapshots that it has to join into one run. The second takes what is left up to the end,
		// which keeps the sum exact when an odd total is rounded down.
		first.After = pass.GetLevelInfo((from + to) / 2);
		first.ExperienceDifference = (from + to) / 2 - from;
		BattlePassProgressSnapshot second;
		second.Before = first.After;
		second.After = pass.GetLevelInfo(to);
		second.ExperienceDifference = to - (from + to) / 2;
		BattlePassExperienceNotificationPayload payload;
		payload.BattlePassProgressSnapshots = {first, second};

		auto levelUp = Game.Get<IWindowModelsFactory>()->Build<DistrictProgressionLevelUpViewModel>(true);
		// Cleared first, because an empty text at the end is read as no level window; a text left
		// from an earlier call would pass for a new one.
		levelUp->LevelText.Set("");
		auto mediator = Game.Engine.Services().Create<BattlePassExperienceNotificationViewMediator>();
		bool isHidden = false;
		Subscription hidden = mediator->OnNotificationHidden.Subscribe([&] { isHidden = true; });
		mediator->SetPayload(payload);
		mediator->Show();
		auto* bar = FindBar();
		std::string told = Format("+{0}:", bar->TotalExperienceGained.Value());
		auto tell = [&] {
			told += Format(" {0}-{1}/{2}", bar->CurrentLevelExperience.Value(), bar->CurrentLevelExperienceGained.Value(),
				bar->ExperienceForNextLevel.Value());
		};
		// The first fill is already set when Show returns, before the subscription below exists,
		// so it is recorded by hand.
		tell();
		Subscription fill = bar->ShowNotification.Subscribe(tell);
		const auto passUntilHidden = [&] {
			for (int frame = 0; frame < 2000 && !isHidden; ++frame)
			{
				Game.Get<IPauseService>()->SetScreenCovered(true); // whatever window comes
				Game.Engine.Frames(1);
			}
		};
		const auto shown = Game.Get<IViewNavigationTrackingService>();
		shown->ShowView("ConversationScreenViewMediator");
		// The first wait passes with a talk on screen and must leave the level text empty. Only
		// the second, after the talk is hidden, may bring the level window.
		passUntilHidden();
		EXPECT_EQ(levelUp->LevelText.Value(), "") << "it would end the talk";
		shown->HideView("ConversationScreenViewMediator");
		passUntilHidden();
		EXPECT_TRUE(isHidden);
		return told + " " + levelUp->LevelText.Value();
	}

	// Seen or not: it goes on behind other windows.
	static BattlePassExperienceNotificationViewModel* FindBar()
	{
		for (auto* view : Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<BattlePassExperienceNotificationView>())
			if (auto* bar = view->ViewModel())
				return bar;
		return nullptr;
	}

	GameRun Game{Folder};
};

// Lets a test decide when free play begins, by setting IsFree.
struct FreePlay final : IFreePlayStatusProvider
{
	const Property<bool>& IsFreePlay() const override { return IsFree; }
	DateTime LastFreePlayEnter() const override { return {}; }

	Property<bool> IsFree;
};

} // namespace

TEST_F(ExperienceNotificationsTest, TheBarFillsForEachNewLevel)
{
	// The levels take 2000, 4000 and 6000, so they end at 2000, 6000 and 12000. From 800 to 7000
	// the bar fills the last 1200 of the first, the whole second and 1000 of the third, and the
	// window names level 2. At exactly 12000 no empty bar for a further level follows.
	EXPECT_EQ(ShowGain(6200, 7200), "+1000: 200-1200/6000 ");
	EXPECT_EQ(ShowGain(800, 7000), "+6200: 800-2000/2000 0-4000/4000 0-1000/6000 2");
	EXPECT_EQ(ShowGain(5000, 12000), "+7000: 3000-4000/4000 0-6000/6000 3") << "nothing is left to fill";
	EXPECT_EQ(ShowGain(1800, 2400), "+600: 1800-2000/2000 0-400/4000 ") << "the first level has a popup of its own";
}

TEST_F(ExperienceNotificationsTest, GainsWaitUntilThePlayerRoamsFreely)
{
	SignalBus& signals = Game.Engine.Services().Signals();
	const auto districts = Game.Get<IDistrictProgressionProvider>();
	const auto battlePass = Game.Get<IBattlePassProvider>();
	const auto storage = Game.Get<IGameStateStorage>();
	const auto features = Game.Get<IGameFeaturesConfiguration>();
	FreePlay freePlay;
	ProgressionExperienceNotificationService service(signals, *districts, *battlePass, *storage, *features, freePlay);
	service.Initialize();
	int asked = 0;
	Subscription ask = signals.Subscribe<ShowBattlePassExperienceNotificationSignal>([&] { ++asked; });
	auto gains = [&] {
		std::vector<int> all;
		while (auto gain = service.TryDequeueSnapshot())
			all.push_back(gain->ExperienceDifference);
		return all;
	};
	State().CampaignProgress->CurrentLevel = 9;
	// The mission brings 800 and the kill 20: 1190 becomes 1990, still short of the 2000 of the
	// first level, and then 2010, which passes it. Hence the popup flag turns true only at the
	// second metric.
	State().BattlePassState->Experience = 1190;
	auto& metrics = *Game.Get<IGameMetricWriter>();
	const CompleteMissionMetric mission{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business};

	metrics.WriteMetric(mission);
	EXPECT_FALSE(State().IsNeedShowProgressionPopup);
	metrics.WriteMetric(KillEnemyMetric{DistrictId::Business});
	EXPECT_TRUE(State().IsNeedShowProgressionPopup) << "level 1";
	// Signals from before free play don't count; the two waiting gains have to be announced by a
	// single one.
	asked = 0;
	freePlay.IsFree.Set(true);
	EXPECT_EQ(asked, 1);
	EXPECT_THAT(gains(), testing::ElementsAre(800, 20));
}

TEST_F(ExperienceNotificationsTest, GainsOfAnotherProgressionAreNamed)
{
	State().CampaignProgress->CurrentLevel = 9;
	State().BattlePassState->Experience = 1190;
	Game.Get<IGameMetricWriter>()->WriteMetric(KillEnemyMetric{DistrictId::Business});
	Game.Lines.clear();
	Game.Engine.Services().Signals().Tell(ShowDistrictProgressionExperienceNotificationSignal{});
	EXPECT_THAT(Game.LoggedAs(LogType::Error),
		testing::Each("The snapshot of type BattlePassProgressSnapshot is not supported."));
	// Each also holds for an empty list, so the log is checked for content as well.
	EXPECT_FALSE(Game.Lines.empty());
}
